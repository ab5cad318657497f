export { Grid, type GridProps } from './Grid'
export { chunkGrid } from './gridRows'
