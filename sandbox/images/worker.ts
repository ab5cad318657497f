import { parentPort } from 'node:worker_threads'
import type { PictureOrder } from './finish.ts'
import { render } from './render.ts'

parentPort!.on('message', async ({ id, order }: { id: number; order: PictureOrder }) => {
  try {
    parentPort!.postMessage({ id, picture: await render(order) })
  } catch (error) {
    parentPort!.postMessage({ id, message: String(error) })
  }
})
