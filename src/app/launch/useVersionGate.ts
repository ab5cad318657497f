import { useEffect, useState } from 'react'
import type { StoreAnswer } from '@/platform/storePage'
import { useAppConfigCms } from '@/services/dato'
import { versionNotSupported } from './versionNotSupported'

/** Tells whether this version may be used, as soon as that is known, even under an app that is in use. */
export function useVersionGate() {
  const { value: config, loading } = useAppConfigCms()
  const minimum = config?.minSupportedVersion || undefined
  const [checked, setChecked] = useState<{ requiredUpdate?: StoreAnswer }>()

  useEffect(() => {
    if (minimum) versionNotSupported(minimum).then((requiredUpdate) => setChecked({ requiredUpdate }))
  }, [minimum])
  return { isVersionChecked: minimum ? checked !== undefined : !loading, ...checked }
}
