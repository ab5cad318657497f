import { createWriter } from './writer'

const refused = new Error('refused')
const unanswered = new Error('unanswered')
const unreadable = new Error('unreadable')

function setUp() {
  const write = createWriter((failure) => failure === refused)
  const [send, find] = [jest.fn(), jest.fn(async () => undefined as string | undefined)]
  return { send, find, write: () => write<string>(send, find) }
}

test('a write without an answer has succeeded when the service holds it', async () => {
  const { send, find, write } = setUp()
  send.mockRejectedValueOnce(unanswered)
  find.mockResolvedValueOnce('held')
  expect(await write()).toBe('held')
  send.mockResolvedValueOnce('sent')
  expect(await write()).toBe('sent')
  expect(find).toHaveBeenCalledTimes(1)
})

test('a write that may have arrived after all is looked for before it is sent again', async () => {
  const { send, find, write } = setUp()
  send.mockRejectedValueOnce(unanswered)
  find.mockRejectedValueOnce(unreadable)
  await expect(write()).rejects.toBe(unanswered)
  find.mockRejectedValueOnce(unreadable)
  await expect(write()).rejects.toBe(unreadable)
  find.mockResolvedValueOnce('held')
  expect(await write()).toBe('held')
  expect(send).toHaveBeenCalledTimes(1)
})

test('what the service neither holds nor has refused is sent again', async () => {
  const { send, find, write } = setUp()
  send.mockRejectedValueOnce(unanswered).mockRejectedValueOnce(refused).mockResolvedValueOnce('sent')
  await expect(write()).rejects.toBe(unanswered)
  await expect(write()).rejects.toBe(refused)
  expect(find).toHaveBeenCalledTimes(2)
  expect(await write()).toBe('sent')
})
