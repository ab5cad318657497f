import { recordCall } from '../recorder'
import { keepLayerEntry } from './layerEntry'
import type { HardwareBack } from './types'

const listeners: (() => boolean)[] = []
const layers: (() => void)[] = []

const closeTop = () => layers.at(-1)?.()
const addLayerEntry = keepLayerEntry({ isAnyOpen: () => layers.length > 0, closeTop })

/** A `Modal` listens for Escape only once it has faded in: until then the key would reach what lies below. */
function onKeyUpInLayer(event: KeyboardEvent) {
  if (event.key !== 'Escape' || layers.length === 0) return
  event.stopPropagation()
  closeTop()
}
window.addEventListener('keyup', onKeyUpInLayer, { capture: true })

const isField = (element: Element | null): element is HTMLElement =>
  element instanceof HTMLElement && element.matches('input, textarea, [contenteditable="true"]')

/** Escape stands in for the phone's back button. Open sheets and alerts take it before it comes here. */
function onKeyUp({ key }: KeyboardEvent) {
  if (key !== 'Escape') return
  // As on a phone, the first press only puts the keyboard away.
  if (isField(document.activeElement)) document.activeElement.blur()
  else listeners.toReversed().some((onBack) => onBack())
}

export const hardwareBack: HardwareBack = {
  listen(onBack) {
    if (listeners.length === 0) window.addEventListener('keyup', onKeyUp)
    listeners.push(onBack)
    return () => {
      const index = listeners.lastIndexOf(onBack)
      if (index >= 0) listeners.splice(index, 1)
      if (listeners.length === 0) window.removeEventListener('keyup', onKeyUp)
    }
  },
  addLayer(close) {
    layers.push(close)
    addLayerEntry()
    return () => {
      layers.splice(layers.indexOf(close), 1)
    }
  },
  exitApp() {
    recordCall('device', 'exit').catch(() => undefined)
  },
}
