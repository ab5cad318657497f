/**
 * The browser's "back" can close a layer only when that has an entry in the history. The entry is a marked twin of the
 * page's own. Taking it away again would be a journey of unknown length, during which the navigator may write the
 * history too. So it stays when its layer is closed in another way, and whatever comes next steps over it.
 */
type Entry = { id?: string; isTwin?: boolean } | null

type Layers = { isAnyOpen(): boolean; closeTop(): void }

/** Hides the twins from the navigator, which counts entries. Gives the function to call when a layer has opened. */
export function keepLayerEntry({ isAnyOpen, closeTop }: Layers) {
  const push = history.pushState.bind(history)
  const replace = history.replaceState.bind(history)
  const go = history.go.bind(history)

  let current: Entry = history.state
  let isTraveling = false
  /** Addresses that changed while their entry lay below its twin */
  const addresses = new Map<string | undefined, string>()

  function addTwin() {
    if (!isAnyOpen() || current?.isTwin || isTraveling) return
    current = { ...history.state, isTwin: true }
    push(current, '')
  }

  history.pushState = (entry, title, address) => {
    const write = current?.isTwin ? replace : push
    write(entry, title, address)
    current = entry
    isTraveling = false
    addTwin()
  }
  history.replaceState = (entry, title, address) => {
    current = current?.isTwin ? { ...entry, isTwin: true } : entry
    replace(current, title, address)
    addresses.set(current?.id, location.href)
  }
  history.go = (steps = 0) => {
    isTraveling = true
    go(steps < 0 && current?.isTwin ? steps - 1 : steps)
  }

  function onArrival(event: PopStateEvent) {
    const left = current
    current = history.state
    isTraveling = false
    const address = addresses.get(current?.id)
    if (address && address !== location.href) replace(current, '', address)
    // For a layer that is still open, once everyone has answered.
    setTimeout(addTwin)

    const isSamePage = left?.id === current?.id && left?.isTwin !== current?.isTwin
    if (!isSamePage) return
    event.stopImmediatePropagation()
    if (current?.isTwin) return
    if (isAnyOpen()) closeTop()
    else go(-1)
  }
  window.addEventListener('popstate', onArrival, { capture: true })
  return addTwin
}
