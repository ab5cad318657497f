import { StyleSheet } from 'react-native'
import { type MenuItem, MenuList, ScreenWrapper, Text, WriteFailure } from '@/components'
import { translate } from '@/i18n'
import { makeScreen } from '@/navigation'
import { mail } from '@/platform/mail'
import { supportChat } from '@/platform/supportChat'
import { useUrlConfigCms } from '@/services/dato'
import { iconRegistry, spacing } from '@/theme'
import { useAttempt } from '@/utils'

function ContactUsScreen() {
  const { value: urls, refetch } = useUrlConfigCms()
  const { attempt, hasFailed } = useAttempt()

  const writeEmail = async () => {
    const to = urls?.supportEmail
    if (to) return mail.compose({ to, subject: translate('contactUs.emailSubject') })
    // A mail to nobody would help no one; the next press may find the address.
    refetch()
    return false
  }
  const iconRight = iconRegistry.chevronRight16Px
  const items: MenuItem[] = [
    { name: 'email', title: translate('contactUs.emailUs'), iconRight, callback: () => attempt(writeEmail) },
    {
      name: 'contact',
      title: translate('contactUs.virtualAssistant'),
      iconRight,
      callback: () => attempt(supportChat.present),
    },
  ]
  return (
    <ScreenWrapper>
      <Text type="bodyMedium" tx="contactUs.hereToHelp" style={$contactUs.intro} />
      <MenuList items={items} style={$contactUs.menu} />
      {hasFailed && <WriteFailure style={$contactUs.failure} />}
    </ScreenWrapper>
  )
}

const $contactUs = StyleSheet.create({
  intro: { marginHorizontal: spacing.medium, marginTop: spacing.large },
  menu: { marginTop: spacing.extraSmall },
  failure: { marginHorizontal: spacing.medium },
})

export const ContactUs = makeScreen(ContactUsScreen)
