const kAccents = /[\u0300-\u036f'’]/g

/** The words of a text, without what nobody types the same way twice: case, accents, apostrophes, and the e in grey. */
export function wordsOf(text: string): string[] {
  return (
    text
      .normalize('NFD')
      .replace(kAccents, '')
      .toLowerCase()
      .replace(/\bgrey\b/g, 'gray')
      .match(/[a-z0-9]+/g) ?? []
  )
}

/** `dresses` becomes `dress`, `shoes` becomes `shoe`. */
export function singular(word: string): string {
  if (/(ss|x|z|ch|sh)es$/.test(word)) return word.slice(0, -2)
  return word.length > 3 && /[^s]s$/.test(word) ? word.slice(0, -1) : word
}

export type Word = { word: string; singular: string }

export const toWords = (text: string): Word[] =>
  wordsOf(text).map((word) => ({ word, singular: singular(word) }))

/** Names of the same kinds of things. */
const kRelated = [
  'dress frock gown sundress',
  'shoe trainer footwear kicks sneaker',
  'bag purse handbag satchel tote',
  'coat jacket parka anorak overcoat outerwear',
  'top blouse shirt tee tunic',
  'sweater jumper pullover cardigan knitwear',
  'jean denim trouser pant slacks',
  'jewelry jewellery earring necklace bracelet',
  'suit tuxedo blazer',
  'boot bootie welly',
  'sofa couch settee',
  'blanket quilt throw duvet bedding',
  'pillow cushion',
  'lipstick makeup cosmetic',
  'perfume fragrance scent parfum cologne',
  'hat cap beanie',
].map((group) => group.split(' '))

export const relatedWords = (word: string): string[] =>
  kRelated.filter((group) => group.includes(word)).flat()

/** What people say about their plans, and words of the goods that suit them. */
const kPlans: Record<string, string> = {
  warm: 'wool parka turtleneck beanie',
  summer: 'linen sandal slide sunglasses sun',
  winter: 'wool parka boot beanie scarf',
  rain: 'parka',
  rainy: 'rain parka',
  wedding: 'dress heel pump suit tuxedo',
  party: 'heel pump slip satin tuxedo',
  cook: 'kitchen',
  cooking: 'kitchen',
  laptop: 'tote',
  cozy: 'blanket quilt pillow cushion candle cardigan',
  cosy: 'blanket quilt pillow cushion candle cardigan',
  living: 'blanket pillow cushion candle lamp vase armchair sofa table',
  child: 'kid',
  son: 'boy',
  daughter: 'girl',
  wife: 'women',
  mom: 'women',
  husband: 'men',
  dad: 'men',
}

export const suitableWords = (word: string): string[] => kPlans[word]?.split(' ') ?? []
