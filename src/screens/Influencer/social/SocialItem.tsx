import { useState } from 'react'
import { Image, View } from 'react-native'
import { Icon, Spinner, SpinnerColorType, Text, WriteFailure } from '@/components'
import { translate } from '@/i18n'
import { influencerSocialLogos } from '@/theme'
import type { SocialLink } from '@/types'
import { upperFirst } from '@/utils/text'
import { $program } from '../parts'
import { EditSocialForm } from './EditSocialForm'
import { $socialItem } from './styles'
import type { SocialActions } from './useSocialLinks'

type Props = { social: SocialLink; accounts: SocialLink[]; actions: SocialActions }

/** One linked account, or the form that changes it. */
export function SocialItem(props: Props) {
  const { social, accounts, actions } = props
  const { channel, link } = social
  const [isEditing, setIsEditing] = useState(false)

  if (isEditing) return <EditSocialForm {...props} onClose={() => setIsEditing(false)} />
  return (
    <>
      <View style={[$program.card, $program.row, $socialItem.row]}>
        <Image source={influencerSocialLogos[channel]} accessible accessibilityLabel={upperFirst(channel)} />
        <Text numberOfLines={1} text={link} style={$socialItem.link} />
        {actions.isBusy(channel) ? (
          <Spinner color={SpinnerColorType.dark} containerStyle={$socialItem.spinner} />
        ) : (
          <>
            <Icon
              icon="edit"
              accessibilityLabel={translate('cart.edit')}
              containerStyle={$socialItem.action}
              style={$socialItem.icon}
              onPress={() => setIsEditing(true)}
            />
            {/* A member keeps one account at least. */}
            {accounts.length > 1 && (
              <Icon
                icon="trash"
                accessibilityLabel={translate('cart.delete')}
                aria-busy={actions.isDeleting}
                containerStyle={$socialItem.action}
                style={[$socialItem.icon, actions.isDeleting && $socialItem.waiting]}
                onPress={() => actions.deleteSocialLink(channel)}
              />
            )}
          </>
        )}
      </View>
      {actions.failure?.kind === 'delete' && actions.failure.channel === channel && <WriteFailure />}
    </>
  )
}
