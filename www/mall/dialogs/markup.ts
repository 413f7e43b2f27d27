const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

const escape = (text: string) => text.replace(/[&<>"]/g, (character) => escapes[character]!)

/**
 * Composes markup for a dialog. Its values are shown as the texts they are, whoever wrote them:
 *
 *     markup`<b>车型：</b>${car.carType}<br>`
 */
export const markup = (parts: TemplateStringsArray, ...values: unknown[]) =>
  String.raw({ raw: parts }, ...values.map((value) => escape(String(value ?? ''))))
