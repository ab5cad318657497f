import { closeLayers } from '@/platform/hardwareBack'
import { type LinkParameters, links } from '@/platform/links'
import { push } from '@/platform/push'
import { systemLinks } from '@/platform/systemLinks'
import { atMost } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { getPathFromBranchParams, isAppLink, matchLink } from './links'
import { getActiveStack, whenReady } from './navigationRef'
import { appNav } from './routes'
import { isSameTarget } from './upcoming'
import { showScreen } from './useAppNavigation'

/** How long a start by a link waits to hear from the link service what that stands for (ms) */
const kLinkServicePatience = 2000

async function findLink() {
  const systemLink = await systemLinks.getInitial()
  const opening = links.getOpening()
  const params = systemLink ? await atMost(opening, kLinkServicePatience) : undefined
  if (!params) {
    // A link that only the service knows, such as the one that led to the installation, is shown when it comes.
    opening.then(openClickedLink).catch(reportError)
    return systemLink
  }
  const otherLink = params['+non_branch_link']
  return otherLink ? String(otherLink) : (getPathFromBranchParams(params) ?? systemLink)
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
let lastLink: string | undefined

/** The link to begin with. Should its page have failed, the app goes on without it. */
export async function getInitialURL() {
  if (isUsed) return null
  isUsed = true
  lastLink = (await getOpeningLink()) ?? undefined
  return lastLink ?? null
}

/** The last link, while its page is open in the tab in view, perhaps below others. */
export function getOpenLink() {
  const target = lastLink === undefined ? undefined : matchLink(lastLink)
  return target && getActiveStack()?.routes.some((route) => isSameTarget(target, route))
    ? lastLink
    : undefined
}

/** Android's back button ends the app's window while the script lives on: the next one opens by a link of its own. */
export function forgetOpeningLink() {
  openingLink = undefined
  lastLink = undefined
  isUsed = false
  links.forgetOpening()
}

/** Shows what a link names, above what the shopper is looking at. A pressed message may start the app. */
export function openLink(link: string) {
  // The system also hands on web addresses; what those stand for is told by the link service.
  if (!isAppLink(link)) return
  const { name, params } = matchLink(link)
  lastLink = link
  whenReady(async () => {
    // They lie above all pages, and one whose page is covered before it has gone would stay.
    await closeLayers()
    showScreen(name, params, appNav.getLinkTab(name))
  })
}

function openClickedLink(params: LinkParameters) {
  const link = params['+clicked_branch_link'] === true && getPathFromBranchParams(params)
  if (link) openLink(link)
}

/** Opens each link that comes in while the app runs: from the link service, messages and the system. */
export function listenForLinks(): () => void {
  const stops = [links.onLink(openClickedLink), push.onDeepLink(openLink), systemLinks.listen(openLink)]
  return () => {
    for (const stop of stops) stop()
  }
}
