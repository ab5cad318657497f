import { StyleSheet, View } from 'react-native'
import { Dropdown, type DropdownOption, FormTextInput } from '@/components'
import type { FormField } from '@/components/forms'
import { translate } from '@/i18n'
import { spacing } from '@/theme'
import { $program } from '../parts'

type Props = {
  channel: FormField
  link: FormField
  options: DropdownOption<string>[]
  disableDropdown?: boolean
}

/** The two fields of one account. */
export const SocialFields = ({ channel, link, options, disableDropdown }: Props) => (
  <View style={$socialFields.container}>
    <View>
      <Dropdown
        {...channel}
        options={options}
        disabled={disableDropdown}
        title={translate('influencer.joinNow.form.inputTitles.channel')}
        placeholder={translate('influencer.joinNow.selectChannel')}
      />
    </View>
    <FormTextInput
      {...link}
      titleTx="influencer.joinNow.form.inputTitles.usernameOrUrl"
      autoCapitalize="none"
      autoCorrect={false}
      keyboardType="url"
      autoCompleteType="name"
      returnKeyType="done"
      containerStyles={$program.field}
    />
  </View>
)

const $socialFields = StyleSheet.create({ container: { gap: spacing.medium } })
