import { effect } from '../普攻/effect';

/** Frost runs over one side of the field. */
const places = [
  [60, -190],
  [-80, -110],
  [20, -40],
  [100, 10],
  [-90, 60],
  [10, 100],
  [80, 170],
];

export default effect(
  { art: 'shockwave', time: 0.7, scale: [0.4, 1.7] },
  ...places.map(([x, y], index) => {
    return { art: 'ice', x, y, at: index * 0.05, time: 0.65, scale: [0.2, 0.85], ease: 'backOut' } as const;
  }),
);
