import { Config, kShop } from '@/config'
import { addressOpener } from '@/platform/addressOpener'
import { KvoError } from '@/types'

const kProfileInApp = `instagram://user?username=${kShop.instagram}`

/** Shows the shop's profile in Instagram's app, or without that on its web site. */
export async function openFollowInstagramView() {
  const address = (await addressOpener.canOpen(kProfileInApp)) ? kProfileInApp : Config.instagramUrl
  if (!address) throw new KvoError('openFollowInstagramView', { message: 'No profile page is configured' })
  await addressOpener.open(address)
}
