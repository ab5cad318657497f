export { requestAppFonts, useAppFonts } from './useAppFonts'
