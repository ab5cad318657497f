import { useState } from 'react'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'
import { stripDashes } from '@/utils/text'

type Rules = {
  /** 4 for "MM/DD", 8 for "MM/DD/YYYY" */
  digits: number
  /** The message for a complete date that is refused */
  check: (date: string) => string | undefined
  save: (date: string) => Promise<void>
}

export type DateEntry = ReturnType<typeof useDateEntry>

/** A date that is typed as digits; the slashes come by themselves. */
export function useDateEntry({ digits, check, save }: Rules) {
  const [date, setDate] = useState('')
  const [saving, run] = useAPIResultState<true>()
  const isComplete = stripDashes(date).length === digits
  const errorMsg = isComplete ? check(date) : undefined
  const validDate = isComplete && !errorMsg
  return {
    date,
    errorMsg,
    validDate,
    isSaving: saving.loading,
    hasFailed: saving.error !== undefined,
    added: saving.value === true,
    handleDateInput(text: string) {
      const typed = stripDashes(text)
      if (!/^\d*$/.test(typed) || typed.length > digits) return
      setDate([typed.slice(0, 2), typed.slice(2, 4), typed.slice(4)].filter(Boolean).join('/'))
    },
    onSave() {
      if (validDate && !saving.loading) run(save(date).then(() => true)).catch(reportError)
    },
  }
}
