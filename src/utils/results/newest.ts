/**
 * Tells the newest of several overlapping runs from the older ones:
 * `const isNewest = newest.start()`, and after each wait `if (!isNewest()) return`.
 */
export function createNewest() {
  let last = 0
  return {
    start() {
      last += 1
      const own = last
      return () => own === last
    },
  }
}
