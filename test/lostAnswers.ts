type Pass = (answer: Response) => Promise<Response>

/** The service carries out the next request whose method, address or body holds `words`; `pass` has its answer. */
function catchNextAnswer(words: string, pass: Pass) {
  const realFetch = globalThis.fetch
  const spy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    const answer = await realFetch(address, request)
    if (!`${request?.method} ${address} ${request?.body}`.includes(words)) return answer
    spy.mockRestore()
    return pass(answer)
  })
}

/** The next answer does not arrive. */
export const loseNextAnswer = (words: string, meanwhile?: () => Promise<void>) =>
  catchNextAnswer(words, async () => {
    await meanwhile?.()
    throw new Error('No answer')
  })

/** The next answer arrives only when the function that this gives is called. */
export function holdNextAnswer(words: string) {
  const { promise, resolve } = Promise.withResolvers<void>()
  catchNextAnswer(words, (answer) => promise.then(() => answer))
  return resolve
}
