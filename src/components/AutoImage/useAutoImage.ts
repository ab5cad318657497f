/*
 * Asks for the natural size of a remote picture and scales it to the limits with its proportions
 * kept. Only the natural size is state; `fitSize` runs on each render, so new limits need no new
 * request.
 */
import { useLayoutEffect, useState } from 'react'
import { Image, type ImageSourcePropType } from 'react-native'

type Size = [width: number, height: number]
type Limits = [maxWidth?: number, maxHeight?: number]

/** The size at which to draw a remote picture; 0 by 0 until its own size is known. */
export function useAutoImage(source: ImageSourcePropType | undefined, limits: Limits = []): Size {
  const [natural, setNatural] = useState<Size>([0, 0])
  // A bundled picture is a number and has no `uri`, so nothing is requested for it.
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined

  useLayoutEffect(() => {
    if (!uri) return
    // A late answer for an earlier `uri` must not overwrite the size of the present one.
    let isCurrent = true
    Image.getSize(
      uri,
      (width, height) => isCurrent && setNatural([width, height]),
      () => undefined, // the size known before stays
    )
    return () => {
      isCurrent = false
    }
  }, [uri])

  return fitSize(natural, limits)
}

/**
 * The smaller scale satisfies both limits: 400 by 200 within 100 by 100 gives 0.25 and 0.5, so 100
 * by 50. A missing or zero limit drops out.
 */
function fitSize([width, height]: Size, [maxWidth, maxHeight]: Limits): Size {
  if (!width || !height) return [0, 0]
  const scales = [maxWidth && maxWidth / width, maxHeight && maxHeight / height].filter((scale) => !!scale)
  const scale = scales.length ? Math.min(...(scales as number[])) : 1
  return [width * scale, height * scale]
}
