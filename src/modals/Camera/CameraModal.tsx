import { useRef, useState } from 'react'
import { Image, StatusBar, StyleSheet, View } from 'react-native'
import { ImageCTA, OverlayGradient, Text, TopBar, useSafeAreaPadding } from '@/components'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { type CameraHandle, CameraPreview } from '@/platform/camera'
import { colors, iconRegistry, imageAssets, spacing } from '@/theme'
import { type CameraCapture, GradientDirection, KvoError } from '@/types'
import { reportError } from '@/utils/errors'
import { useAppActivateEvent, useAppBackgroundEvent } from '@/utils/hooks'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.Camera]: ModalProps<CameraCapture>
  }
}

/** Takes one photo for the search. */
function Camera({ resolve, reject }: ModalProps<CameraCapture>) {
  const camera = useRef<CameraHandle>(null)
  const [isActive, setActive] = useState(true)
  const [isMissing, setMissing] = useState(false)
  const [isTaking, setTaking] = useState(false)
  const $top = useSafeAreaPadding(['top'])
  useAppBackgroundEvent(() => setActive(false))
  useAppActivateEvent(() => setActive(true))

  const takePhoto = async () => {
    if (isTaking) return
    if (!camera.current) return reportError(new KvoError('Camera ref is null'))
    setTaking(true)
    try {
      const { base64, uri } = await camera.current.takePhoto()
      resolve({ base64Image: base64, imageResource: { uri } })
    } catch (error) {
      reportError(error)
      reject()
    }
  }
  return (
    <View style={[$camera.screen, $top]}>
      <StatusBar barStyle="light-content" />
      {!isMissing && (
        <CameraPreview ref={camera} isActive={isActive} onUnavailable={() => setMissing(true)} />
      )}
      <OverlayGradient start={GradientDirection.TOP} />
      <OverlayGradient start={GradientDirection.BOTTOM} style={$camera.lowerVeil} />
      <TopBar
        leftIcon={iconRegistry.closeWhite}
        leftIconAccessibilityLabel={translate('a11y.ui.close')}
        onPressLeftIcon={reject}
      />
      <View style={$camera.content}>
        <View style={$camera.aim}>
          <Text center tx="searchWithPhoto.cameraOverlayText" style={$camera.text} />
          {isMissing && <Text center tx="searchWithPhoto.noCamera" style={$camera.text} />}
          <Image source={imageAssets.cameraFocus} resizeMode="contain" style={$camera.focus} />
        </View>
        <ImageCTA
          accessibilityLabel={translate('searchWithPhoto.cameraCTA')}
          source={imageAssets.cameraButton}
          resizeMode="contain"
          style={$camera.shutter}
          onPress={takePhoto}
        />
      </View>
    </View>
  )
}

const $camera = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.shadowPrimary },
  lowerVeil: { top: '65%', height: '35%' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingBottom: spacing.large },
  aim: { flexShrink: 1, alignItems: 'center', gap: spacing.medium },
  text: { color: colors.textNotification },
  focus: { flexShrink: 1, height: 388 },
  shutter: { height: 86 },
})

export const CameraModal = makeModal(Camera)
