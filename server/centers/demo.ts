/** The centers that other seeds and tests refer to. */
export const places = {
  /** Near the demo member's home: a partner with lane machines, and the home of two clubs. */
  home: 1,
  /** Near it, too, with lane machines. The demo member is one of its managers. */
  managed: 2,
  /** Its application for partnership is on hold. */
  onHold: 5,
  /** Little is known of it but its name and address. */
  bare: 27,
} as const;
