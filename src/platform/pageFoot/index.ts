export { pageFoot } from './pageFoot'
