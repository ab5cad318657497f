import { NotFoundComponent } from '@/components/NotFound'
import { ScreenWrapper } from '@/components/ScreenWrapper'

/** Shown for links that no screen takes. It counts as no screen view. */
export const NotFound = () => (
  <ScreenWrapper>
    <NotFoundComponent />
  </ScreenWrapper>
)
