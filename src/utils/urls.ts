/** Adds pairs to an address; a pair without a value is left out. */
export function addUrlParams(address: string, params: [name: string, value: string | undefined | null][]) {
  if (!URL.canParse(address)) return address
  const url = new URL(address)
  for (const [name, value] of params) if (value != null) url.searchParams.append(name, value)
  return url.toString()
}
