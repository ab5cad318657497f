import { kTicketParameter } from '../tickets.ts'
import type { Sandbox } from '../types.ts'
import { script } from './html.ts'

/**
 * What every page brings along so that the app can show it in a frame, which it can neither read nor script.
 * On a phone, and in any window of its own, the first half does nothing.
 */
export const frameScript = (sandbox: Sandbox) => script`
(() => {
  const app = location.ancestorOrigins?.[0] ?? ${sandbox.origin}
  if (parent === window || new URL(app).hostname !== 'localhost') return
  const tell = (data) => parent.postMessage(data, app)

  const address = new URL(location.href)
  if (address.searchParams.has(${kTicketParameter})) {
    address.searchParams.delete(${kTicketParameter})
    history.replaceState(history.state, '', address)
  }

  window.ReactNativeWebView = { postMessage: (text) => tell(String(text)) }

  const opened = () => tell({ corvane: 'opened', url: location.href, title: document.title })
  addEventListener('DOMContentLoaded', opened)
  window.navigation?.addEventListener('currententrychange', opened)

  const questions = []
  let going = false
  function ask(url) {
    return new Promise((resolve) => {
      const key = questions.push(resolve)
      setTimeout(resolve, 1000, true)
      tell({ corvane: 'leaving', key, url })
    })
  }
  window.navigation?.addEventListener('navigate', (event) => {
    const { destination, navigationType } = event
    if (going || !event.cancelable || destination.sameDocument || navigationType === 'reload') return
    if (event.downloadRequest !== null) return
    event.preventDefault()
    ask(destination.url).then((allowed) => {
      if (!allowed) return
      going = true
      // An entry of its own in the browser's history would make the app's "back" move this frame.
      location.replace(destination.url)
      going = false
    })
  })

  addEventListener('message', (event) => {
    if (event.source !== parent || event.origin !== app || !event.data?.corvane) return
    const { corvane, key, allowed, script } = event.data
    if (corvane === 'answer') questions[key - 1]?.(allowed)
    if (corvane === 'run') (0, eval)(script)
  })
})()`

/**
 * Forms with \`data-send\` are sent by script, and the answer says where to go: a form that the browser sends
 * itself would add an entry to its history.
 */
export const formScript = script`
addEventListener('submit', async (event) => {
  const form = event.target
  if (!form.dataset.send) return
  event.preventDefault()
  const button = form.querySelector('button[type=submit]')
  button.disabled = true
  const failure = form.querySelector('[role=alert]')
  if (failure) failure.textContent = ''
  try {
    const response = await fetch(form.dataset.send, { method: 'POST', body: new URLSearchParams(new FormData(form)) })
    const answer = await response.json()
    if (!response.ok) throw new Error(answer.message)
    location.assign(answer.url)
  } catch (error) {
    if (failure) failure.textContent = error.message
    button.disabled = false
  }
})`
