import { InlineLink } from '@/components/InlineLink'
import { Switch } from '@/components/Switch'
import { Text } from '@/components/Text'
import { iconRegistry } from '@/theme/generated/pictures'
import { PromotionalBanner } from './PromotionalBanner'
import { $promotionalBanner } from './styles'

type Props = {
  onDismiss: () => void
  onOptIn: () => void
  optInDisabled: boolean
  optInLoading: boolean
  optInFailed?: boolean
}

export const PushAlertOptInBanner = ({
  onDismiss,
  onOptIn,
  optInDisabled,
  optInLoading,
  optInFailed,
}: Props) => (
  <PromotionalBanner
    icon={iconRegistry.notification24Px}
    BodyComponent={
      <>
        <Text type="bodyMedium" tx="dealAlerts.notifyMe" />
        <Text type="caption" tx="dealAlerts.pushOptIn" />
        {optInFailed && (
          <Text announced type="caption" tx="errorScreen.title" style={$promotionalBanner.failure} />
        )}
        <InlineLink type="caption" tx="dealAlerts.close" onPress={() => onDismiss()} />
      </>
    }
    CTAComponent={
      <Switch
        accessibilityLabelTx="dealAlerts.pushOptIn"
        disabled={optInDisabled}
        value={optInLoading}
        onValueChange={() => onOptIn()}
      />
    }
  />
)
