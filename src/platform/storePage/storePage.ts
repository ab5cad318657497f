import { device } from '../device'
import { compareVersions } from './compareVersions'
import type { StorePage } from './types'

export const storePage: StorePage = {
  async lookUp() {
    const url = `https://play.google.com/store/apps/details?id=${device.bundleId}`
    const response = await fetch(`${url}&hl=en`)
    const [, offered] = (await response.text()).match(/\[\[\["(\d+(?:\.\d+)+)"\]\]/) ?? []
    if (!offered) throw new Error('The store names no version')
    return { needsUpdate: compareVersions(offered, device.version) === 1, url }
  },
}
