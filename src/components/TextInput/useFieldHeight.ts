import { useAppSize } from '@/platform/appSize'

/** 48 points, and more with larger text: the title on the border must not lie on what was typed. */
export const useFieldHeight = () => 28 + 20 * useAppSize().fontScale
