import type { Sandbox } from '../types.ts'

/** Where a short link of the link service leads. Its code is the time of the call that made it. */
export function shortLinkTarget({ records }: Sandbox, code: string): string | undefined {
  const made = records.find(
    ({ sdk, call, at }) => sdk === 'links' && call === 'createLink' && `${at}` === code,
  )
  return made?.args[2]?.$fallback_url
}
