import { useRef } from 'react'
import type { CarouselController } from '@/components/MultiCarousel'

/** Holds the latest controller of a carousel; the second value is what the carousel hands it to. */
export function useCarouselController(onChange?: (controller: CarouselController) => void) {
  const holder = useRef<CarouselController>(undefined)
  const setController = (controller: CarouselController) => {
    holder.current = controller
    onChange?.(controller)
  }
  return [holder, setController] as const
}
