export { KlarnaOnsiteMessaging } from './KlarnaOnsiteMessaging'
export { KlarnaPromoMessage } from './KlarnaPromoMessage'
export { PriceDisplay } from './PriceDisplay'
export { SeelMessage } from './SeelMessage'
