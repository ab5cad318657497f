/*
 * Turns a shopper's question into a text, a search term and up to ten products, or the products
 * listed in a prepared answer. A question that the world has a prepared answer for skips the
 * search; otherwise the question is reduced to a term, matched against the catalogue and cut to
 * the nearest entries. The service checks key, query and body first, then turns the entries into
 * documents.
 */
import { requireBody, requireHeader, requireQuery } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import { catalogOf } from '../partner/catalog.ts'
import { documentOf, namedColor } from '../partner/entry.ts'
import { matchRelated, withoutWorse } from '../partner/match.ts'
import { adviceOn, understand } from '../partner/question.ts'
import type { Answer, Sandbox, SandboxRequest, Service } from '../types.ts'

const kProducts = 10

const exchange = { inputs: { question: 'text' }, outputs: { 'answer?': 'text' } } as const

function reply({ body: { question } }: SandboxRequest, sandbox: Sandbox) {
  const { world } = sandbox
  const { entries } = catalogOf(sandbox)
  const fixed = world.answers.get(question)
  if (fixed) {
    // Products keep the order of the prepared answer, and an id without a catalogue entry is
    // dropped.
    const found = fixed.products.flatMap((id) => entries.find(({ product }) => product.id === id) ?? [])
    return { text: fixed.answer, followUp: fixed.followUp, term: fixed.searchTerm, found }
  }
  const visible = entries.filter((entry) => !entry.membersOnly)
  const term = understand(question, visible)
  // Leaving out the worse matches must come before the cut, or they would use up some of the ten
  // places. The smallest distance comes first.
  const found = withoutWorse(matchRelated(visible, term))
    .sort((one, other) => one.distance - other.distance)
    .slice(0, kProducts)
    .map(({ entry }) => entry)
  if (found.length === 0) {
    const text = 'I could not find anything like that. Could you describe it in other words?'
    return { text, followUp: '', term: term || question, found }
  }
  // Without advice, filter(Boolean) removes the empty part, so the text does not begin with a
  // space.
  const text = [adviceOn(question), `Here is what I found for “${term}”.`].filter(Boolean).join(' ')
  return { text, followUp: 'Would you like to see more?', term, found }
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
    const { text, followUp, term, found } = reply(request, sandbox)
    // The term is passed on to namedColor, so that a color asked for can decide how the document
    // is shown.
    return {
      body: {
        chat_response: text,
        follow_up: followUp,
        products: found.map((entry) => documentOf(sandbox, entry, namedColor(entry, term))),
        search_term: `"${term}"`,
      },
    }
  },
}
