import { isField, recoverFocus, rememberFocus } from './recovery'
import { sortRecycledRows } from './rowOrder'

/** The page is watched only from a key to the next touch or click: it costs other shoppers nothing. */
export function followKeyboardUse() {
  let frame = 0
  const changes = new MutationObserver(() => {
    cancelAnimationFrame(frame)
    frame = requestAnimationFrame(recoverFocus)
  })
  const onKey = ({ key, target }: KeyboardEvent) => {
    if (key === 'Tab') sortRecycledRows()
    else if (isField(target as Element)) return // a phone's keyboard types too
    changes.observe(document.body, { subtree: true, childList: true, attributeFilter: ['style'] })
  }
  document.addEventListener('focusin', rememberFocus)
  document.addEventListener('keydown', onKey, true)
  document.addEventListener('pointerdown', () => changes.disconnect(), true)
}
