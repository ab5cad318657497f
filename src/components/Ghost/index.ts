export { Ghost, GhostChild, type GhostChildProps, type GhostProps } from './Ghost'
