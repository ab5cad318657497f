import type { ReactNode } from 'react'
import {
  type ImageSourcePropType,
  type ImageStyle,
  Text as PlatformText,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { iconRegistry } from '@/theme/generated/pictures'
import type { IconKey } from '@/theme/registries'
import { Icon } from '../Icon'
import { type ComponentProp, renderComponentProp } from '../renderComponentProp'
import { Text } from '../Text'
import { AccordionRow, type AccordionRowProps } from './AccordionRow'
import { $accordion } from './styles'

/** One form of content for each item: `body`, else `detailsText`, else `DetailTextComponent`. */
export type AccordionItem = {
  title?: string
  titleIcon?: IconKey
  /** Texts and inline elements that flow as one paragraph */
  body?: ReactNode[]
  detailsText?: string
  DetailTextComponent?: ComponentProp
}

export type AccordionListProps = Pick<AccordionRowProps, 'iconFormat' | 'plusMinusStyle'> & {
  items?: AccordionItem[]
  style?: StyleProp<ViewStyle>
  /** The mark of an open row, and of a closed one without `closeIcon` */
  icon?: ImageSourcePropType
  closeIcon?: ImageSourcePropType
  accordionOpenArrowIconStyle?: StyleProp<ImageStyle>
  accordionCloseArrowIconStyle?: StyleProp<ImageStyle>
  accordionContainer?: StyleProp<ViewStyle>
  accordionTouchControl?: StyleProp<ViewStyle>
  titleContainerStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  titleIconStyle?: StyleProp<ImageStyle>
  contentStyle?: StyleProp<ViewStyle>
  productDescriptionStyle?: StyleProp<TextStyle>
}

export function AccordionList({
  items = [],
  style,
  iconFormat = 'image',
  icon = iconRegistry.chevronDown,
  closeIcon = icon,
  accordionOpenArrowIconStyle,
  accordionCloseArrowIconStyle,
  accordionContainer,
  accordionTouchControl,
  titleContainerStyle,
  titleStyle,
  titleIconStyle,
  contentStyle,
  productDescriptionStyle,
  plusMinusStyle,
}: AccordionListProps) {
  return (
    <View style={style}>
      {items.map((item, index) => (
        <AccordionRow
          key={index}
          arrowRange={['0deg', '0deg']}
          paddingHorizontal={0}
          iconFormat={iconFormat}
          openIconImage={icon}
          closedIconImage={closeIcon}
          openIconStyle={[$accordion.mark, accordionOpenArrowIconStyle]}
          closedIconStyle={[$accordion.mark, accordionCloseArrowIconStyle]}
          plusMinusStyle={plusMinusStyle}
          style={[$accordion.row, accordionContainer]}
          titleTouchStyle={[$accordion.touchControl, accordionTouchControl]}
          contentStyle={[$accordion.content, contentStyle]}
          title={
            <View style={[$accordion.title, titleContainerStyle]}>
              {item.titleIcon && <Icon icon={item.titleIcon} style={titleIconStyle} />}
              <Text style={[$accordion.titleText, titleStyle]}>{item.title}</Text>
            </View>
          }
        >
          <ItemContent item={item} style={productDescriptionStyle} />
        </AccordionRow>
      ))}
    </View>
  )
}

function ItemContent({ item, style }: { item: AccordionItem; style?: StyleProp<TextStyle> }) {
  const { body, detailsText, DetailTextComponent } = item
  if (body) {
    return (
      <Text style={style}>
        {body.map((part, index) => (
          <PlatformText key={index}>{part}</PlatformText>
        ))}
      </Text>
    )
  }
  if (detailsText) return <Text style={[$accordion.details, style]}>{detailsText}</Text>
  return renderComponentProp(DetailTextComponent)
}
