export { NotificationSettings } from './NotificationSettings'
