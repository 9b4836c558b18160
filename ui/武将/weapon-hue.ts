/** Hue of windows about divine weapons. */
export const weaponHue = 42;
