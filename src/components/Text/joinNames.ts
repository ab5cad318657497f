const kNames = /\bKVO (Rewards|App)\b|\bPrivacy Policy\b|\bTerms of (Service|Use)\b/g

/** Keeps names that belong together on one line. */
export const joinNames = (text: string) => text.replace(kNames, (name) => name.replaceAll(' ', '\u00A0'))
