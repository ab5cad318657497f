/*
 * Finds a file below a root folder and answers with its content, type, cache rules and, where it
 * pays, a compressed body. A path that is no file gets index.html if a page seems to be wanted;
 * otherwise the result is undefined and the caller has to answer. Files stay in memory with their
 * tag and compressed copies until their modification time changes.
 */
import { createHash } from 'node:crypto'
import { readFile, stat } from 'node:fs/promises'
import { extname, join, normalize, sep } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import type { Answer } from './types.ts'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.webp': 'image/webp',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
}
/**
 * Formats that are compressed already, such as png, jpg, webp and woff2, are left out: packing
 * them again costs time and gains little.
 */
const kWorthPacking = /\.(html|js|css|json|map|webmanifest|svg|txt|ttf|otf|ico)$/

const packers: Record<string, (content: Buffer) => Promise<Buffer>> = {
  br: (content) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: promisify(gzip),
}

type StoredFile = { changed: number; content: Buffer; tag: string; packed: Map<string, Promise<Buffer>> }
type FileRequest = { path: string; headers: Record<string, string> }

/** Serves the files of the built app, and its start page for the addresses of its screens. */
export function webFiles(root: string) {
  const files = new Map<string, StoredFile>()

  async function read(name: string): Promise<StoredFile | undefined> {
    const facts = await stat(name).catch(() => undefined)
    if (!facts?.isFile()) return undefined
    const known = files.get(name)
    if (known?.changed === facts.mtimeMs) return known
    const content = await readFile(name)
    const tag = `"${createHash('sha1').update(content).digest('base64url')}"`
    // The new record starts without packed copies, so those of the old content go out of use
    // together with it.
    const file = { changed: facts.mtimeMs, content, tag, packed: new Map() }
    files.set(name, file)
    return file
  }

  return async ({ path, headers }: FileRequest): Promise<Answer | undefined> => {
    let name = join(root, normalize(decodeURIComponent(path)))
    // The separator at the end matters: without it, a root of /srv/app would also let /srv/app-old
    // through.
    if (!name.startsWith(join(root, sep))) return undefined
    let file = await read(name)
    if (!file) {
      // A screen such as /product/101 has no extension and gets the start page, while a missing
      // /logo.png stays missing unless the client accepts HTML.
      const isPage = headers.accept?.includes('text/html') || !extname(path)
      if (!isPage) return undefined
      name = join(root, 'index.html')
      file = await read(name)
    }
    if (!file) return undefined

    // The build puts a hash of the content into these names.
    const isLasting = /[.-][0-9a-f]{32}\./.test(name)
    const answerHeaders: Record<string, string> = {
      'Content-Type': types[extname(name)] ?? 'application/octet-stream',
      'Cache-Control': isLasting ? 'public, max-age=31536000, immutable' : 'no-cache',
      ETag: file.tag,
      Vary: 'Accept-Encoding',
    }
    if (headers['if-none-match'] === file.tag) return { status: 304, headers: answerHeaders }

    const accepted = headers['accept-encoding'] ?? ''
    // The order of packers decides, not that of the header: "gzip, deflate, br" gives br.
    const encoding = Object.keys(packers).find((candidate) => accepted.includes(candidate))
    if (!encoding || !kWorthPacking.test(name)) return { headers: answerHeaders, body: file.content }
    // The promise is stored, not its result, so requests that come while a file is still being
    // packed share the same work.
    const packed = file.packed.get(encoding) ?? packers[encoding]!(file.content)
    file.packed.set(encoding, packed)
    return { headers: { ...answerHeaders, 'Content-Encoding': encoding }, body: await packed }
  }
}
