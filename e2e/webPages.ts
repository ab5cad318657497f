import type { Frame } from '@playwright/test'

/** Leads the page in a frame to another address, and gives the app's answer to that. */
export const askToLeave = (frame: Frame, address: string) =>
  frame.evaluate(
    (to) =>
      new Promise<boolean>((resolve) => {
        addEventListener('message', ({ data }) => {
          if (data?.corvane === 'answer') resolve(data.allowed)
        })
        location.assign(to)
      }),
    address,
  )
