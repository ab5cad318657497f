import { memo } from 'react'
import { Analytics } from '@/analytics'
import { ColorSwatch } from '@/components/ColorSwatch'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { utilityStyles } from '@/theme/layout'
import type { SwatchColor } from '@/types'
import { $colorSearchSwatch } from './headerStyles'

/** The color of a search by color; it leads back to where the color was chosen. */
export const ColorSearchSwatch = memo(function ColorSearchSwatch({
  colorSwatch,
}: {
  colorSwatch: SwatchColor
}) {
  const { pop } = useAppNavigation()
  const chooseAgain = () => {
    Analytics.trackColorSearch()
    pop()
  }
  const color = colorSwatch.title ?? colorSwatch.value ?? colorSwatch.hexCode
  return (
    <Touchable
      accessibilityLabel={translate('a11y.product.colorSwatch', { color })}
      onPress={chooseAgain}
      style={$colorSearchSwatch.frame}
    >
      <ColorSwatch color={colorSwatch} style={utilityStyles.flex} />
    </Touchable>
  )
})
