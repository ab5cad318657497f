import type { StyleProp, ViewStyle } from 'react-native'
import { MultiCarousel, type MultiCarouselProps } from '@/components/MultiCarousel'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { PageIndicatorBars } from '@/features/product/pictures/PageIndicatorBars'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import type { StorefrontHeader } from '@/types'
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
