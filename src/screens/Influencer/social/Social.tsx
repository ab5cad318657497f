import { useState } from 'react'
import type { InfluencerEnrollment } from '@/types'
import { uniqueId } from '@/utils/async'
import { Heading, type Member, Section, TextAction } from '../parts'
import { SocialMediaOptions } from './channels'
import { EditSocialForm } from './EditSocialForm'
import { SocialItem } from './SocialItem'
import { useSocialLinks } from './useSocialLinks'

type Props = Member & { enrollmentData: InfluencerEnrollment; fetchEnrollment: () => Promise<void> }

export function Social({ enrollmentData: { socialLinks }, fetchEnrollment, ...member }: Props) {
  const actions = useSocialLinks(member, socialLinks, fetchEnrollment)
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
