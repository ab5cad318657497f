import { useState } from 'react'
import { checkValidInstagramHandle } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { followOnInstagram } from '@/store/loyalty'
import { useAppDispatch } from '@/store/store'
import { SocialValidationState } from '@/types'
import { reportError } from '@/utils/errors'

const { PREVALIDATION, INVALIDHANDLE, HANDLENOTFOLLOWED, VALIDATED } = SocialValidationState

type Validation = { state: SocialValidationState; message?: string }

/** Has the service find out whether a handle follows the shop. */
export function useFollowValidation(userId: string) {
  const dispatch = useAppDispatch()
  const [handle, setHandle] = useState('')
  const [validation, setValidation] = useState<Validation>({ state: PREVALIDATION })
  return {
    ...validation,
    handle,
    changeHandle(text: string) {
      setHandle(text)
      setValidation({ state: PREVALIDATION })
    },
    async validate() {
      const verdict = checkValidInstagramHandle(handle)
      if (verdict !== true) return setValidation({ state: INVALIDHANDLE, message: verdict })
      try {
        await followOnInstagram(dispatch, userId, handle)
        setValidation({ state: VALIDATED })
      } catch (error) {
        reportError(error)
        setValidation({ state: HANDLENOTFOLLOWED, message: translate('followInstagram.notFollowingMsg') })
      }
    },
  }
}
