import { useState } from 'react'
import type { InfluencerEnrollment } from '@/types'
import { uniqueId } from '@/utils/async'
import { Heading, Section, TextAction } from '../parts'
import type { Program } from '../useInfluencerEnrollment'
import { SocialMediaOptions } from './channels'
import { EditSocialForm } from './EditSocialForm'
import { SocialItem } from './SocialItem'
import { useSocialLinks } from './useSocialLinks'

type Props = { enrollmentData: InfluencerEnrollment; program: Program }

export function Social({ enrollmentData: { socialLinks }, program }: Props) {
  const actions = useSocialLinks(program)
  const hasNone = socialLinks.length === 0
  const [newForms, setNewForms] = useState(() => (hasNone ? [uniqueId()] : []))

  return (
    <Section>
      <Heading tx="influencer.joinNow.social" />
      {socialLinks.map((social) => (
        <SocialItem key={social.channel} social={social} accounts={socialLinks} actions={actions} />
      ))}
      {newForms.map((id, index) => (
        <EditSocialForm
          key={id}
          accounts={socialLinks}
          actions={actions}
          firstSocial={hasNone && index === 0}
          onClose={() => setNewForms((ids) => ids.filter((other) => other !== id))}
        />
      ))}
      {socialLinks.length < SocialMediaOptions.length && (
        <TextAction
          tx="influencer.joinNow.addAnother"
          onPress={() => setNewForms([...newForms, uniqueId()])}
        />
      )}
    </Section>
  )
}
