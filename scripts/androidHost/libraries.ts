import { execFileSync } from 'node:child_process'
import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** What a release with React Native's new architecture leaves out */
const kNotBuilt = /\/(debug|test|androidTest|oldarch|paper)\//

function autolinking(command: string) {
  const options = [command, '--platform', 'android', '--json']
  return JSON.parse(execFileSync('expo-modules-autolinking', options, { encoding: 'utf8' }))
}

/** The sources of the linked libraries: a phone has the modules, methods and views that they name, and no others. */
const sources = [
  ...Object.values<any>(autolinking('react-native-config').dependencies).map(
    ({ platforms }) => platforms.android,
  ),
  ...autolinking('resolve').modules.flatMap(({ projects }: any) => projects),
].flatMap(({ sourceDir }) =>
  globSync('**/*.{java,kt}', { cwd: sourceDir })
    .map((file) => join(sourceDir, file))
    .filter((file) => !kNotBuilt.test(file))
    .map((file) => readFileSync(file, 'utf8').replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*$/gm, '')),
)

const sourcesOf = (name: string) => sources.filter((source) => source.includes(`"${name}"`))

/** The types of the values that a method takes. It answers by a promise or at once. */
export type NativeMethod = { takes: string[]; isAsync: boolean }

/** `void open(final String url, Promise promise) {` or `fun open(url: String?, promise: Promise) {` */
const kMethod =
  /[\w>\]] (\w+)\(([^()]*(?:\([^()]*\)[^()]*)*)\)\s*(?::\s*[\w.?<>]+\s*)?(?:throws \w+\s*)?[={]/g
const kParameter = /:\s*([\w.]+\??)|([\w.]+)(?:<.*>)?\s+\w+\s*$/

/** The methods of a native module; nothing when no library has it. */
export function findMethods(module: string): Record<string, NativeMethod> | undefined {
  const files = sourcesOf(module)
  if (!files.length) return undefined
  const methods = files.flatMap((file) => [...file.matchAll(kMethod)])
  return Object.fromEntries(
    methods.map(([, name, list]) => {
      const parameters = list!.split(/,(?![^<]*>)/).map((parameter) => parameter.match(kParameter))
      const types = parameters.flatMap((match) => match?.[1] ?? match?.[2] ?? [])
      return [name, { takes: types.filter((type) => type !== 'Promise'), isAsync: types.includes('Promise') }]
    }),
  )
}

/** The same for a module of Expo's kind: `AsyncFunction("open")` or `suspend fun open(`. They answer nothing. */
export function findExpoMethods(module: string) {
  const files = sourcesOf(module).filter((source) => source.includes('Module()'))
  if (!files.length) return undefined
  const methods = files.flatMap((file) => [
    ...file.matchAll(/\b(Async)?Function(?:<[^(]*>)?\("(\w+)"/g),
    ...file.matchAll(/(suspend )?fun (\w+)\(/g),
  ])
  return Object.fromEntries(
    methods.map(([, isAsync, name]) => [name, isAsync ? async () => null : () => null]),
  )
}

/** Whether these views can be drawn. React Native's own, whose halves are one package, are taken for granted. */
export function isViewKnown(name: string) {
  const [, expoModule] = name.match(/^ViewManagerAdapter_([a-zA-Z]+)/) ?? []
  return (
    /^(RCT|Android|RootView|ModalHostView)/.test(name) ||
    sourcesOf(expoModule ?? name).some((source) => /View(Group)?Manager|\bView\(/.test(source))
  )
}
