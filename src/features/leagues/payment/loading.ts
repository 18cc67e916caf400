/** How long the loading animation is shown. */
export const LOADING_MS = 1600;
