import { StyleSheet, View } from 'react-native'
import { Checkbox, InlineLink, Text } from '@/components'
import { type TxKey, translate } from '@/i18n'
import { ModalName } from '@/navigation'
import { spacing } from '@/theme'

type Props = { textTx: TxKey; linkTx: TxKey; checked: boolean; onChange: (checked: boolean) => void }

/** The words stand beside the box, not in it: a screen reader could not reach a link inside another control. */
export function TermsCheckbox({ textTx, linkTx, checked, onChange }: Props) {
  const toggle = () => onChange(!checked)
  const termsPage = { title: translate('screenTitles.termsOfUse'), uri: '/pages/influencer-terms' }
  return (
    <View style={$termsCheckbox.row}>
      <Checkbox
        accessibilityLabel={translate(textTx) + translate(linkTx)}
        checked={checked}
        labelProps={{ style: $termsCheckbox.gap }}
        onPress={toggle}
      />
      <Text type="bodySm" accessibilityRole="text" style={$termsCheckbox.words} onPress={toggle}>
        {translate(textTx)}
        <InlineLink type="bodySm" tx={linkTx} to={ModalName.WebView} state={termsPage} />
      </Text>
    </View>
  )
}

const $termsCheckbox = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  gap: { paddingHorizontal: spacing.extraSmall },
  words: { flex: 1 },
})
