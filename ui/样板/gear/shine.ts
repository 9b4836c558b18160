/** Transition steps of the glow around a piece that has just been equipped. */
export const shine = [
  { at: 0, duration: 0.25, from: { alpha: 0, scale: 0.6 }, to: { alpha: 1, scale: 1 } },
  { at: 0.25, duration: 0.65, to: { alpha: 0, scale: 1.35 } },
] as const;
