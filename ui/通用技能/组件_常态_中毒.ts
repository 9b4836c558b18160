import { loopedEffect } from './looped-effect';

/** Poison fumes rise from a fighter. */
export default loopedEffect(
  1.8,
  {
    art: 'poison',
    x: -24,
    y: -66,
    moments: [
      { at: 0, scale: 0.12, y: 0, alpha: 0 },
      { at: 0.2, scale: 0.26, y: -8, alpha: 0.95 },
      { at: 0.7, scale: 0.36, y: -34, alpha: 0.9 },
      { at: 1, scale: 0.42, y: -50, alpha: 0 },
    ],
  },
  {
    art: 'poison',
    x: 26,
    y: -30,
    moments: [
      { at: 0, scale: 0.36, y: -24, alpha: 0.8 },
      { at: 0.35, scale: 0.42, y: -42, alpha: 0 },
      { at: 0.5, scale: 0.12, y: 0, alpha: 0 },
      { at: 0.7, scale: 0.26, y: -8, alpha: 0.95 },
      { at: 1, scale: 0.36, y: -24, alpha: 0.8 },
    ],
  },
);
