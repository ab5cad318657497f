import { loadAsync, useFonts } from 'expo-font'
import { faces } from './faces'

/** Begins to load the faces. */
export const requestAppFonts = () => loadAsync(faces)

/** Tells whether the faces are there, and the error when they never will be. */
export const useAppFonts = () => useFonts(faces)
