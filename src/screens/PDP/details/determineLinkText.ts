import { translate } from '@/i18n'
import type { FitPredictorWidgetResponse } from '@/services/fitPredictor'

const kService = translate('pdp.fitPredictor.name')

/** What the line about sizes says: a lead, which may be absent, and the words to press. */
export function determineLinkText(
  prediction: FitPredictorWidgetResponse['prediction'],
): [lead: string | undefined, link: string] {
  switch (prediction?.type) {
    case 'size':
      return [undefined, translate('pdp.fitPredictor.yourBestSize')]
    case 'size_not_available':
      return [kService, translate('pdp.fitPredictor.sizeNotAvail')]
    case 'sud':
    case 'sud_with_size':
      switch (prediction.sud) {
        case 'true_to_size':
          return [translate('pdp.fitPredictor.itemRuns'), translate('pdp.fitPredictor.trueToSize')]
        case 'runs_large':
          return [translate('pdp.fitPredictor.runsLarge'), translate('pdp.fitPredictor.considerSizingDown')]
        case 'runs_small':
          return [translate('pdp.fitPredictor.runsSmall'), translate('pdp.fitPredictor.considerSizingUp')]
      }
  }
  return [kService, translate('pdp.fitPredictor.calculateYourSize')]
}
