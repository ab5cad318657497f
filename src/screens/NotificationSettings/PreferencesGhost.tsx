import { NotificationType, type Subject } from './NotificationType'

/** What can be switched stands there at once. Only whether it is on has to be asked. */
export const PreferencesGhost = ({ subjects }: { subjects: readonly Subject[] }) =>
  subjects.map((subject) => <NotificationType key={subject} subject={subject} />)
