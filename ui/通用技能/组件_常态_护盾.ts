import { loopedEffect } from './looped-effect';

/** A shield around a fighter. */
export default loopedEffect(1.6, {
  art: 'ward',
  x: 0,
  y: -60,
  alpha: 0.85,
  moments: [
    { at: 0, scale: 0.98, alpha: 0.85 },
    { at: 0.5, scale: 1.02, alpha: 0.55 },
    { at: 1, scale: 0.98, alpha: 0.85 },
  ],
});
