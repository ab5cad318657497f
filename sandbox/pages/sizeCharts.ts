/*
 * Builds the size charts as ready HTML tables, once when the module loads. Clothing rows are typed
 * in by hand, while shoe rows are computed from a range of US sizes; both go through the same
 * table builder and end up in one record keyed by address ending.
 */
import { type Html, html } from './html.ts'

/**
 * The cells must stand in the order of the column titles, as nothing checks that their number
 * fits.
 */
type Row = [size: string, ...measures: string[]]

const table = (columns: string[], rows: Row[]): Html => html`<table>
  <thead><tr>${columns.map((column) => html`<th scope="col">${column}</th>`)}</tr></thead>
  <tbody>${rows.map((row) => html`<tr>${row.map((cell) => html`<td>${cell}</td>`)}</tr>`)}</tbody>
</table>`

/**
 * Both ends count, hence the + 1: 5 to 11 gives seven rows.
 */
const shoes = (first: number, last: number, euroOffset: number): Row[] =>
  Array.from({ length: last - first + 1 }, (_, index) => {
    const size = first + index
    // US 7 with an offset of 33 gives 40, and 7.4 + 2.31 = 9.71 becomes 9.7″.
    return [`${size}`, `${size + euroOffset}`, `${(7.4 + size * 0.33).toFixed(1)}″`]
  })

/** By the end of their address. Measures are in inches. */
export const sizeCharts: Record<string, Html> = {
  sml: table(
    ['Size', 'Chest', 'Waist'],
    [
      ['S', '34–36″', '28–30″'],
      ['M', '38–40″', '32–34″'],
      ['L', '42–44″', '36–38″'],
      ['XL', '46–48″', '40–42″'],
    ],
  ),
  women: table(
    ['Size', 'US', 'Bust', 'Waist', 'Hip'],
    [
      ['XS', '0–2', '32–33″', '24–25″', '34–35″'],
      ['S', '4–6', '34–35″', '26–27″', '36–37″'],
      ['M', '8–10', '36–37″', '28–29″', '38–39″'],
      ['L', '12–14', '38–40″', '30–32″', '40–42″'],
    ],
  ),
  suits: table(
    ['Size', 'Chest', 'Waist', 'Height'],
    [
      ['38R', '38″', '32″', '5′8″–5′11″'],
      ['40R', '40″', '34″', '5′8″–5′11″'],
      ['42R', '42″', '36″', '5′8″–5′11″'],
      ['42L', '42″', '36″', '6′–6′3″'],
    ],
  ),
  'women-shoes': table(['US', 'EU', 'Foot'], shoes(5, 11, 31)),
  'men-shoes': table(['US', 'EU', 'Foot'], shoes(7, 13, 33)),
  'kids-birkenstock': table(['US', 'EU', 'Foot'], shoes(7, 13, 17)),
}
