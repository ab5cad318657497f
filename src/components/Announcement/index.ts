export { Announcement, IsPageShown } from './Announcement'
