export { createEditablePreferences } from './editablePreferences'
export * from './quizPaths'
export * from './selections'
export type * from './types'
