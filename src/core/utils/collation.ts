/** Made once: on a phone, every `localeCompare` makes a collator of its own, which takes longest. */

/** Sorts texts in the order of the phone's language. */
export const compareTexts = new Intl.Collator().compare;

/** Sorts names by the Korean alphabet, whatever the phone's language. */
export const compareKorean = new Intl.Collator("ko").compare;
