import { effect } from '../普攻/effect';

/** A thunderstorm gathers over one side of the field. */
export default effect(
  ...[
    [-70, -330],
    [80, -350],
    [4, -300],
  ].map(([x, y], index) => {
    const way = [index % 2 ? -18 : 18, 0] as const;
    return { art: 'thundercloud', x, y, at: index * 0.07, time: 0.85, scale: [0.5, 1.15], way } as const;
  }),
);
