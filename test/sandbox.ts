import { sandboxControl } from './control'
import { sandboxPort } from './ports'

/** This worker's sandbox, fresh for each test file that imports it. */
export const sandbox = sandboxControl(`http://localhost:${sandboxPort()}`)

beforeAll(() => sandbox.reset())
