import type { StyleProp, ViewStyle } from 'react-native'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import type { StorefrontHeader } from '@/types'
import { MultiCarousel, type MultiCarouselProps } from '../MultiCarousel'
import { PageIndicatorBars } from '../productPictures/PageIndicatorBars'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { $pipStorefrontHeader } from './headerStyles'

type Announcement = StorefrontHeader['announcements'][number]
type Props = Omit<MultiCarouselProps<Announcement>, 'renderItem'> & { style?: StyleProp<ViewStyle> }

/** What a brand announces above its products, one message at a time. */
export function PIPBrandDealCarousel({ style, ...carousel }: Props) {
  const { push } = useAppNavigation()
  return (
    <MultiCarousel
      itemsPerPage={1}
      PageIndicatorComponent={PageIndicatorBars}
      renderItem={({ item: { text, appRoute } }) => (
        <Touchable
          accessibilityLabel={text}
          disabled={!appRoute}
          onPress={() => push(appRoute)}
          style={$pipStorefrontHeader.deal}
        >
          <Text type="bodyMedium" center text={text} />
        </Touchable>
      )}
      {...carousel}
      style={[$pipStorefrontHeader.deals, style]}
    />
  )
}
