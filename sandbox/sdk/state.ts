import type { World } from '../types.ts'

/** A flag without a value is absent: the app then uses its default. */
export const flagValues = ({ flags }: World): Record<string, boolean> =>
  Object.fromEntries(
    [...flags.values()].filter(({ value }) => value !== undefined).map(({ id, value }) => [id, value]),
  )

/** In the form of the consent service: 1 for yes, 0 for no. */
export const consentStatus = ({ consents }: World): Record<string, number> =>
  Object.fromEntries([...consents.values()].map(({ id, granted }) => [id, granted ? 1 : 0]))

export function sdkState(world: World) {
  const { needsUpdate = false, url = '' } = world.appStore.get('android') ?? {}
  return { flags: flagValues(world), consents: consentStatus(world), store: { needsUpdate, url } }
}
