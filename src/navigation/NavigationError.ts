import { KvoError } from '@/types'

export class NavigationError extends KvoError {
  override name = 'NavigationError'
  constructor(operation: string, nameOrPath: string | undefined, message: string) {
    super(operation, { message, extras: { nameOrPath: nameOrPath?.split('?')[0] } })
  }
}
