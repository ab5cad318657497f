import { getOpeningScreen } from '@/navigation/incomingLinks'
import { ScreenName } from '@/navigation/names'
import { requestHomeScreen } from '@/services/dato'

/** When the app opens on Home, the editors' content is asked for while the app still starts. */
export async function requestOpeningHome() {
  const { name } = await getOpeningScreen()
  if (name === ScreenName.Home) await requestHomeScreen()
}
