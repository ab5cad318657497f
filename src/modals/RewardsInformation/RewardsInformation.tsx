import { ScrollView } from 'react-native'
import { TopBar } from '@/components'
import { RewardsInformationContent, useRewardsInformationNavigator } from '@/features/rewardsProgram'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { useIsMounted } from '@/utils/hooks'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.RewardsInformation]: ModalProps
  }
}

function RewardsInformationModal({ resolve }: ModalProps) {
  const { onJoinNowPress, onTermsPress } = useRewardsInformationNavigator()
  const isOpen = useIsMounted()
  // The shopper may be quicker at closing it than the wait after the sign-in.
  const join = () => onJoinNowPress((customer) => isOpen.current && resolve(customer))
  return (
    <>
      <TopBar titleTx="rewardsInformation.rewards" onPressLeftIcon={resolve} withSeparator />
      <ScrollView>
        <RewardsInformationContent handleJoinNowPress={join} onTermsPress={onTermsPress} />
      </ScrollView>
    </>
  )
}

export const RewardsInformation = makeModal(RewardsInformationModal)
