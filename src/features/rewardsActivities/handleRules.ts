import { translate } from '@/i18n'

type Rules = {
  texts: 'followInstagram' | 'followTwitter'
  shortest: number
  longest: number
  characters: RegExp
}

const checkHandle =
  ({ texts, shortest, longest, characters }: Rules) =>
  (text: string): true | string => {
    if (!text.startsWith('@')) return translate(`${texts}.invalidHandleMsg`)
    const name = text.slice(1)
    if (name.length < shortest || name.length > longest) return translate(`${texts}.invalidHandleLength`)
    return characters.test(name) || translate(`${texts}.invalidHandleCharacter`)
  }

/** True for a handle that the network allows, else the message to show. */
export const checkValidInstagramHandle = checkHandle({
  texts: 'followInstagram',
  shortest: 1,
  longest: 30,
  characters: /^[\w.]+$/,
})

export const checkValidTwitterHandle = checkHandle({
  texts: 'followTwitter',
  shortest: 4,
  longest: 15,
  characters: /^\w+$/,
})
