/** 1 when the first of two versions such as "1.22.0" is the higher one, -1 when it is the lower one. */
export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const parts = (version: string) => {
    if (!/^\s*\d+(\.\d+)*\s*$/.test(version)) throw new Error(`"${version}" is not a version`)
    return version.split('.').map(Number)
  }
  const [first, second] = [parts(a), parts(b)]
  for (let index = 0; index < Math.max(first.length, second.length); index += 1) {
    const difference = (first[index] ?? 0) - (second[index] ?? 0)
    if (difference !== 0) return difference > 0 ? 1 : -1
  }
  return 0
}
