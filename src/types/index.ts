export { PredictionType as FitPredictorType } from './enums'
export * from './KVOTypes'
export * as KVOTypes from './KVOTypes'
export * as PartnerTypes from './partnerEnums'
