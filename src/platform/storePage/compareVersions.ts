/** "1.22.0 (3)" gives 1, 22 and 0: some builds carry their number in brackets behind the version. */
function partsOf(version: string) {
  const name = version.replace(/\([^)]+\)/, '').trim()
  if (!/^\d+(\.\d+)*$/.test(name)) throw new Error(`"${version}" is not a version`)
  return name.split('.').map(Number)
}

/** 1 when the first of two versions such as "1.22.0" is the higher one, -1 when it is the lower one. */
export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const [first, second] = [partsOf(a), partsOf(b)]
  for (let index = 0; index < Math.max(first.length, second.length); index += 1) {
    const difference = (first[index] ?? 0) - (second[index] ?? 0)
    if (difference !== 0) return difference > 0 ? 1 : -1
  }
  return 0
}
