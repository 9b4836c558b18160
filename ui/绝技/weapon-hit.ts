/*
 * Builds the mark of a normal or critical hit from common defaults and a table entry for the kind
 * of hit. The kind also names the drawing, such as `strike/cut` or `strike/cut-critical`, so a new
 * kind needs an entry in both tables and two drawings.
 */
import type { Design } from '#design';
import { effect, type Layer } from '../普攻/effect';

type Hit = 'cut' | 'thrust' | 'crush' | 'shot' | 'spell';

/** Animation of each weapon's mark on its target. */
const marks: Record<Hit, Omit<Layer, 'art' | 'time'>> = {
  cut: { scale: [0.6, 0.76], turn: [-50, 8], next: { time: 0.2, scale: 0.85, turn: 16 } },
  thrust: { x: -40, scale: [0.5, 0.8], offset: [40, 0], next: { time: 0.2, scale: 0.9 } },
  crush: { y: -24, scale: [0.4, 0.66], offset: [0, 24], next: { time: 0.2, scale: 0.74 } },
  shot: { x: -20, y: -62, scale: [0.5, 0.8], offset: [20, 0], next: { time: 0.2, scale: 0.9 } },
  spell: { y: -62, scale: [0.2, 0.72], turn: [-40, 0], next: { time: 0.2, scale: 0.81 } },
};

/** Animation of the larger mark of a critical hit. */
const criticalMarks: Record<Hit, Omit<Layer, 'art' | 'time'>> = {
  cut: { x: -10, turn: [-25, 0], next: { time: 0.28, scale: 0.67, turn: 8 } },
  thrust: { x: -10, next: { time: 0.28, scale: 0.67 } },
  crush: { y: -50, next: { time: 0.28, scale: 0.67 } },
  shot: { x: -20, next: { time: 0.28, scale: 0.67 } },
  spell: { scale: [0.31, 0.62], turn: [-20, 0], next: { time: 0.28, scale: 0.74 } },
};

/**
 * Goes with each critical hit and starts 0.03 after its mark.
 */
const stones: Layer = {
  art: 'strike/stones',
  y: -14,
  at: 0.03,
  time: 0.2,
  scale: [0.3, 0.7],
  ease: 'cubicOut',
  next: { time: 0.26, offset: [0, 40] },
};

export function weaponHit(hit: Hit): Design {
  return effect({ art: `strike/${hit}`, time: 0.05, ease: 'quadIn', ...marks[hit] });
}

export function criticalHit(hit: Hit): Design {
  // The entry is spread last and wins over the defaults: `cut` keeps y at -62, while `crush` moves
  // it to -50.
  const mark = { y: -62, scale: [0.28, 0.56], ...criticalMarks[hit] } as const;
  return effect({ art: `strike/${hit}-critical`, time: 0.05, ease: 'cubicOut', ...mark }, stones);
}
