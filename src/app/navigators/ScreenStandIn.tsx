import { useNavigation, useRoute } from '@react-navigation/native'
import { LoadFailure } from '@/components/LoadFailure'
import { ScreenLoader } from '@/components/ScreenLoader'
import { ScreenWrapper } from '@/components/ScreenWrapper'
import { TopBar } from '@/components/TopBar'
import { appNav } from '@/navigation/routes'
import type { ScreenStandInProps } from '@/navigation/screenStandIn'
import { iconRegistry } from '@/theme'

/** A screen that cannot be drawn, or not yet, with its way back. */
export function ScreenStandIn({ onRetry, onLeave }: ScreenStandInProps) {
  const { name } = useRoute()
  const navigation = useNavigation()
  const isBare = !onLeave && appNav.isWithoutHeader(name)
  const isFirst = navigation.getState()?.index === 0
  const leave = onLeave ?? (isBare && !isFirst ? navigation.goBack : undefined)
  return (
    <ScreenWrapper disableScroll safeAreaEdges={isBare ? ['top'] : undefined}>
      {leave && <TopBar leftIcon={iconRegistry.arrowBack} onPressLeftIcon={leave} />}
      {onRetry ? <LoadFailure onRetry={onRetry} /> : <ScreenLoader />}
    </ScreenWrapper>
  )
}
