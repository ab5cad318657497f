import { ColumnsGhost, kBrandCardAspect, kDesignerCardAspect } from '@/features/catalog'
import { spacing } from '@/theme'

export const StoresGridGhost = () => (
  <ColumnsGhost rows={6} aspectRatio={kBrandCardAspect} margin={spacing.tiny} />
)

export const DesignersGridGhost = () => (
  <ColumnsGhost rows={3} aspectRatio={kDesignerCardAspect} margin={spacing.extraSmall} />
)
