import { type CollectionCardItem, GradientDirection } from '@/types'
import { CategoryBox, type CategoryBoxProps } from './CategoryBox'
import { kCollectionCardAspect } from './styles'

type Props = Pick<CategoryBoxProps<CollectionCardItem>, 'category' | 'onPress' | 'style'>

export const CollectionCard = ({ style, ...card }: Props) => (
  <CategoryBox
    {...card}
    gradientDirection={GradientDirection.BOTTOM}
    titleProps={{ maxFontSizeMultiplier: 1.12 }}
    style={[{ aspectRatio: kCollectionCardAspect }, style]}
  />
)
