export { JoinKvobaForm } from './JoinKvobaForm'
