import type { Service } from '../types.ts'
import { ads } from './ads.ts'
import { ambassador } from './ambassador.ts'
import { chat } from './chat.ts'
import { cms } from './cms.ts'
import { commerce } from './commerce.ts'
import { favorites } from './favorites.ts'
import { fit } from './fit.ts'
import { images } from './images.ts'
import { pages } from './pages.ts'
import { partner } from './partner.ts'
import { recommendations } from './recommendations.ts'
import { sdk } from './sdk.ts'

/** Every service adds itself here. */
export const services: Service[] = [
  partner,
  fit,
  chat,
  ads,
  recommendations,
  cms,
  sdk,
  commerce,
  favorites,
  ambassador,
  images,
  pages,
]
