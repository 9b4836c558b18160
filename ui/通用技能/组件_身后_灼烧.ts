import { loopedEffect } from './looped-effect';

const flicker = [
  { at: 0, scale: 0.42 },
  { at: 0.3, scale: 0.54 },
  { at: 0.5, scale: 0.45 },
  { at: 0.8, scale: 0.56 },
  { at: 1, scale: 0.42 },
];

/** Flames at a fighter's feet, behind the fighter's title. */
export default loopedEffect(
  0.7,
  { art: 'flame', x: -34, y: 2, moments: flicker },
  { art: 'flame', x: 34, y: 0, moments: flicker.map(({ at, scale }) => ({ at, scale: 0.96 - scale })) },
);
