import { NavigationContext } from '@react-navigation/native'
import { createContext, use, useEffect, useRef } from 'react'
import { announce } from '@/platform/announcer'

/** False on those pages of a screen that lie behind the one shown. */
export const IsPageShown = createContext(true)

/** What has just gone: where a page is arranged anew, its texts go and come at once, and are no news. */
const leaving = new Set<string>()

/** Reads a text out once when it comes or changes; on a covered page once the shopper is back. It draws nothing. */
export function Announcement({ text = '' }: { text?: string }) {
  const isShown = use(IsPageShown)
  const navigation = use(NavigationContext)
  const said = useRef('')
  useEffect(() => {
    const say = () => {
      if (text === said.current) return
      said.current = text
      if (text.trim() && !leaving.has(text)) announce(text)
    }
    if (!isShown) return
    if (!navigation || navigation.isFocused()) say()
    else return navigation.addListener('focus', say)
  }, [text, isShown, navigation])
  useEffect(
    () => () => {
      const last = said.current
      leaving.add(last)
      setTimeout(() => leaving.delete(last))
    },
    [],
  )
  return null
}
