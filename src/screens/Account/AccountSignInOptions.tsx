import { Image, View } from 'react-native'
import { Button, ButtonType, Text } from '@/components'
import { ScreenName, useAppNavigation } from '@/navigation'
import { iconRegistry } from '@/theme'
import { $accountSignInOptions } from './styles'

export function AccountSignInOptions() {
  const { push, popToRoot } = useAppNavigation()
  return (
    <View style={$accountSignInOptions.container}>
      <Image source={iconRegistry.kvoIcon} style={$accountSignInOptions.logo} />
      <Text center tx="account.header" style={$accountSignInOptions.header} />
      <Button tx="common.signIn" onPress={() => push(ScreenName.SignIn, { popToRootAfterSignIn: true })} />
      <Button
        type={ButtonType.secondary}
        tx="account.createAccount"
        onPress={() => push(ScreenName.JoinNow, { onAccountCreationSuccess: popToRoot })}
      />
    </View>
  )
}
