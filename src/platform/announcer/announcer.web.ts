import type { Announcer } from './types'

/** Milliseconds. Only a change of what stands there is read out, and once it was, it has to go. */
const kPause = 50
const kStay = 1000

let region: HTMLElement | undefined
let timer: ReturnType<typeof setTimeout> | undefined

const show = (words: string) => region?.replaceChildren(words)

function makeRegion() {
  const host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)'
  // Closed, so that whoever searches the page finds the words only where they are shown.
  const made = host.attachShadow({ mode: 'closed' }).appendChild(document.createElement('div'))
  made.role = 'status'
  return made
}

export const announcer: Announcer = {
  say(text) {
    region ??= makeRegion()
    show('')
    clearTimeout(timer)
    timer = setTimeout(() => {
      show(text)
      timer = setTimeout(show, kStay, '')
    }, kPause)
  },
  askTimeToRead: async (usual) => usual,
}
