/** How the picture of a prize appears. */
export const popIn = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.5 }] },
    "70%": { opacity: 1, transform: [{ scale: 1.06 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: "700ms",
  animationTimingFunction: "ease-out",
} as const;
