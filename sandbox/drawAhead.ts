// Draws what takes too long to be drawn while a shopper waits. The pictures are kept for all later starts.
import { prepareEditorsPictures } from './images/prepare.ts'
import { startSandbox } from './server.ts'

const { sandbox, close } = await startSandbox({ port: 0 })
await prepareEditorsPictures(sandbox)
await close()
