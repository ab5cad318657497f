const kRuns = 15

/** The usual time of several runs, in milliseconds. Short work is done `times` over in each run. */
export function timeOf(work: () => unknown, times = 1) {
  const runs = Array.from({ length: kRuns }, () => {
    const start = performance.now()
    for (let count = 0; count < times; count += 1) work()
    return (performance.now() - start) / times
  })
  return runs.sort((one, other) => one - other)[Math.floor(kRuns / 2)]!
}
