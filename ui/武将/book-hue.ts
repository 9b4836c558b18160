/** Hue of windows about books of war. */
export const bookHue = 150;
