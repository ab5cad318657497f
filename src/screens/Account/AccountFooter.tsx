import { Image, View } from 'react-native'
import { Button, ButtonType, InlineLink, Link, Text } from '@/components'
import { Config } from '@/config'
import { translate } from '@/i18n'
import { showAlert } from '@/platform/alert'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { imageAssets } from '@/theme'
import { CompanyInfoMenu } from './CompanyInfoMenu'
import { HelpMenu } from './HelpMenu'
import { $accountFooter } from './styles'

type Props = { onSignOut: () => void; onDeleteUser: () => void }

export function AccountFooter({ onSignOut, onDeleteUser }: Props) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const confirmDeletion = () =>
    showAlert(
      translate('accountDetails.deleteAlert.title'),
      translate('accountDetails.deleteAlert.message'),
      [
        { text: translate('accountDetails.deleteAlert.delete'), style: 'destructive', onPress: onDeleteUser },
        { text: translate('accountDetails.deleteAlert.cancel'), style: 'cancel' },
      ],
    )
  return (
    <>
      <CompanyInfoMenu />
      <HelpMenu />
      {isLoggedIn && (
        <View style={$accountFooter.member}>
          <Button type={ButtonType.secondary} tx="accountDetails.signOut" onPress={onSignOut} />
          <View style={$accountFooter.deletion}>
            <Text type="bodySm" tx="accountDetails.needToDelete" />
            <Link titleTx="accountDetails.deleteNow" underline onPress={confirmDeletion} />
          </View>
        </View>
      )}
      <LegalLines />
    </>
  )
}

const kSmallPrint = { type: 'caption', secondary: true, center: true } as const

const LegalLines = () => (
  <View style={$accountFooter.legal}>
    <Image source={imageAssets.kvoBanner} resizeMode="contain" style={$accountFooter.logo} />
    <Text {...kSmallPrint} tx="accountFooter.version" txOptions={{ version: Config.version }} />
    <Text {...kSmallPrint} tx="accountFooter.copyRight" txOptions={{ date: new Date().getFullYear() }} />
    <Text {...kSmallPrint} tx="accountFooter.license" />
    <Text {...kSmallPrint}>
      {translate('accountFooter.legalCopy.pt1')}
      <InlineLink {...kSmallPrint} tx="common.termsOfService" to="/policies/terms-of-service" />
      {translate('accountFooter.legalCopy.pt2')}
      <InlineLink {...kSmallPrint} tx="common.privacyPolicy" to="/policies/privacy-policy" />.
    </Text>
  </View>
)
