import { setStringAsync } from 'expo-clipboard'

/** Fails when the system refuses, as a browser may. */
export async function copyText(text: string): Promise<void> {
  if (!(await setStringAsync(text))) throw new Error('The clipboard did not take the text')
}
