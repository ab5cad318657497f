import { createWriter } from './writer'

const refused = new Error('refused')
const unanswered = new Error('unanswered')
const unreadable = new Error('unreadable')

function setUp() {
  const write = createWriter((failure) => failure === refused)
  const [send, find] = [jest.fn(), jest.fn(async () => undefined as string | undefined)]
  return { send, find, write: (entry?: string) => write<string>(send, find, entry) }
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

test('an entry that was corrected since is sent in any case, also where the service holds the one before', async () => {
  const { send, find, write } = setUp()
  send.mockRejectedValueOnce(unanswered)
  find.mockRejectedValueOnce(unreadable)
  await expect(write('mistyped')).rejects.toBe(unanswered)
  find.mockResolvedValue('held')
  send.mockRejectedValueOnce(unanswered)
  await expect(write('corrected')).rejects.toBe(unanswered)
  send.mockResolvedValueOnce('sent')
  expect(await write('corrected')).toBe('sent')
  send.mockRejectedValueOnce(unanswered)
  expect(await write('corrected')).toBe('held')
})
