import { images } from '../services/images.ts'
import type { Sandbox } from '../types.ts'
import { productPictures, sizedPicture } from './addresses.ts'

/** As tiles ask for them. */
const kTileSuffix = '_335x'

/** Draws, one after the other and ahead of the first shopper, what listings will show. They are kept for later starts. */
export async function preparePictures(sandbox: Sandbox) {
  for (const product of sandbox.world.products.values()) {
    const [address = ''] = productPictures('', product)
    const path = sizedPicture(address, kTileSuffix).slice(images.basePath.length)
    await images.answer(
      { method: 'GET', host: 'localhost', path, query: {}, headers: {}, body: null },
      sandbox,
    )
  }
}
