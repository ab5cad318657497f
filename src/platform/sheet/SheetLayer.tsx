import { useLayoutEffect } from 'react'
import { Modal, Pressable, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { colors } from '@/theme/colors'
import { useModalKey } from '../appSize'
import { controls } from '../controls'
import { openLayers } from '../hardwareBack'
import type { SheetLayerProps } from './types'

/** A dimmed layer over the whole app, which holds the focus while it is shown. */
export function SheetLayer({
  visible,
  onRequestClose,
  backdropLabel,
  backdropRole,
  children,
}: SheetLayerProps) {
  return (
    <Modal
      key={useModalKey()}
      {...controls.namedByContent}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={() => onRequestClose?.()}
    >
      {/* Gestures do not reach into a layer of its own from the root of the app. */}
      <GestureHandlerRootView style={$sheetLayer.fill}>
        <Presence />
        {children}
        {/* After the sheet, which is to get the focus first. */}
        <Pressable
          style={$sheetLayer.backdrop}
          accessibilityLabel={backdropLabel}
          accessibilityRole={backdropRole}
          onPress={() => onRequestClose?.()}
        />
      </GestureHandlerRootView>
    </Modal>
  )
}

/** Closed by its owner, a layer takes some time to go. Until then it counts as open. */
function Presence() {
  useLayoutEffect(() => {
    const layer = () => undefined
    openLayers.add(layer)
    return () => {
      openLayers.delete(layer)
    }
  }, [])
  return null
}

const $sheetLayer = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.shadowHalfOpacity,
    zIndex: -1,
    cursor: 'auto',
  },
})
