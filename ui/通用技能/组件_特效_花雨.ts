/*
 * Staggers three copies of one falling, turning picture. The last starts at 0.26 and lasts 0.85,
 * so the effect ends at 1.11.
 */
import { effect } from '../普攻/effect';

/** Petals drift down. */
export default effect(
  ...[
    [-24, -150, 0],
    [22, -130, 0.12],
    [0, -110, 0.26],
  ].map(([x, y, at]) => {
    const time = 0.85;
    return {
      art: 'petals',
      x,
      y,
      at,
      time,
      scale: [0.45, 0.7],
      turn: [-20, 40],
      offset: [18, 90],
      ease: 'linear',
    } as const;
  }),
);
