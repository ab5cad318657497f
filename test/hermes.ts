/** What Node and the browser have, and the script engine on Android has not: measured in the one that ships. */
export const kMissingInHermes = [
  'Array.prototype.toSorted',
  'Array.fromAsync',
  'ArrayBuffer.prototype.transfer',
  'Atomics',
  'Float16Array',
  'Intl.DateTimeFormat.prototype.formatRange',
  'Intl.DisplayNames',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.NumberFormat.prototype.formatRange',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
  'Intl.supportedValuesOf',
  'RegExp.escape',
  'SharedArrayBuffer',
]
