import { Button } from '@/components/Button'
import { FormTextInput } from '@/components/TextInput'
import { TopBar } from '@/components/TopBar'
import { iconRegistry } from '@/theme/generated/pictures'
import { ActivityForm } from './ActivityForm'
import { ActivityPanel } from './ActivityPanel'
import type { DateEntry } from './useDateEntry'

type Props = DateEntry & {
  title: string
  pointsGainedText: string
  inputTitle: string
  addedThankYouNotice: string
  onClose: () => void
}

/** The whole of a modal that rewards a date. */
export const LoyaltyAddDate = ({
  title,
  pointsGainedText,
  inputTitle,
  addedThankYouNotice,
  onClose,
  ...entry
}: Props) => (
  <>
    <TopBar title={title} onPressLeftIcon={onClose} withGrabber withSeparator />
    {entry.added ? (
      <ActivityPanel
        icon={iconRegistry.birthday}
        header={addedThankYouNotice}
        headerType="subtitle"
        text={pointsGainedText}
      >
        <Button tx="addBirthday.doneConfirmation" onPress={onClose} />
      </ActivityPanel>
    ) : (
      <ActivityForm
        prompt={pointsGainedText}
        hasFailed={entry.hasFailed}
        button={{
          tx: 'addBirthday.saveBirthday',
          disabled: !entry.validDate,
          loading: entry.isSaving,
          onPress: entry.onSave,
        }}
      >
        <FormTextInput
          formFieldName="date"
          title={inputTitle}
          keyboardType="number-pad"
          autoFocus
          value={entry.date}
          errorsMessage={entry.errorMsg}
          disabledValidateOnTouch
          onChangeText={entry.handleDateInput}
          onSubmitEditing={entry.onSave}
        />
      </ActivityForm>
    )}
  </>
)
