const secrets = new Set([
  'password',
  'validateCode',
  'token',
  'tokenV1',
  'tokenV2',
  'prtTokenV2',
  'user_token',
  'AuthorizationV2',
])

/** A record as JSON text for logs, events and reports: passwords, codes and tokens stay out. */
export function withoutSecrets(value: unknown): string {
  const text = JSON.stringify(value, (name, member: unknown) =>
    secrets.has(name) ? undefined : member,
  )
  // Links to the cashier and to other pages carry tokens too.
  return (text ?? '').replace(/([?&]\w*token\w*=)[^&#"]*/gi, '$1')
}
