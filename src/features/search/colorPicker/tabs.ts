import { translate } from '@/i18n'

export enum ColorFilterTabKeys {
  PICKER = 'picker',
  PRESET = 'preset',
}

export const colorPickerRoutes = [
  { key: ColorFilterTabKeys.PICKER, title: translate('shop.colorPickerTab') },
  { key: ColorFilterTabKeys.PRESET, title: translate('shop.colorPresetTab') },
]
