declare const agreed: unique symbol

/**
 * What may be told of the shopper, who agrees to be known. Outside services take it in no other form, and only
 * `analytics/gate.ts` gives it out: nothing can be told without asking.
 */
export type Agreed<T> = T & { readonly [agreed]: true }
