import { useEffectEvent, useLayoutEffect } from 'react'
import { hardwareBack } from './hardwareBack'

/** The sheets and alerts that are open, each by what closes it. */
export const openLayers = new Set<() => void>()

/** For a `Modal`: while it is open, every way back closes it and nothing else. */
export function useCloseOnBack(isOpen: boolean, onClose?: () => void) {
  const close = useEffectEvent(() => onClose?.())
  // A layout effect also ends when its screen is covered and frozen.
  useLayoutEffect(() => {
    if (!isOpen) return undefined
    const layer = () => close()
    openLayers.add(layer)
    const remove = hardwareBack.addLayer(layer)
    return () => {
      openLayers.delete(layer)
      remove()
    }
  }, [isOpen])
}

const kPause = 50
const kPatience = 2000

/** Ends when all have gone. One that has to be answered may stay. */
export async function closeLayers() {
  for (const close of openLayers) close()
  for (let waited = 0; openLayers.size > 0 && waited < kPatience; waited += kPause) {
    await new Promise((resolve) => setTimeout(resolve, kPause))
  }
}
