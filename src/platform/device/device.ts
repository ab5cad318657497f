import { uuid } from 'expo'
import * as Application from 'expo-application'
import { Platform } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { protectedStorage } from '../storage'
import type { Device } from './types'

// Only Android tells.
const { Manufacturer = 'Apple', Model = 'iPhone' } = Platform.constants as {
  Manufacturer?: string
  Model?: string
}

const kInstallation = 'installation'
let installation: Promise<string> | undefined

/** A random one, kept where no backup takes it to the next installation: the system's own would outlive them all. */
async function readInstallation() {
  const known = await protectedStorage.get(kInstallation)
  if (known) return known
  const id = uuid.v4()
  await protectedStorage.set(kInstallation, id)
  return id
}

export const device: Device = {
  initialMetrics: initialWindowMetrics,
  isAndroid: Platform.OS === 'android',
  isIOS: Platform.OS === 'ios',
  platform: Platform.OS === 'ios' ? 'ios' : 'android',
  systemVersion: String(Platform.Version),
  bundleId: Application.applicationId ?? '',
  version: Application.nativeApplicationVersion ?? '',
  maker: Manufacturer,
  model: Model,
  async uniqueId() {
    if (Platform.OS === 'ios') return (await Application.getIosIdForVendorAsync()) ?? ''
    installation ??= readInstallation().catch((error) => {
      installation = undefined
      throw error
    })
    return installation
  },
}
