/*
 * Generates the products of the sandbox from the plan of categories, without real chance. The plan
 * is spread into one sequence, whose positions give the ids, and a picker made from the id then
 * chooses goods, brand, price, options and tags. A product's place within its category sets the
 * special cases, such as the cheapest and dearest prices or the members' product. Changing a count
 * in the plan therefore moves ids and changes many products, not just those of that category.
 */
import { brandsOf, kGeneralBrands, kLuxuryBrands } from './brands.ts'
import { categories, isShoeCategory, kMembersSale } from './categories.ts'
import type { Good } from './goods.ts'
import { goodsOf, type ProductEntry } from './makeProduct.ts'

/** How many products a category gets, and around which price they lie. */
const plan: Record<string, [count: number, price: number]> = {
  'women-dresses': [219, 95],
  'women-tops': [158, 55],
  'women-coats': [118, 150],
  'women-jeans': [90, 75],
  'women-shoes': [118, 95],
  'women-dress-shoes': [70, 110],
  'women-bags': [110, 120],
  'women-jewelry': [70, 60],
  'men-shirts': [120, 50],
  'men-dress-shirts': [70, 65],
  'men-coats': [90, 160],
  'men-suits': [60, 260],
  'men-jeans': [80, 75],
  'men-shoes': [90, 100],
  'men-accessories': [90, 35],
  'kids-girls': [90, 32],
  'kids-boys': [90, 32],
  'kids-baby': [60, 26],
  'kids-shoes': [60, 45],
  'home-bedding': [80, 80],
  'home-kitchen': [80, 60],
  'home-decor': [80, 55],
  'home-furniture': [60, 280],
  'accessories-health-beauty-skin-care': [90, 38],
  'accessories-health-beauty-makeup': [87, 28],
  'accessories-health-beauty-fragrance': [70, 75],
}

const words = (text: string) => text.split(' ')
const names: Record<string, string[]> = {
  clothes: words(
    'Marlow Elise Harper Sienna Juno Wren Camille Odette Piper Quinn Rowan Tessa Vivian Willa Yara Anders Beckett Callum Dorian Emmett Fletcher Gideon Hollis Jasper Lennox Milo Nolan Otis Porter Silas',
  ),
  home: words('Aster Cove Dune Ember Fjord Grove Haven Isle Lagoon Meadow Orchard Prairie Ridge Summit Vale'),
  'accessories-health-beauty': words(
    'Calm Daylight Dew Glow Halo Hydra Luna Mist Night Pure Radiant Satin Veil',
  ),
}

const palettes: Record<string, string[]> = {
  clothes: words('black white navy beige red green blue gray pink brown purple yellow orange'),
  leather: words('black brown beige white navy red gray green'),
  jeans: words('blue navy black gray white'),
  suits: words('navy gray black beige brown blue'),
  jewelry: words('yellow gray pink'),
  home: words('beige white gray green blue brown orange pink'),
  beauty: words('pink white red beige orange purple blue green'),
}

/**
 * Looked up by category first and then by department, so women-jeans takes the clothing sizes of
 * women. Kitchen goods and beauty match neither and have no size.
 */
const sizes: Record<string, [name: string, values: string]> = {
  women: ["Women's Clothing Size", 'XS S M L XL'],
  men: ["Men's Clothing Size", 'S M L XL'],
  'men-suits': ['Suit Size', '38R 40R 42R 44R'],
  'men-accessories': ['Size', 'S M L'],
  'kids-girls': ['Girls Size', '4 5 6 7 8'],
  'kids-boys': ['Boys Size', '4 5 6 7 8'],
  'kids-baby': ['Size', '3M 6M 12M 18M'],
  'kids-shoes': ['Shoe Size', '10 11 12 13'],
  'women-shoes': ['Shoe Size', '6 7 8 9 10'],
  'women-dress-shoes': ['Shoe Size', '6 7 8 9'],
  'men-shoes': ['Shoe Size', '8 9 10 11 12'],
  'home-bedding': ['Size', 'Twin Queen King'],
}
/**
 * Without this list, these two would fall back to the clothing sizes of women.
 */
const kWithoutSize = ['women-bags', 'women-jewelry']

/** Finer colors that pass under the same name, for goods that come in one color. */
const shades: Record<string, string[]> = {
  beige: words('beige cream camel'),
  brown: words('brown rust'),
  green: words('green sage olive'),
  navy: words('navy indigo'),
  pink: words('pink blush'),
  red: words('red red burgundy'),
  white: words('white cream'),
}

/** Goods that are made of linen as well. */
const kLinenGoods = words(
  'dress dress-slip dress-tiered top top-peplum shirt shirt-polo jeans-shorts pillow pillow-cushion blanket-quilt',
)
const kLinenProducts = 60

/** Each of these has one product that only members see. */
const kMembersCategories = words(
  'women-bags women-jewelry women-shoes men-shirts men-coats men-suits men-shoes kids-girls home-bedding home-decor home-furniture',
)

const kDay = 86_400_000

/** The products that have no name of their own in tests: the same ones every time. */
export function generateCatalog(now: Date): ProductEntry[] {
  // Both counters run across the whole catalog, so whether a product is linen depends on those
  // before it.
  let linenCandidates = 0
  let linen = 0

  return order().map(({ category, place }, index) => {
    // The plan adds up to 2400 products, so the ids run from 1001 to 3400.
    const id = 1001 + index
    const pick = picker(id)
    const { department } = categories.get(category)!
    const good = pick(goodsOf(category), 'good')
    const brand = chooseBrand(category, department, place, pick)
    const luxury = kLuxuryBrands.includes(brand)
    // Place 30 exists in every category, as the smallest has 60 products.
    const membersOnly = place === 30 && kMembersCategories.includes(category)

    // The counter stands last so that it grows only for products that pass the other conditions.
    // The first, sixth and eleventh of them become linen, and so on until 60 are reached.
    const isLinen =
      linen < kLinenProducts && kLinenGoods.includes(good.name) && !membersOnly && linenCandidates++ % 5 === 0
    if (isLinen) linen += 1

    // A luxury brand raises the usual price before it is spread: 95 for a dress becomes 237.5.
    const price = choosePrice(plan[category]![1] * (luxury ? 2.5 : 1), place, pick)
    // Four of the twelve entries are 0, so about a third of the products has no former price. With
    // 25 off, a price of 60 gives a former price of 80.
    const off = pick([0, 0, 0, 0, 10, 15, 20, 25, 30, 40, 50, 60], 'off')
    const options = chooseOptions(category, department, good, pick)
    const [color = '', ...furtherColors] = options.Color.map((name) => name.toLowerCase())
    // Only a product in a single color gets a shade. "Multi" has no entry in shades, so its
    // drawing keeps the plain name.
    const shade = furtherColors.length === 0 && shades[color] && pick(shades[color], 'shade')
    // One product in 240 is less than three days old; the others are from 20 to 699 days old.
    const age = index % 240 === 17 ? 1 + (index % 5) * 0.9 : 20 + pick(680, 'age')

    return {
      id,
      title: [pick(names[department] ?? names.clothes!, 'name'), isLinen && 'Linen', good.title]
        .filter(Boolean)
        .join(' '),
      brand,
      categories: membersOnly ? [category, kMembersSale] : [category],
      price,
      ...(off > 0 && { was: Math.round(price / (1 - off / 100)) }),
      options,
      stock: pick(30, 'stock') === 0 ? 0 : pick([3, 8, 10, 12, 25], 'pieces'),
      tags: chooseTags(category, place, luxury, membersOnly, pick),
      createdAt: new Date(now.getTime() - age * kDay).toISOString(),
      drawing: shade ? `${good.name}/${shade}` : good.name,
    }
  })
}

/** Spreads the categories evenly, so that neighbors in number are different things. */
function order() {
  // The rank is the relative position within the category, so place 30 of 60 and place 60 of 120
  // stand close together. The half centers each place in its share; equal ranks keep the order of
  // the plan.
  return Object.entries(plan)
    .flatMap(([category, [count]]) =>
      Array.from({ length: count }, (_, place) => ({ category, place, rank: (place + 0.5) / count })),
    )
    .sort((a, b) => a.rank - b.rank)
}

/**
 * Takes either a list, to get one of its values, or a number, to get a whole number from 0 to just
 * below it.
 */
type Picker = {
  <Value>(from: readonly Value[], salt: string): Value
  (below: number, salt: string): number
}

/** Looks like chance, but is the same for the same product and salt. */
function picker(id: number): Picker {
  // The salt keeps the choices for one product apart: the same salt gives the same hash again, so
  // two choices that should differ need two salts.
  return ((from: number | readonly unknown[], salt: string) => {
    let hash = Math.imul(id, 0x9e3779b1)
    for (let index = 0; index < salt.length; index += 1)
      hash = Math.imul(hash ^ salt.charCodeAt(index), 0x85ebca6b)
    hash ^= hash >>> 15
    hash = Math.imul(hash, 0xc2b2ae35)
    // The final shift by 0 makes the number unsigned. A negative one would give a negative
    // remainder, which is no valid index.
    hash = (hash ^ (hash >>> 13)) >>> 0
    return typeof from === 'number' ? hash % from : from[hash % from.length]
  }) as Picker
}

/** Here stands one product each of the brands that make everything. */
const kGeneralPlaces = [7, 16, 25]

function chooseBrand(category: string, department: string, place: number, pick: Picker): string {
  // Place 7 gives Acme, 16 Bolt and 25 Corda. For other places indexOf gives -1, which finds no
  // brand, and the choice goes on below.
  const general = kGeneralBrands[kGeneralPlaces.indexOf(place)]
  if (general) return general
  const brands = [...kGeneralBrands, ...brandsOf(department)].filter(
    (brand) => brand !== 'Birkenstock' || category === 'kids-shoes',
  )
  if (category !== 'women-dresses') return pick(brands, 'brand')
  // Takes the places 3, 6, 9 and so on to 180, which makes exactly 60 dresses. None of the general
  // places is a multiple of 3, so none is lost to them.
  if (place % 3 === 0 && place > 0 && place <= 180) return "Levi's"
  return pick(
    brands.filter((brand) => brand !== "Levi's"),
    'brand',
  )
}

/** The scale of every category reaches from under 25 to over 500, with nothing between 430 and 499. */
function choosePrice(usual: number, place: number, pick: Picker): number {
  // Places 3 and 4 secure both ends of the scale whatever the category usually costs: 15 to 23
  // here, 520 to 805 in the next line.
  if (place === 3) return 15 + pick(9, 'price')
  if (place === 4) return 520 + pick(20, 'price') * 15
  // The factor lies between 0.45 and about 2.05, and squaring favors the lower part: a middle draw
  // of 500 gives 0.85. A usual price of 95 thus spreads from 43 to 194.
  const spread = 0.45 + (pick(1000, 'price') / 1000) ** 2 * 1.6
  const dollars = Math.max(5, Math.round(usual * spread))
  // Moves 428 to 500 down to 348 to 420. It begins at 428 because cents are still added
  // afterwards.
  const outsideGap = dollars >= 428 && dollars <= 500 ? dollars - 80 : dollars
  return outsideGap + pick([0, 0, 0, 0.5, 0.99], 'cents')
}

function chooseOptions(category: string, department: string, good: Good, pick: Picker) {
  const palette = palettes[paletteOf(category, department)]!
  const first = pick(palette.length, 'color')
  const count = pick([1, 1, 1, 2, 2, 3], 'colors')
  // Steps of two through the palette, starting over at its end: with 8 colors, a start at 7 gives
  // the positions 7, 1 and 3.
  const colors = Array.from({ length: count }, (_, index) => palette[(first + index * 2) % palette.length]!)
  if (good.print && pick(6, 'print') === 0) colors[0] = 'multi'
  const sized = kWithoutSize.includes(category) ? undefined : (sizes[category] ?? sizes[department])
  return {
    Color: [...new Set(colors)].map((color) => color[0]!.toUpperCase() + color.slice(1)),
    ...(sized && { [sized[0]]: sized[1].split(' ') }),
  }
}

function paletteOf(category: string, department: string) {
  if (department === 'home') return 'home'
  if (department === 'accessories-health-beauty') return 'beauty'
  if (isShoeCategory(category) || category === 'women-bags') return 'leather'
  // Only the last part of the handle counts: women-jeans finds the palette jeans, while
  // men-dress-shirts ends in shirts and takes that of clothes.
  const ending = category.split('-').at(-1)!
  return ending in palettes ? ending : 'clothes'
}

/**
 * The remainders give each tag to fixed places in every category, so a list filtered by tag does
 * not depend on chance. Place 7, for example, is a best seller and, by chooseBrand, from Acme.
 */
function chooseTags(category: string, place: number, luxury: boolean, membersOnly: boolean, pick: Picker) {
  const tags = ['returnable', 'handling:1-2d']
  if (luxury) tags.push('luxe')
  if (membersOnly) tags.push('private')
  if (place % 8 === 5)
    tags.push(
      pick(['promo_public_20% off', 'promo_public_15% off', 'promo_private_Extra 10% off'], 'promotion'),
    )
  if (place % 8 === 2) tags.push('trendingToday')
  if (place % 20 === 7) tags.push('bestSeller')
  if (place % 40 === 11) tags.push('editorspick')
  // Places 9, 21, 33 and so on, but only among bags, jewelry and coats. Place 21 has a promotion
  // as well, since 21 % 8 is 5.
  if (place % 12 === 9 && /bags|jewelry|coats/.test(category))
    tags.push(`condition:Preowned - ${pick(['Excellent', 'Good', 'Fair'], 'condition')}`)
  return tags
}
