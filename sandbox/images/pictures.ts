import { createHash } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { availableParallelism } from 'node:os'
import { join } from 'node:path'
import { Worker } from 'node:worker_threads'
import sharp from 'sharp'
import { fullSize } from './draw.ts'
import { finish, type PictureOrder } from './finish.ts'

const kFolder = join(process.cwd(), '.cache/pictures')
/** To be raised when the same order gives another picture, as after a change of the artwork. */
const kEdition = 3
const kMostInMemory = 1500

const memory = new Map<string, Promise<Buffer>>()

/** Draws each picture once; it is kept in memory and, for the next start, in a folder. */
export function getPicture(order: PictureOrder): Promise<Buffer> {
  const key = createHash('sha1')
    .update(JSON.stringify([kEdition, order]))
    .digest('hex')
  let picture = memory.get(key)
  if (!picture) {
    picture = load(join(kFolder, `${key}.${order.format}`), order)
    memory.set(key, picture)
    picture.catch(() => memory.delete(key))
    if (memory.size > kMostInMemory) memory.delete(memory.keys().next().value!)
  }
  return picture
}

const isCut = ({ drawing, format }: PictureOrder) =>
  format === 'jpg' && ['scene', 'cloth'].includes(drawing.kind)

/** The editors' pictures take long to draw and are asked for in many sizes: they are drawn once as large as they can be, and cut from that. */
async function cutFromWhole(order: PictureOrder): Promise<Buffer> {
  const [width, height] = fullSize(order.drawing)
  return finish(sharp(await getPicture({ drawing: order.drawing, width, height, format: 'png' })), order)
}

async function load(file: string, order: PictureOrder): Promise<Buffer> {
  const stored = await readFile(file).catch(() => undefined)
  if (stored) return stored
  const picture = await (isCut(order) ? cutFromWhole(order) : drawInWorker(order))
  await mkdir(kFolder, { recursive: true })
  // Other processes may read at the same time: they see a whole file or none.
  const draft = `${file}.${process.pid}`
  await writeFile(draft, picture)
  await rename(draft, file)
  return picture
}

type Job = { resolve(picture: Buffer): void; reject(error: Error): void }

const workers: { worker: Worker; jobs: Map<number, Job> }[] = []
let lastJob = 0

function drawInWorker(order: PictureOrder): Promise<Buffer> {
  const idle = workers.find(({ jobs }) => jobs.size === 0)
  const isFull = workers.length >= Math.max(1, Math.min(6, availableParallelism() - 1))
  const chosen =
    idle ??
    (isFull ? workers.reduce((best, next) => (next.jobs.size < best.jobs.size ? next : best)) : addWorker())
  lastJob += 1
  const id = lastJob
  return new Promise((resolve, reject) => {
    chosen.jobs.set(id, { resolve, reject })
    chosen.worker.ref()
    chosen.worker.postMessage({ id, order })
  })
}

function addWorker() {
  const worker = new Worker(join(process.cwd(), 'sandbox/images/worker.ts'), {
    execArgv: ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'],
  })
  const entry = { worker, jobs: new Map<number, Job>() }
  worker.on('message', ({ id, picture, message }) => {
    const job = entry.jobs.get(id)
    entry.jobs.delete(id)
    // An idle worker keeps no process alive.
    if (entry.jobs.size === 0) worker.unref()
    if (picture) job?.resolve(Buffer.from(picture))
    else job?.reject(new Error(message))
  })
  const end = (error: unknown) => {
    if (workers.includes(entry)) workers.splice(workers.indexOf(entry), 1)
    for (const job of entry.jobs.values()) job.reject(new Error(`A picture could not be drawn: ${error}`))
    entry.jobs.clear()
  }
  worker.on('error', end)
  worker.on('exit', end)
  worker.unref()
  workers.push(entry)
  return entry
}
