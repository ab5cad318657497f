export { Grid, type GridProps } from './Grid'
export { chunkGrid, type GridRow } from './gridRows'
