/** Properties for content that is out of sight: it is neither read out nor reached by keys. A browser needs `inert` for the keys. */
export const hiddenUnless = (isShown: boolean) => ({ 'aria-hidden': !isShown, inert: !isShown })
