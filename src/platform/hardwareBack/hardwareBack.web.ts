import { recordCall } from '../recorder'
import type { HardwareBack } from './types'

const listeners: (() => boolean)[] = []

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
  exitApp() {
    recordCall('device', 'exit').catch(() => undefined)
  },
}
