import { Component, type ErrorInfo, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { Screen } from '@/components/Screen'
import { Text } from '@/components/Text'
import { colors, spacing } from '@/theme'
import { reportError } from '@/utils/errors'

type Props = { catchErrors: string; children: ReactNode }
type State = { error: unknown; errorInfo: ErrorInfo | null }

/** Catches what goes wrong while drawing, and offers to draw everything anew. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { error: null, errorInfo: null }

  override componentDidCatch(error: unknown, errorInfo: ErrorInfo) {
    this.setState({ error, errorInfo })
    reportError(error)
  }

  isEnabled() {
    const { catchErrors } = this.props
    return catchErrors === 'always' || catchErrors === (__DEV__ ? 'dev' : 'prod')
  }

  resetError = () => this.setState({ error: null, errorInfo: null })

  override render() {
    const { error, errorInfo } = this.state
    if (!this.isEnabled() || !error) return this.props.children
    return <ErrorDetails error={error} errorInfo={errorInfo} onReset={this.resetError} />
  }
}

type DetailsProps = State & { onReset: () => void }

export function ErrorDetails({ error, errorInfo, onReset }: DetailsProps) {
  return (
    <Screen
      preset="fixed"
      safeAreaEdges={['top', 'bottom']}
      contentContainerStyle={$errorDetails.contentContainer}
    >
      <View style={$errorDetails.topSection}>
        <Text type="h2" style={$errorDetails.heading} tx="errorScreen.title" />
      </View>
      <ScrollView
        style={$errorDetails.errorSection}
        contentContainerStyle={$errorDetails.errorSectionContentContainer}
      >
        <Text style={$errorDetails.errorContent} text={String(error).trim()} />
        <Text selectable style={$errorDetails.errorBacktrace} text={errorInfo?.componentStack?.trim()} />
      </ScrollView>
      <Button
        type={ButtonType.secondary}
        style={$errorDetails.resetButton}
        onPress={onReset}
        tx="errorScreen.reset"
      />
    </Screen>
  )
}

const $errorDetails = StyleSheet.create({
  contentContainer: {
    alignItems: 'center',
    flex: 1,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.extraLarge,
  },
  topSection: { alignItems: 'center', flex: 1 },
  heading: { color: colors.textError, marginBottom: spacing.medium },
  errorSection: {
    backgroundColor: colors.systemBackgroundError,
    borderRadius: 6,
    flex: 2,
    marginVertical: spacing.medium,
  },
  errorSectionContentContainer: { padding: spacing.medium },
  errorContent: { color: colors.textError },
  errorBacktrace: { color: colors.textSecondary, marginTop: spacing.medium },
  resetButton: { backgroundColor: colors.textError, paddingHorizontal: spacing.huge },
})
