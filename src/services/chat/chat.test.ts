/*
 * Runs the shared chat data source against the sandbox and checks what goes over the wire, how an
 * answer is read and how failures surface. The sandbox is common to the tests, so a fault set by
 * one is ended before the next begins.
 */
import { sandbox } from '@test/sandbox'
import { KvoError } from '@/types'
import { chatDataSource } from './index'

afterEach(() => sandbox.endFaults())

test('a question goes out with the conversation so far, and products come back', async () => {
  const history = [{ question: 'Hi', answer: 'Hello' }, { question: 'Are you there?' }]
  const reply = await chatDataSource.chat('Do you have a silk dress?', history)
  expect(reply).toMatchObject({ searchTerm: 'silk dress', answer: expect.any(String) })
  expect(reply.products[0]).toMatchObject({ id: 'gid://shopify/Product/101' })
  // The unanswered exchange arrives with empty `outputs`, because JSON drops an `answer` that is
  // undefined.
  expect(await sandbox.lastRequest('chat', 'POST /')).toMatchObject({
    path: '/chat',
    body: {
      question: 'Do you have a silk dress?',
      chat_history: [
        { inputs: { question: 'Hi' }, outputs: { answer: 'Hello' } },
        { inputs: { question: 'Are you there?' }, outputs: {} },
      ],
    },
  })
})

test('equal answers are told apart', async () => {
  await sandbox.data({ answers: [{ id: 'Why?', answer: 'So.', searchTerm: 'a "red" hat' }] })
  const [one, other] = [await chatDataSource.chat('Why?', []), await chatDataSource.chat('Why?', [])]
  expect(one).toEqual({ ...other, id: expect.any(String) })
  expect(one).toMatchObject({ answer: 'So.', searchTerm: 'a red hat', products: [] })
  expect(one.id).not.toBe(other.id)
})

// A body without a product list fails, and so does an empty list with no answer text beside it.
test.each([{ status: 500 }, { body: { search_term: 'dress' } }, { body: { products: [] } }])(
  '%j fails',
  async (fault) => {
    await sandbox.fault({ service: 'chat', ...fault })
    const error = await chatDataSource.chat('Hi', []).catch((failure) => failure)
    expect(error).toBeInstanceOf(KvoError)
    expect(error.message).toMatch(/^\[chat\]: /)
  },
)
