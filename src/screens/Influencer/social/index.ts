export {
  availableOptions,
  channelMessage,
  SocialMediaOptions,
  type SocialRow,
  validateSocialRow,
} from './channels'
export { Social } from './Social'
export { SocialFields } from './SocialFields'
