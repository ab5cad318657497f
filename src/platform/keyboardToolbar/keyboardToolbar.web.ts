export const enablePreviousNext = () => undefined
