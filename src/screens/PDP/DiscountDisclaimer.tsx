import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { ModalComponent, Text, Touchable } from '@/components'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { controls } from '@/platform/controls'
import { spacing } from '@/theme'
import type { Money } from '@/types'
import { currency } from '@/utils/money'

/** The former price, which explains itself when it is pressed. */
export function DiscountDisclaimer({ originalPrice }: { originalPrice: Money }) {
  const [isOpen, setIsOpen] = useState(false)
  const price = currency(originalPrice)
  return (
    <>
      <Touchable
        {...controls.readAs(translate('a11y.product.originalPrice', { price }))}
        hitSlop="auto"
        onPress={() => setIsOpen(true)}
        style={$discountDisclaimer.price}
      >
        <Text type="bodySm" secondary strikethrough text={price} />
      </Touchable>
      <DiscountDisclaimerModal visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  )
}

function DiscountDisclaimerModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { height } = useAppSize()
  return (
    <ModalComponent
      visible={visible}
      height={height * 0.9}
      canDragToDismiss
      withRoundCorners
      topBarWithSeparator
      onRequestClose={onClose}
    >
      <ScrollView contentContainerStyle={$discountDisclaimer.content}>
        <Text type="bodySemiBold" accessibilityRole="header" tx="discountDisclaimer.title" />
        <Text tx="discountDisclaimer.body1" />
        <Text tx="discountDisclaimer.body2" />
      </ScrollView>
    </ModalComponent>
  )
}

const $discountDisclaimer = StyleSheet.create({
  price: { marginHorizontal: spacing.extraSmall },
  content: { gap: spacing.extraLarge, paddingHorizontal: spacing.medium, paddingTop: 40 },
})
