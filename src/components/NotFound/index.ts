export { $notFound, NotFoundComponent } from './NotFoundComponent'
