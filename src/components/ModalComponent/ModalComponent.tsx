import { memo, type ReactNode, useState } from 'react'
import type { AccessibilityRole, StyleProp, ViewStyle } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context'
import { type TxKey, translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { useCloseOnBack } from '@/platform/hardwareBack'
import { IsClearOfKeyboard, useKeyboardHeight } from '@/platform/keyboard'
import { SheetLayer } from '@/platform/sheet'
import { iconRegistry } from '@/theme/generated/pictures'
import { findPicture, type IconKey } from '@/theme/registries'
import { TopBar } from '../TopBar'
import { Grabber } from '../TopBar/TopBar'
import { $modalHalfScreen } from './styles'
import { useDragToClose } from './useDragToClose'
import { useSlide } from './useSlide'

export type ModalComponentProps = {
  visible?: boolean
  /** Of the content, in points; half the window without it, and never higher than fits. It grows with larger text. */
  height?: number
  /** The height was measured: larger text is in it already. */
  isMeasured?: boolean
  canDragToDismiss?: boolean
  /** The shopper wants to close the sheet; its owner decides. */
  onRequestClose?: () => void
  /** Told 500 ms after the sheet has opened (true) or closed (false). */
  onModalAnimationFinished?: (opened: boolean) => void
  style?: StyleProp<ViewStyle>
  withRoundCorners?: boolean
  backgroundAccessibilityLabel?: string
  backgroundAccessibilityTraits?: AccessibilityRole
  topBarLeftIcon?: IconKey
  topBarTitleTx?: TxKey
  topBarWithSeparator?: boolean
  children?: ReactNode
}

/** A sheet that rises from the bottom over its screen, which shows and hides it by `visible`. */
export function ModalComponent(props: ModalComponentProps) {
  const insets = useSafeAreaInsets()
  // Most sheets of a screen are never opened: they cost nothing until then.
  const [wasOpened, setWasOpened] = useState(false)
  if (props.visible && !wasOpened) setWasOpened(true)
  return wasOpened && <ModalComponentBase {...props} insets={insets} />
}

const kNoInsets = { top: 0, right: 0, bottom: 0, left: 0 }

export function ModalComponentBase({
  visible = false,
  height,
  isMeasured,
  canDragToDismiss = false,
  onRequestClose,
  onModalAnimationFinished,
  style,
  withRoundCorners,
  backgroundAccessibilityLabel = translate('a11y.ui.closeSheet'),
  backgroundAccessibilityTraits = 'button',
  topBarLeftIcon,
  topBarTitleTx,
  topBarWithSeparator,
  insets = kNoInsets,
  children,
}: ModalComponentProps & { insets?: EdgeInsets }) {
  const window = useAppSize()
  const keyboardHeight = useKeyboardHeight()
  const growth = isMeasured || !height ? 1 : Math.max(1, window.fontScale)
  // The sheet's ground reaches under the navigation bar, its content does not.
  const paddingBottom = keyboardHeight > 0 ? 0 : insets.bottom
  const contentHeight = Math.min(
    (height ?? window.height / 2) * growth + paddingBottom,
    window.height - insets.top - keyboardHeight,
  )
  const { shown, offset } = useSlide(visible, contentHeight, onModalAnimationFinished)
  useCloseOnBack(visible, onRequestClose)
  const drag = useDragToClose(canDragToDismiss, onRequestClose)
  const $slide = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }))

  const hasTopBar = Boolean(topBarLeftIcon ?? topBarTitleTx ?? topBarWithSeparator)
  return (
    <SheetLayer
      visible={shown}
      onRequestClose={onRequestClose}
      backdropLabel={backgroundAccessibilityLabel}
      backdropRole={backgroundAccessibilityTraits}
    >
      <GestureDetector gesture={drag}>
        <Animated.View
          style={[
            $modalHalfScreen.content,
            withRoundCorners && $modalHalfScreen.roundCorners,
            style,
            { height: contentHeight, paddingBottom, marginBottom: keyboardHeight },
            $slide,
            !visible && $modalHalfScreen.leaving,
          ]}
        >
          {hasTopBar ? (
            <TopBar
              leftIcon={findPicture(iconRegistry, topBarLeftIcon)}
              onPressLeftIcon={() => onRequestClose?.()}
              titleTx={topBarTitleTx}
              withSeparator={topBarWithSeparator}
              withGrabber={canDragToDismiss}
            />
          ) : (
            canDragToDismiss && <Grabber />
          )}

          <IsClearOfKeyboard value>
            <SheetContent isOpen={visible}>{children}</SheetContent>
          </IsClearOfKeyboard>
        </Animated.View>
      </GestureDetector>
    </SheetLayer>
  )
}

/** On its way down a sheet shows what it showed last: its owner may have cleared that already. */
const SheetContent = memo(
  ({ children }: { isOpen: boolean; children?: ReactNode }) => children,
  (_, { isOpen }) => !isOpen,
)
