import { ScrollView, StyleSheet } from 'react-native'
import { LoadFailure, ScreenLoader, Text, TopBar } from '@/components'
import { TierCard } from '@/features/rewardsProgram'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { fetchLoyaltyTiers } from '@/store/config/configSlice'
import { selectLoyaltyProfile, selectLoyaltyTiersResult, useLoyaltyTiersOrdered } from '@/store/loyalty'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { iconRegistry, spacing } from '@/theme'
import { reportError } from '@/utils/errors'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.MembershipTiers]: ModalProps
  }
}

const MembershipTiers = ({ resolve }: ModalProps) => (
  <>
    <TopBar
      leftIcon={iconRegistry.arrowBack}
      onPressLeftIcon={resolve}
      titleTx="rewardsStatus.membershipTiersTitle"
      withSeparator
    />
    {/* Nothing in it takes the focus, and keys could not scroll it otherwise. */}
    <ScrollView tabIndex={0} contentContainerStyle={$membershipTiers.content}>
      <Tiers />
    </ScrollView>
  </>
)

export const MembershipTiersModal = makeModal(MembershipTiers)

function Tiers() {
  const dispatch = useAppDispatch()
  const tiers = useLoyaltyTiersOrdered()?.filter((tier) => tier !== undefined)
  const { loading } = useAppSelector(selectLoyaltyTiersResult)
  const ownId = useAppSelector(selectLoyaltyProfile)?.loyaltyTierId
  if (!tiers?.length) {
    return loading ? (
      <ScreenLoader />
    ) : (
      <LoadFailure onRetry={() => fetchLoyaltyTiers(dispatch).catch(reportError)} />
    )
  }
  const ownPlace = tiers.findIndex(({ id }) => id === ownId)
  return (
    <>
      {tiers.map(
        ({ id, secret }, place) =>
          (!secret || id === ownId) && (
            <TierCard key={id} tier={id} isAccountTier={id === ownId} showLock={place > ownPlace} />
          ),
      )}
      <Text
        type="caption"
        secondary
        tx="rewardsInformation.incentiveTiers.expirationNotice"
        style={$membershipTiers.note}
      />
    </>
  )
}

const $membershipTiers = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: spacing.large, paddingBottom: spacing.medium },
  note: { marginHorizontal: spacing.medium },
})
