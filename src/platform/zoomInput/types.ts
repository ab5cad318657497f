type ZoomInput = {
  /** Above 0 to come closer; the point is where the mouse stands in the window. */
  onWheel?: (amount: number, point: { x: number; y: number }) => void
  /** As a browser names the key, such as "ArrowLeft" or "+" */
  onKey?: (key: string) => void
}

/** Tells what mouse wheel and keyboard do while a picture fills the screen. Gives the function that ends it. */
export type ListenToZoomInput = (input: ZoomInput) => () => void
