import { StyleSheet, View } from 'react-native'
import { LoadFailure } from '@/components'
import { QuestionAccordion } from '@/features/rewardsProgram'
import { useInfluencerCms } from '@/services/dato'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { spacing } from '@/theme'
import type { FaqItem } from '@/types'
import { ExplainAdvantages, ExplainCarousel, ExplainHow } from './explainers'
import { InfluencerHeader } from './InfluencerHeader'
import { JoinKvobaForm } from './join'
import { MemberSections } from './MemberSections'
import { Heading } from './parts'
import { useInfluencerEnrollment } from './useInfluencerEnrollment'

export function InfluencerHome() {
  const account = useAppSelector(selectAccount)
  const program = useInfluencerEnrollment()
  const { value: content } = useInfluencerCms()
  const { enrollment, loadingEnrollment, balanceData } = program

  if (program.hasFailed) return <LoadFailure onRetry={() => program.fetchEnrollment(true)} />
  return (
    <>
      <InfluencerHeader
        isLoading={loadingEnrollment}
        isEnrolled={Boolean(enrollment)}
        acceptedTerms={Boolean(enrollment?.cashTermsOfUse)}
        name={account?.firstName ?? ''}
        balanceData={balanceData}
      />
      {/* Only hidden while a member waits: the forms keep what was typed. */}
      {(enrollment || !loadingEnrollment) && (
        <View collapsable={false} style={loadingEnrollment && $home.hidden}>
          {account && enrollment ? (
            <MemberSections member={account} enrollment={enrollment} program={program} />
          ) : (
            <>
              <JoinKvobaForm createEnrollment={program.createEnrollment} />
              <ExplainHow bullets={content?.howItWorksBullets} />
              <ExplainAdvantages bullets={content?.programAdvantageBullets} />
              <ExplainCarousel bullets={content?.collabWithUsBullets} />
            </>
          )}
          {content?.faq?.length ? <Questions items={content.faq} /> : null}
        </View>
      )}
    </>
  )
}

const Questions = ({ items }: { items: FaqItem[] }) => (
  <View style={$questions.section}>
    <Heading type="subtitleSemiBold" center tx="influencer.faqTitle" style={$questions.title} />
    {items.map((item) => (
      <QuestionAccordion key={item.id} {...item} />
    ))}
  </View>
)

const $home = StyleSheet.create({ hidden: { display: 'none' } })

const $questions = StyleSheet.create({
  section: { paddingHorizontal: spacing.medium, paddingVertical: spacing.extraLarge },
  title: { marginBottom: spacing.medium },
})
