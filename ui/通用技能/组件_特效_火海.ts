import { effect } from '../普攻/effect';

/** Where flames break out, one after the other, from the back to the front of a side. */
const places = [
  [70, -185],
  [-72, -130],
  [10, -90],
  [96, -40],
  [-88, -14],
  [18, 30],
  [-64, 92],
  [88, 110],
  [-8, 140],
  [62, 190],
];

/** Fire all over one side of the field. */
export default effect(
  ...places.map(([x, y], index) => {
    const size = 0.95 + (index % 3) * 0.15;
    return { art: 'flame', x, y, at: index * 0.045, time: 0.6, scale: [0.2, size], ease: 'backOut' } as const;
  }),
);
