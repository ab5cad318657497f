/*
 * Draws the pictures of products, artwork and the app on request. The path is split into a name, a
 * size suffix and a format; the name leads to a drawing or to a 404. The drawing's full size then
 * limits what suffix and query may ask for, and drawing, format and size go together to
 * `getPicture`.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { queryText, refuse } from '../check.ts'
import { drawingInWords, drawingOfProduct } from '../images/choose.ts'
import { type Drawing, fullSize } from '../images/draw.ts'
import type { PictureOrder } from '../images/finish.ts'
import { getPicture } from '../images/pictures.ts'
import type { SandboxRequest, Service, World } from '../types.ts'
import { kArtFolder } from '../world/goods.ts'

/** Widths of the CMS are units of the layout; phones have at least two pixels for each. */
const kPixelsPerUnit = 2

export const images: Service = {
  name: 'images',
  basePath: '/images',
  operation: ({ method, path }) => `${method} ${decodeURI(path)}`,
  answer: async (request, { world }) => {
    const { name, suffix, format } = parsePath(request)
    const drawing = findDrawing(name, world) ?? refuse(`There is no picture ${request.path}`, 404)
    return {
      headers: {
        'Content-Type': format === 'png' ? 'image/png' : 'image/jpeg',
        'Cache-Control': 'public, max-age=86400',
        'Access-Control-Allow-Origin': '*',
        'Cross-Origin-Resource-Policy': 'cross-origin',
      },
      body: await getPicture({ drawing, format, ...sizeOf(request, suffix, fullSize(drawing)) }),
    }
  },
}

/** `/products/101-red_335x.jpg` is the picture `products/101-red` with the suffix `335x`. */
function parsePath({ method, path }: SandboxRequest) {
  if (method !== 'GET' && method !== 'HEAD') refuse(`Pictures know no ${method}`, 405)
  // The lazy name leaves a trailing size to the second group: `products/101-red_335x200.png` gives
  // `products/101-red` and `335x200`. With no size the suffix becomes `x`, which sets no bounds.
  const found = /^\/(.+?)(?:_(\d*x\d*))?\.(jpg|jpeg|png)$/.exec(decodeURIComponent(path))
  if (!found) return refuse(`There is no picture ${path}`, 404)
  const [, name = '', suffix = 'x', ending] = found
  return { name, suffix, format: ending === 'png' ? ('png' as const) : ('jpg' as const) }
}

function findDrawing(name: string, world: World): Drawing | undefined {
  if (name === 'kvoba/default-profile-picture') return { kind: 'app', name: 'default-profile' }
  const [folder, ...parts] = name.split('/')
  if (folder === 'drawn') return drawingInWords(parts, hasArtwork)
  // The lookahead stops `101-near` from being read as a color called near. A name that does not
  // match leaves `id` undefined, so the lookups below use `NaN` and find nothing.
  const [, id, color, near] = /^products\/(\d+)(?:-(?!near$)(.+?))?(-near)?$/.exec(name) ?? []
  const product = world.products.get(Number(id)) ?? world.formerProducts.get(Number(id))
  return product && drawingOfProduct(product, color, near !== undefined)
}

/**
 * The pattern admits no slash or dot, so a name cannot lead out of the `app` folder.
 */
export const hasArtwork = (name: string) =>
  /^[\w-]+$/.test(name) && existsSync(join(kArtFolder, `app/${name}.svg`))

type Size = Pick<PictureOrder, 'width' | 'height' | 'crop'>

/** Nothing is enlarged, and the proportions stay unless the CMS asks for others. */
function sizeOf(request: SandboxRequest, suffix: string, [fullWidth, fullHeight]: [number, number]): Size {
  const ask = (name: string) => ratio(queryText(request, name))
  // `335x` becomes 335 and undefined; an empty or zero side sets no bound.
  const [boxWidth, boxHeight] = suffix.split('x').map((text) => Number(text) || undefined)
  const width = boxWidth ?? times(ask('w'), kPixelsPerUnit)
  const height = boxHeight ?? times(ask('h'), kPixelsPerUnit)

  const isFilled = queryText(request, 'fit') === 'crop' && width && height
  const shape = ask('ar') ?? (isFilled ? width / height : fullWidth / fullHeight)
  // The widest picture of this shape that fits into the full one: 700 for the shape 0.7 in 800 by
  // 1000.
  const largest = Math.min(fullWidth, fullHeight * shape)
  // The height bound is turned into a width so that one minimum settles both. For 335 by 200 at
  // shape 0.8 that is the least of 335, 160 and 800.
  const chosen = Math.min(width ?? largest, (height ?? largest / shape) * shape, largest)
  const crop = queryText(request, 'crop')
  return {
    width: Math.max(1, Math.round(chosen)),
    height: Math.max(1, Math.round(chosen / shape)),
    ...((crop === 'right' || crop === 'entropy') && { crop }),
  }
}

const times = (value: number | undefined, factor: number) => value && value * factor

/** `196.5`, or as a ratio `7:10` */
function ratio(text: string | undefined): number | undefined {
  // `3.75:2` gives 1.875 and a plain `240` is divided by 1. Missing, zero, negative and unreadable
  // values, and a division by zero, end as undefined.
  const [first, second = 1] = (text ?? '').split(':').map(Number)
  const value = first! / second
  return Number.isFinite(value) && value > 0 ? value : undefined
}
