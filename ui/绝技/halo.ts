import type { Design } from '#design';
import { effect } from '../普攻/effect';

/** A ring with a hero's symbol that opens and rotates behind the hero during a skill. */
export function halo(drawing: string): Design {
  return effect({
    art: `strike/halo-${drawing}`,
    y: -66,
    time: 0.2,
    scale: [0.2, 0.74],
    turn: [-70, 0],
    ease: 'backOut',
    next: { time: 1, scale: 0.8, turn: 40 },
  });
}
