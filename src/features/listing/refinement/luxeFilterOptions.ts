import { translate } from '@/i18n'
import { PIPBrandType } from '@/types'

export const luxeFilterOptions = [
  { label: translate('filter.excludeLuxe'), value: PIPBrandType.KVO },
  { label: translate('filter.luxeOnly'), value: PIPBrandType.LUXE },
]
