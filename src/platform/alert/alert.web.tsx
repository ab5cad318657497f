/*
 * Draws alerts within the page and lets them be requested from outside React as well. Each request
 * joins a queue held by the module; AlertHost subscribes to it and shows the first entry alone. An
 * answer takes that entry out before its callback runs, which brings up the next. Requests made
 * while no host is mounted wait in the queue.
 */
import { type ComponentRef, useEffect, useId, useRef, useSyncExternalStore } from 'react'
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native'
import { colors, typography } from '@/theme'
import { useCloseOnBack } from '../hardwareBack'
import { scaleText } from '../textSize'
import type { AlertButton, AlertOptions, ShowAlert } from './types'

type QueuedAlert = {
  id: number
  title: string
  message?: string
  buttons: AlertButton[]
  options: AlertOptions
}

let lastId = 0
/**
 * Replaced by a new array at each change, never altered in place: useSyncExternalStore compares
 * snapshots by identity and would miss a push.
 */
let queue: QueuedAlert[] = []
const listeners = new Set<() => void>()

function setQueue(next: QueuedAlert[]) {
  queue = next
  for (const listener of listeners) listener()
}

/**
 * Defined outside the component to keep its identity, as React would otherwise subscribe anew at
 * each render.
 */
const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/**
 * Missing or empty buttons become a single OK without a callback, so there is something to press.
 * Of two calls in a row, the second waits until the first is answered.
 */
export const showAlert: ShowAlert = (title, message, given, options = {}) => {
  lastId += 1
  const buttons = given?.length ? given : [{ text: 'OK' }]
  setQueue([...queue, { id: lastId, title, message, buttons, options }])
}

/** Draws the alerts, one after the other. It stands once in the app, beside the navigator. */
export function AlertHost() {
  const [alert] = useSyncExternalStore(subscribe, () => queue)
  return alert ? <AlertLayer alert={alert} /> : null
}

function AlertLayer({ alert }: { alert: QueuedAlert }) {
  // The alert goes first: what a button starts may show the next one.
  const finish = (answer?: () => void) => {
    setQueue(queue.filter((queued) => queued !== alert))
    answer?.()
  }
  const cancel = alert.buttons.find((button) => button.style === 'cancel')
  // Closing without a press counts as the cancel button where there is one, and onDismiss is then
  // not called. Without it, only a cancelable alert closes; otherwise this does nothing and a
  // button has to be pressed. The backdrop looks at cancelable alone.
  const onRequestClose = () => {
    if (cancel) finish(cancel.onPress)
    else if (alert.options.cancelable) finish(alert.options.onDismiss)
  }
  useCloseOnBack(true, onRequestClose)
  return (
    <Modal aria-label={alert.title} transparent visible animationType="fade" onRequestClose={onRequestClose}>
      {/* No Pressable: the modal would give it the focus, whatever its tabIndex. */}
      <View
        style={$alert.backdrop}
        aria-hidden
        onClick={() => alert.options.cancelable && finish(alert.options.onDismiss)}
      />
      <AlertDialog key={alert.id} alert={alert} onAnswer={(button) => finish(button.onPress)} />
    </Modal>
  )
}

function AlertDialog({ alert, onAnswer }: { alert: QueuedAlert; onAnswer: (button: AlertButton) => void }) {
  const id = useId()
  const safeButton = useRef<ComponentRef<typeof View>>(null)
  // Runs once per mounted dialog. The alert's id is the dialog's key, so the next alert mounts a
  // new one and gets its focus too.
  useEffect(() => safeButton.current?.focus(), [])

  // Enter must never delete anything by accident.
  const focused =
    alert.buttons.find((button) => button.style === 'cancel') ??
    alert.buttons.find((button) => button.style !== 'destructive')
  // With Delete (destructive) and Keep (cancel), Keep gets the ref and the focus. If all buttons
  // are destructive, none gets the ref and the effect focuses nothing.
  return (
    <View style={$alert.place}>
      <View
        style={$alert.dialog}
        role="alertdialog"
        aria-labelledby={`${id}title`}
        aria-describedby={alert.message ? `${id}message` : undefined}
      >
        <Text id={`${id}title`} style={scaleText($alert.title)}>
          {alert.title}
        </Text>
        {alert.message ? (
          <Text id={`${id}message`} style={scaleText($alert.message)}>
            {alert.message}
          </Text>
        ) : null}
        <View style={$alert.buttons}>
          {alert.buttons.map((button) => (
            <Pressable
              key={button.text}
              ref={button === focused ? safeButton : undefined}
              role="button"
              style={({ pressed }) => [$alert.button, pressed && $alert.pressed]}
              onPress={() => onAnswer(button)}
            >
              <Text
                style={scaleText([$alert.buttonText, button.style === 'destructive' && $alert.destructive])}
              >
                {button.text}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  )
}

/**
 * The button row reaches 12 into the dialog's side padding of 24, and a button's own padding of 12
 * makes up for it, so the last label ends in line with the text above. With box-none, presses
 * beside the dialog fall through to the backdrop behind it.
 */
const $alert = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.shadowHalfOpacity },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, pointerEvents: 'box-none' },
  dialog: {
    width: '100%',
    maxWidth: 342,
    paddingTop: 24,
    paddingHorizontal: 24,
    paddingBottom: 12,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  title: { ...typography.subtitle, color: colors.textPrimary },
  message: { ...typography.body, color: colors.textSecondary, marginTop: 8 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 8,
    marginTop: 16,
    marginRight: -12,
  },
  button: {
    minHeight: 44,
    minWidth: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  buttonText: { ...typography.bodyMedium, color: colors.textPrimary },
  destructive: { color: colors.textError },
})
