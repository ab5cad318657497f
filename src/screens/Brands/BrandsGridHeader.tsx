import { type StyleProp, View, type ViewStyle } from 'react-native'
import { SectionHeader } from '@/components'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { translate } from '@/i18n'

type Props = {
  /** Stands above the title. */
  HeaderInsertComponent?: ComponentProp
  title?: string
  onViewAll?: () => void
  style?: StyleProp<ViewStyle>
}

export const BrandsGridHeader = ({ HeaderInsertComponent, title, onViewAll, style }: Props) => (
  <View style={style}>
    {renderComponentProp(HeaderInsertComponent)}
    <SectionHeader title={title} ctaTitle={translate('common.viewAll')} onPressCta={onViewAll} />
  </View>
)
