import { type Element, part } from '#design';
import { drawn } from './drawn';

/** Position and scale of each crane. The first ones fly behind on both sides. */
const places = [
  [150, 30, 1],
  [108, 6, 0.82],
  [98, 62, 0.88],
  [60, 86, 0.74],
] as const;

const shoulder = [18 / 27, 27 / 29] as const;

/** A crane that flies to the right. Its wings are separate pictures, which code animates. */
function crane(x: number, y: number, size: number): Element {
  return part('', { left: x, top: y, width: 64, height: 56, scale: [size, size] }, [
    drawn('city/crane-wing', { name: 'far_wing', at: [34, 28], pivot: shoulder, color: '#D3DDD6' }),
    drawn('city/crane', { at: [30, 30] }),
    drawn('city/crane-wing', { name: 'near_wing', at: [30, 29], pivot: shoulder }),
  ]);
}

export const flock = part('flock', { left: 180, top: 150, width: 220, height: 130 }, [
  ...places.map(([x, y, size]) => crane(x, y, size)),
]);
