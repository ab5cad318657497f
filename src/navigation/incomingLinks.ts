import { links } from '@/platform/links'
import { push } from '@/platform/push'
import { systemLinks } from '@/platform/systemLinks'
import { atMost } from '@/utils/async'
import { getPathFromBranchParams, isAppLink, matchLink } from './links'
import { whenReady } from './navigationRef'
import { appNav } from './routes'
import { showScreen } from './useAppNavigation'

/** How long the start waits for the link service before it asks the system (ms) */
const kLinkServicePatience = 1000

async function findLink() {
  const params = await atMost(links.getLatestParameters(), kLinkServicePatience)
  const otherLink = params?.['+non_branch_link']
  if (otherLink) return String(otherLink)
  return (params && getPathFromBranchParams(params)) ?? systemLinks.getInitial()
}

let openingLink: ReturnType<typeof findLink> | undefined

/** The link that opened the app. */
export function getOpeningLink() {
  openingLink ??= findLink()
  return openingLink
}

/** The screen that the app will open on, known before anything is drawn. */
export const getOpeningScreen = async () =>
  matchLink(systemLinks.pageAddress ?? (await getOpeningLink()) ?? '')

let isUsed = false

/** The link to begin with. Should its page have failed, the app goes on without it. */
export async function getInitialURL() {
  if (isUsed) return null
  isUsed = true
  return getOpeningLink()
}

/** Shows what a link names, above what the shopper is looking at. A pressed message may start the app. */
export function openLink(link: string) {
  // The system also hands on web addresses; what those stand for is told by the link service.
  if (!isAppLink(link)) return
  const { name, params } = matchLink(link)
  whenReady(() => showScreen(name, params, appNav.getLinkTab(name)))
}

/** Opens each link that comes in while the app runs: from the link service, messages and the system. */
export function listenForLinks(): () => void {
  const stops = [
    links.onLink((params) => {
      const link = params['+clicked_branch_link'] === true && getPathFromBranchParams(params)
      if (link) openLink(link)
    }),
    push.onDeepLink(openLink),
    systemLinks.listen(openLink),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
