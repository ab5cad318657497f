import { requireNativeModule } from 'expo'
import { Platform } from 'react-native'
import { permissions } from '../permissions'
import type { PageFile } from './types'

/** Of our own: `modules/page-files` */
type PageFiles = {
  download(url: string, name: string, type: string, userAgent: string): Promise<unknown>
  write(name: string, type: string, content: string): Promise<void>
}

/** What the web view tells (`scripts/patchPackages.mjs`): where the file is, or else what is in it, in Base64 */
type Told = { name: string; type: string; userAgent: string; url?: string; content?: string | null }

/** Android's version from which on apps may add to the downloads unasked. Before, one permission is for all files. */
const kFreeToAdd = 29

const mayAdd = async () =>
  Number(Platform.Version) >= kFreeToAdd || (await permissions.request('photoLibrary')) === 'granted'

export function readPageFile(text: string): PageFile {
  const { name, type, userAgent, url, content }: Told = JSON.parse(text)
  return {
    name,
    async save() {
      if (!url && typeof content !== 'string') throw new Error('The page does not let its file be read')
      if (!(await mayAdd())) return false
      const files = requireNativeModule<PageFiles>('PageFiles')
      await (url ? files.download(url, name, type, userAgent) : files.write(name, type, content!))
      return true
    },
  }
}
