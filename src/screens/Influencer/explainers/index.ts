export { ExplainAdvantages } from './ExplainAdvantages'
export { ExplainCarousel } from './ExplainCarousel'
export { ExplainHow } from './ExplainHow'
