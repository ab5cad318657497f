const kUsualSize = 16

/** Browser only: how much larger than usual the shopper has set all texts, in the browser's own settings */
export const kFontScale = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / kUsualSize
