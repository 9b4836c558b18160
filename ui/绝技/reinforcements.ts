/*
 * Combines two timed layers into one effect. The riders start at once and arrive at 0.34; the flag
 * starts at 0.24 and lands at 0.38, just after them. Only the flag's drawing depends on the side.
 */
import type { Design } from '#design';
import { effect } from '../普攻/effect';

/** Reinforcements arrive: dust and spears run in, a flag is planted. */
export function reinforcements(side: 'ours' | 'theirs'): Design {
  return effect(
    {
      art: `strike/entry-flag-${side}`,
      x: -44,
      y: -260,
      at: 0.24,
      time: 0.14,
      scale: [0.8, 0.8],
      offset: [0, 256],
      ease: 'quadIn',
      next: { time: 0.9 },
    },
    {
      art: 'strike/entry-riders',
      x: -250,
      y: 10,
      time: 0.34,
      scale: [0.7, 0.86],
      offset: [200, 0],
      ease: 'quadOut',
      next: { time: 0.5, offset: [70, 0] },
    },
  );
}
