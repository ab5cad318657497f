import { Config } from '@/config'
import { englishStrings } from './en'

type PluralForm = 'zero' | 'one' | 'other'
type Entry<Name extends string> = Name extends `${infer Plural}_${PluralForm}` ? Plural : Name
type KeysOf<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string ? Entry<Name> : `${Name}.${KeysOf<Group[Name]>}`
}[keyof Group & string]

/** The key of a text, such as `common.signIn`. */
export type TxKey = KeysOf<typeof englishStrings>
/** Values for the placeholders of a text; `count` also chooses between one and many. */
export type TxOptions = { count?: number; [name: string]: string | number | null | undefined }

type Group = { [name: string]: string | Group }

const flatten = (group: Group, path = ''): [key: string, text: string][] =>
  Object.entries(group).flatMap(([name, value]) =>
    typeof value === 'string' ? [[path + name, value]] : flatten(value, `${path}${name}.`),
  )

const shopDomain = Config.kvoDomain.replace(/^https?:\/\//, '')
const texts = new Map(flatten(englishStrings))

function findText(key: string, count?: number) {
  const plural = texts.get(`${key}_${count === 1 ? 'one' : 'other'}`)
  return texts.get(key) ?? (count === 0 ? texts.get(`${key}_zero`) : undefined) ?? plural ?? ''
}

/** The text under a key. A value that is left out leaves its place empty. */
export function translate(key: TxKey, options: TxOptions = {}): string {
  const values: TxOptions = { shopDomain, ...options }
  return findText(key, options.count).replace(/\{\{(\w+)\}\}/g, (_, name) => String(values[name] ?? ''))
}
