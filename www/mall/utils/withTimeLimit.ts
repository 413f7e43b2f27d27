/** Waits for the work, but no longer than that many ms; null waits without limit. */
export function withTimeLimit<Result>(
  work: Promise<Result>,
  limit: number | null,
  message = 'time limit passed',
): Promise<Result> {
  if (limit === null) return work
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(message)), limit)
    work.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}
