/** Sales that only members see. */
export const isMembersCollection = (categoryId?: string) => Boolean(categoryId?.includes('private-curated'))
