import type { Controls } from './types'

export const controls: Controls = {
  imageButtonRole: 'imagebutton',
  pressBySpace: () => ({}), // the system's own keys do
}
