/*
 * Draws an arrow button that calls `backToTop` when pressed; the scrolling is left to the caller,
 * and the label gives screen readers a name for the picture.
 */
import { Image } from 'react-native'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { Touchable } from '../Touchable'

export const BackToTopComponent = ({ backToTop }: { backToTop: () => void }) => (
  <Touchable
    activeOpacity={1}
    accessibilityLabel={translate('a11y.ui.backToTop')}
    onPress={() => backToTop()}
  >
    <Image source={iconRegistry.circleArrowUp} style={$circleArrow} />
  </Touchable>
)

const $circleArrow = { width: 44, height: 44 }
