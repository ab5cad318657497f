type Department = { handle: string; title: string; categories: Record<string, string> }

export const departments: Department[] = [
  {
    handle: 'women',
    title: 'Women',
    categories: {
      dresses: 'Dresses',
      tops: 'Tops',
      coats: 'Coats',
      jeans: 'Jeans',
      shoes: 'Shoes',
      'dress-shoes': 'Dress Shoes',
      bags: 'Bags',
      jewelry: 'Jewelry',
    },
  },
  {
    handle: 'men',
    title: 'Men',
    categories: {
      shirts: 'Shirts',
      'dress-shirts': 'Dress Shirts',
      coats: 'Coats',
      suits: 'Suits',
      jeans: 'Jeans',
      shoes: 'Shoes',
      accessories: 'Accessories',
    },
  },
  {
    handle: 'kids',
    title: 'Kids',
    categories: { girls: 'Girls', boys: 'Boys', baby: 'Baby', shoes: 'Shoes' },
  },
  {
    handle: 'home',
    title: 'Home',
    categories: { bedding: 'Bedding', kitchen: 'Kitchen', decor: 'Decor', furniture: 'Furniture' },
  },
  {
    handle: 'accessories-health-beauty',
    title: 'Beauty',
    categories: { 'skin-care': 'Skin Care', makeup: 'Makeup', fragrance: 'Fragrance' },
  },
]

export type Category = { handle: string; title: string; department: string; path: string }

/** Every category below a department, by its handle. */
export const categories: ReadonlyMap<string, Category> = new Map(
  departments.flatMap((department) =>
    Object.entries(department.categories).map(([name, title]) => {
      const handle = `${department.handle}-${name}`
      return [handle, { handle, title, department: department.handle, path: `${department.handle}/${name}` }]
    }),
  ),
)

const kDresses = 'women-dresses'

/** The one category that the menu divides further, by the drawings that show each kind. */
const dressKinds: Record<string, { handle: string; title: string }> = {
  dress: { handle: `${kDresses}-day`, title: 'Day Dresses' },
  'dress-slip': { handle: `${kDresses}-slip`, title: 'Slip Dresses' },
  'dress-tiered': { handle: `${kDresses}-tiered`, title: 'Tiered Dresses' },
}

/** What the menu offers below a category. */
export const categoriesBelow = (handle: string) => (handle === kDresses ? Object.values(dressKinds) : [])

/** The kinds that a product of these categories belongs to. */
export const kindsOf = (own: string[], drawing: string) =>
  own.includes(kDresses) ? [dressKinds[drawing]?.handle ?? []].flat() : []

export const kMembersSale = 'private-curated-sale'

/** The collections that a category's products stand in besides: its department, all shoes, all bags. */
export function collectionsAbove(handle: string): string[] {
  const category = categories.get(handle)
  if (!category) return []
  const shared = ['shoes', 'bags'].filter((name) => handle.endsWith(name))
  return [category.department, ...shared]
}

export function isShoeCategory(handle: string) {
  return collectionsAbove(handle).includes('shoes')
}
