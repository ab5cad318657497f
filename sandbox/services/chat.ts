import { requireBody, requireHeader, requireQuery } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import { catalogOf } from '../partner/catalog.ts'
import { searchDocument } from '../partner/document.ts'
import { matchRelated } from '../partner/match.ts'
import { wordsOf } from '../partner/words.ts'
import type { Answer, Sandbox, SandboxRequest, Service } from '../types.ts'

const kProducts = 10

/** Words of a question that say nothing about the goods. */
const kFiller = new Set(
  wordsOf(
    `a an the i im me my we our you your it is are am be do does can could would should will what which who where when
    how for to of in on at with and or not no any some show find need want like look looking please have has good best
    wear something give suggest recommend help buy get go going under over that this them they`,
  ),
)

const exchange = { inputs: { question: 'text' }, outputs: { 'answer?': 'text' } } as const

function reply({ body }: SandboxRequest, sandbox: Sandbox) {
  const { world } = sandbox
  const fixed = world.answers.get(body.question)
  if (fixed) {
    const products = fixed.products.flatMap((id) => world.products.get(id) ?? [])
    return { text: fixed.answer, followUp: fixed.followUp, term: fixed.searchTerm, products }
  }
  const term = wordsOf(body.question)
    .filter((word) => !kFiller.has(word))
    .join(' ')
  const products = matchRelated(
    catalogOf(sandbox).entries.filter((entry) => !entry.membersOnly),
    term,
  )
    .sort((one, other) => one.distance - other.distance)
    .slice(0, kProducts)
    .map(({ entry }) => entry.product)
  const text = products.length
    ? `Here is what I found for “${term}”.`
    : 'I could not find anything like that. Could you describe it in other words?'
  return { text, followUp: 'Would you like to see more?', term, products }
}

/** The shopping assistant. */
export const chat: Service = {
  name: 'chat',
  basePath: '/chat',
  operation: ({ method, path }) => `${method} ${path}`,
  answer(request, sandbox): Answer {
    requireHeader(request, 'Ocp-Apim-Subscription-Key', sandboxConfig(sandbox.port).CHAT_KEY!)
    requireQuery(request, [])
    requireBody(request.body, { question: 'text', chat_history: [exchange] })
    const { text, followUp, term, products } = reply(request, sandbox)
    return {
      body: {
        chat_response: text,
        follow_up: followUp,
        products: products.map((product) => searchDocument(sandbox, product)),
        search_term: `"${term}"`,
      },
    }
  },
}
