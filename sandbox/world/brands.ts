/*
 * Keeps the brand names as comma-separated text and turns them into lists by department. The
 * catalog chooses from these lists by position, so adding, removing or moving a name gives other
 * brands to generated products. The general brands are not part of a department's list; whoever
 * wants them has to add them.
 */
import { slug } from './products.ts'

/** Brands by what they make. Those of the first line make everything. */
const names = {
  all: 'Acme, Bolt, Corda',
  fashion: `Acme Blue, Acme Studio, Acme Sport, Alder & Finch, Amberline, Ashgrove, Bellwether, Birch Lane, Briar Row,
    Calla Grey, Cedar Point, Coastline, Dover Street, Dresden Mill, Drew Lane, Eastwick, Elm & Ivy, Everfield, Fairbourne,
    Fern Hollow, Foxglove, Greystone, Halden, Harborside, Hazel & Co, Holloway, Ivory Coast Club, Juniper Road, Kestrel,
    Kingsley Park, Larkspur, Levi's, Lowland, Marlow Bay, Meridian, Millbrook, Northfold, Oakhurst, Oyster Bay, Pinecrest,
    Plume, Quarry, Redfern, Rivington, Rosewood, Saltmarsh, Sandpiper, Silverlake, Stonebridge, Sunday Market, Tallis,
    Thornfield, Tidewater, Umber, Verity, Wainwright, Westerly, Whitcombe, Wild Thistle, Willow Creek, Yarrow, Zephyr`,
  luxury: `Maison Orly, Atelier Noor, Casa Vero, Corvino, Delacourt, Fontanelle, Hartmann & Vale, Lucerne, Montclair,
    Palazzo Nove, Valmont Rue`,
  kids: 'Acme Kids, Birkenstock, Little Otter, Paper Kite, Pebble & Pip, Tiny Harbor, Tumbledown, Wonderwood',
  home: `Acme Home, Copper Kettle, Dreamery, Driftwood House, Hearth & Loom, Kiln Street, Lamplight, Nestwell, Oak Table,
    Still Waters, Threadbare Inn`,
  beauty: `Apothecary Nine, Bloomwell, Clover Skin, Dewpoint, Fleur Sauvage, Glasshouse, Halcyon, Moss & Mint, Petal Press,
    Saffron Moon, Velvet Hour`,
}

/**
 * The long texts run over several lines, so trimming removes line breaks and indentation as well
 * as spaces.
 */
const list = (text: string) => text.split(',').map((name) => name.trim())

export const kGeneralBrands = list(names.all)
export const kLuxuryBrands = list(names.luxury)
const fashion = list(names.fashion)

/**
 * The slices depend on the order of the names: kids get the fashion brands from Acme Blue to
 * Coastline, and beauty gets the luxury brands from Maison Orly to Corvino.
 */
const byDepartment: Record<string, string[]> = {
  women: [...fashion, ...kLuxuryBrands],
  men: [...fashion, ...kLuxuryBrands],
  kids: [...list(names.kids), ...fashion.slice(0, 12)],
  home: list(names.home),
  'accessories-health-beauty': [...list(names.beauty), ...kLuxuryBrands.slice(0, 4)],
}

/**
 * An unknown department has an empty list, not an error.
 */
export function brandsOf(department: string): string[] {
  return byDepartment[department] ?? []
}

/**
 * Women and men share the same lists, and kids and beauty borrow from them, so the set is needed
 * to name each brand once.
 */
export const allBrands = [...new Set([...kGeneralBrands, ...Object.values(byDepartment).flat()])]

/** Each brand has a storefront and, under its bare name, a plain collection. */
export function brandCollections(brand: string, luxury: boolean): string[] {
  // A luxury brand gets "luxe-store-" before its slug, any other "store-"; the bare slug comes
  // second in both cases.
  const name = slug(brand)
  return [`${luxury ? 'luxe-store' : 'store'}-${name}`, name]
}
