import { useState } from 'react'
import { type ImageStyle, ScrollView, type StyleProp, StyleSheet } from 'react-native'
import { Icon, ModalComponent, Text } from '@/components'
import { translate } from '@/i18n'
import { spacing } from '@/theme'

type Props = {
  /** What the icon stands beside, for those who cannot see that. */
  topic: string
  text: string
  sheetHeight: number
  style?: StyleProp<ImageStyle>
}

/** An information icon, and the sheet with the explanation that it opens. */
export function InfoButton({ topic, text, sheetHeight, style }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Icon
        icon="info"
        accessibilityLabel={translate('a11y.ui.viewMoreInfo', { topic })}
        style={style}
        onPress={() => setIsOpen(true)}
      />
      <ModalComponent
        visible={isOpen}
        height={sheetHeight}
        canDragToDismiss
        withRoundCorners
        topBarLeftIcon="close18Px"
        topBarWithSeparator
        onRequestClose={() => setIsOpen(false)}
      >
        <ScrollView contentContainerStyle={$infoButton.sheet}>
          <Text center text={text} />
        </ScrollView>
      </ModalComponent>
    </>
  )
}

const $infoButton = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.extraSmall,
  },
})
