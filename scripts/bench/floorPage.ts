import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { sandboxConfig } from '../../sandbox/config.ts'
import { bundle } from './probes.ts'

const kFolder = join(process.cwd(), '.cache/bench/floor')

type Found = {
  ProductID: number
  Title: string
  Brand: string
  Price: number
  CompareAtPrice: number | null
  Images: string[]
}

/** Builds the floor's page, with the products that the app's listing shows written into it. */
export async function makeFloorPage(origin: string, category: string) {
  const { PARTNER_URL, PARTNER_KEY } = sandboxConfig(Number(new URL(origin).port))
  const query = new URLSearchParams({ filter: `Category/Handle|${category}`, page: '1', pagesize: '50' })
  const response = await fetch(`${PARTNER_URL}/search?${query}`, {
    headers: { 'Ocp-Apim-Subscription-Key': PARTNER_KEY!, 'X-KVO-Source': 'app' },
  })
  const { value } = (await response.json()) as { value: Found[] }
  const items = value.map(
    ({ ProductID: id, Title: title, Brand: brand, Price, CompareAtPrice, Images: [image = ''] }) => ({
      id,
      title,
      brand,
      price: `$${Price}`,
      was: CompareAtPrice ? `$${CompareAtPrice}` : '',
      image: image.replace(/^http:\/\/[^/]+/, '').replace(/\.(\w+)$/, '_335x.$1'),
    }),
  )
  mkdirSync(kFolder, { recursive: true })
  bundle('floor.tsx', join(kFolder, 'floor.js'))
  writeFileSync(
    join(kFolder, 'index.html'),
    `<!DOCTYPE html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>html,body{height:100%;margin:0;overflow:hidden}#root{display:flex;height:100%;flex:1}</style>
<script>floorItems=${JSON.stringify(items).replaceAll('<', '\\u003c')}</script></head>
<body><div id="root"></div><script src="/floor.js" defer></script></body></html>`,
  )
  return kFolder
}
