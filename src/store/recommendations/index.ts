export {
  useNostoCategoryPage,
  useNostoLandingPage,
  useNostoOtherPage,
  useNostoProductPage,
} from './pageVisits'
export { useNostoPageCallback } from './useNostoPageCallback'
