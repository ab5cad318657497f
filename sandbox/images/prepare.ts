import { images } from '../services/images.ts'
import type { Sandbox } from '../types.ts'
import { drawnPicture, productPictures, sizedPicture } from './addresses.ts'

/** As tiles ask for them. */
const kTileSuffix = '_335x'

/** Draws, one after the other and ahead of the first shopper, what listings will show. They are kept for later starts. */
export async function preparePictures(sandbox: Sandbox) {
  for (const product of sandbox.world.products.values()) {
    const [address = ''] = productPictures('', product)
    await ask(sandbox, sizedPicture(address, kTileSuffix))
  }
}

/** Draws the pictures of the CMS. Drawn on demand, they would hold all of a browser's connections for seconds. */
export async function prepareEditorsPictures(sandbox: Sandbox) {
  const texts = new Set(picturesIn([...sandbox.world.cms.values()]))
  await Promise.all([...texts].map((text) => ask(sandbox, drawnPicture('', text))))
}

function picturesIn(value: unknown, field = ''): string[] {
  if (typeof value === 'string') return /image$/i.test(field) && !URL.canParse(value) ? [value] : []
  if (Array.isArray(value)) return value.flatMap((item) => picturesIn(item, field))
  return Object.entries(value ?? {}).flatMap(([name, inner]) => picturesIn(inner, name))
}

const ask = (sandbox: Sandbox, address: string) =>
  images.answer(
    {
      method: 'GET',
      host: 'localhost',
      path: address.slice(images.basePath.length),
      query: {},
      headers: {},
      body: null,
    },
    sandbox,
  )
