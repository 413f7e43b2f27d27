/** Whether version `a` is at least `b`, compared over the length of the shorter one. */
export function compareVersion(a = '', b = '') {
  const theirs = b.split('.').map((part) => parseInt(part))
  const pairs = a
    .split('.')
    .slice(0, theirs.length)
    .map((part, index) => [parseInt(part), theirs[index]!] as const)
  const [mine, other] = pairs.find(([one, two]) => one !== two) ?? [0, 0]
  return mine >= other
}
