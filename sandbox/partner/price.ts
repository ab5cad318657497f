export type PriceRange = { from: number; to: number }

const kAmount = String.raw`\$? ?(\d[\d,]*(?:\.\d+)?)(?: ?(?:\$|dollars|bucks))?`
/** Behind these words a bare number may as well be a size, an age or a count. */
const kOnlyMoney = String.raw`(?=\$|[\d.,]+ ?(?:\$|dollars|bucks))`
const kCent = 0.01

/** How people put it. The first form that fits counts. */
const forms: [said: string, range: (one: number, other: number) => PriceRange][] = [
  [`(?:between|from ${kOnlyMoney}) ?${kAmount} (?:and|to) ${kAmount}`, (from, to) => ({ from, to })],
  [`${kOnlyMoney}${kAmount} ?(?:to|-|–) ?${kAmount}`, (from, to) => ({ from, to })],
  [`${kAmount} or (?:less|under|below)`, (to) => ({ from: 0, to })],
  [`${kAmount} or (?:more|over|above)`, (from) => ({ from, to: Infinity })],
  [
    `(?:up to|at most|max(?:imum)?(?: price)?(?: of)?|(?:not?|never) (?:more than|over|above)|budget(?: of| is)?|for ${kOnlyMoney}) ?${kAmount}`,
    (to) => ({ from: 0, to }),
  ],
  [`(?:under|below|less than|cheaper than) ?${kAmount}`, (to) => ({ from: 0, to: to - kCent })],
  [`(?:over|above|more than) ${kOnlyMoney}${kAmount}`, (from) => ({ from: from + kCent, to: Infinity })],
  [`(?:at least|from) ${kOnlyMoney}${kAmount}`, (from) => ({ from, to: Infinity })],
]
const patterns = forms.map(([said, range]) => ({
  pattern: new RegExp(`(?<![\\w$])${said}(?![\\w%])`, 'i'),
  range,
}))

/** Amounts of something else */
const kOther = /\d+(?:\.\d+)?(?:%|[ -]?(?:percent|years?|months?|inch(?:es)?)\b)/gi

/** What a text says about the price, as in "a coat under $200", and the text without it. */
export function readPrice(text: string): { rest: string; said: string; price?: PriceRange } {
  const plain = text.replace(kOther, ' ').replace(/\s+/g, ' ')
  for (const { pattern, range } of patterns) {
    const [said, ...amounts] = pattern.exec(plain) ?? []
    if (!said) continue
    const [one = 0, other = 0] = amounts.map((amount) => Number(amount.replaceAll(',', '')))
    return { rest: plain.replace(said, ' '), said, price: range(one, other) }
  }
  return { rest: text, said: '' }
}
