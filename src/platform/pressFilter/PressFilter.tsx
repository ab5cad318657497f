import { View } from 'react-native'
import type { PressFilterComponent } from './types'

/** A control is pressed only when it gets hold of the touch, which this view can take before. */
export const PressFilter: PressFilterComponent = ({ mayPress, children }) => (
  <View
    style={{ flex: 1 }}
    onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY, timestamp } }) =>
      !mayPress({ x: pageX, y: pageY, time: timestamp })
    }
  >
    {children}
  </View>
)
