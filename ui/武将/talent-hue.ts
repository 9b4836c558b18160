/** Hue of windows about talents. */
export const talentHue = 262;
