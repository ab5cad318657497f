import type { WatchSight } from './types'

type Watch = { onSight: () => void; wasInView: boolean }

const watches = new Map<Element, Watch>()

const observer = new IntersectionObserver((changes) => {
  for (const { target, isIntersecting } of changes) {
    const watch = watches.get(target)
    if (!watch) continue
    if (isIntersecting && !watch.wasInView) watch.onSight()
    watch.wasInView = isIntersecting
  }
})

export const watchSight: WatchSight = (view, onSight) => {
  const element = view as unknown as Element
  watches.set(element, { onSight, wasInView: true })
  observer.observe(element)
  return () => {
    watches.delete(element)
    observer.unobserve(element)
  }
}
