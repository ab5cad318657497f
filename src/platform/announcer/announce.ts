import { announcer } from './announcer'

/** Milliseconds in which what belongs together comes together, such as the messages of a form's fields */
const kBreath = 100

let waiting = new Set<string>()

/** Reads a text out to who listens to the screen. Texts that come at once are one message: the next would cut it off. */
export function announce(text: string) {
  if (waiting.size === 0) {
    setTimeout(() => {
      announcer.say([...waiting].join('\n'))
      waiting = new Set()
    }, kBreath)
  }
  waiting.add(text)
}
