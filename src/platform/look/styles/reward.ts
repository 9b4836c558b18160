import { gold } from '../colours';
import { across, down } from '../paint/fill';
import { notched, type Points, polygon, round, stroke } from '../paint/layer';
import { teal } from '../tone';
import { scales } from './bars';
import { fixed, framed, ground, type Piece, type Style } from './style';

const clear = 'rgba(12, 22, 27, 0)';
const clearGold = 'rgba(221, 167, 70, 0)';

/** A dark band that fades to both sides between two gold lines. */
function band(strength: number): Piece[] {
  const dark = `rgba(12, 22, 27, ${strength})`;
  const line = across(clearGold, [0.3, gold[5]], [0.5, gold[1]], [0.7, gold[5]], clearGold);
  const edge = (y: (height: number) => number): Piece =>
    ground([round(0, { fill: line })], {
      width: 180,
      height: 2,
      place: (width, height) => ({ x: 0, y: y(height), w: width, h: 2 }),
    });
  return [
    ground([round(0, { fill: across(clear, [0.25, dark], [0.75, dark], clear) })], { width: 180, height: 4 }),
    edge(() => 0),
    edge(height => height - 2),
  ];
}

/** The end of the ribbon behind a title; it hangs 14 lower. */
function tail(side: 'left' | 'right'): Piece {
  const mirrored = (points: Points): Points =>
    side === 'left' ? points : points.map(([x, y]) => [86 - x, y] as const);
  const cloth = mirrored([
    [0, 0],
    [86, 0],
    [86, 88],
    [0, 88],
    [17, 44],
  ]);
  const fold = mirrored([
    [58, 73],
    [86, 73],
    [86, 87],
  ]);
  const hem = (y: number): Points =>
    mirrored([
      [11, y],
      [86, y],
    ]);
  return fixed(
    86,
    88,
    [
      polygon(cloth, { fill: down('#1E3742', '#101D24'), line: teal[9], lineWidth: 2 }),
      stroke(hem(7), { line: gold[7], lineWidth: 2 }),
      stroke(hem(80), { line: gold[7], lineWidth: 2 }),
      polygon(fold, { fill: '#060C10' }),
    ],
    {
      margin: 2,
      place: (width, height) => ({ x: side === 'left' ? -58 : width - 28, y: 12, w: 86, h: height + 2 }),
    },
  );
}

/** What shows a win. */
export const reward = {
  /** The ground of a reward's title, 400 × 86, with a ribbon's ends at its sides. */
  ribbon: {
    draw: () => [
      tail('left'),
      tail('right'),
      framed(14, [
        notched(9, { fill: teal[9], shadow: true }),
        notched(8, { inset: 2, fill: down(gold[3], gold[5], gold[7]) }),
        notched(7, { inset: 5, fill: down(...teal.frame) }),
      ]),
      scales(teal, (width, height) => ({ x: 6, y: 6, w: width - 12, h: height - 12 })),
    ],
  },
  /** Behind the goods that were won. */
  band: { draw: () => band(0.86) },
  /** The ground of a floating tip, 60 high. */
  tip: { draw: () => band(0.92) },
  spark: {
    draw: () => {
      const points: Points = Array.from({ length: 8 }, (_, corner) => {
        const reach = corner % 2 ? 4 : 15;
        const angle = (corner * Math.PI) / 4;
        return [15 + reach * Math.sin(angle), 15 - reach * Math.cos(angle)];
      });
      const halo = { color: 'rgba(255, 220, 140, 0.9)', blur: 6 };
      return fixed(30, 30, [
        polygon(points, { fill: '#FFF6DC', line: '#FFF6DC', lineWidth: 1, shadow: halo }),
      ]);
    },
  },
  /** Trails behind goods that fly in from below. */
  streak: {
    draw: () =>
      fixed(
        90,
        120,
        [
          [14, 30, 88],
          [40, 0, 118],
          [66, 24, 96],
        ].map(([x, top, bottom]) =>
          polygon(
            [
              [x, top],
              [x + 7, top],
              [x + 4, bottom],
            ],
            { fill: down('rgba(255, 222, 140, 0.85)', 'rgba(221, 167, 70, 0)') },
          ),
        ),
        { margin: 1 },
      ),
  },
} satisfies Record<string, Style>;
