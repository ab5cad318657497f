/** What Node and the browser have, and the script engine on Android may not. */
export const kMissingInHermes = [
  'Array.prototype.toSorted',
  'Array.fromAsync',
  'Object.groupBy',
  'Map.groupBy',
  'Promise.try',
  'RegExp.escape',
  'Set.prototype.union',
  'Set.prototype.intersection',
  'Set.prototype.difference',
  'Set.prototype.isSubsetOf',
  'Intl.ListFormat',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
]
