export { TakeOurSurveyModal } from './TakeOurSurveyModal'
