import { gold } from '../colours';
import { across, down } from '../paint/fill';
import { notched, outline, round, star } from '../paint/layer';
import { teal } from '../tone';
import { scales } from './bars';
import { brass } from './metals';
import { fixed, framed, type Piece, type Style, stretched } from './style';

const clear = 'rgba(12, 22, 27, 0)';
const clearGold = 'rgba(221, 167, 70, 0)';

/** A dark band that fades to both sides between two gold lines. */
function band(strength: number): Piece[] {
  const dark = `rgba(12, 22, 27, ${strength})`;
  const line = across(clearGold, [0.3, gold[5]], [0.5, gold[1]], [0.7, gold[5]], clearGold);
  const edge = (y: (height: number) => number): Piece =>
    stretched([round(0, { fill: line })], {
      width: 180,
      height: 2,
      place: (width, height) => ({ x: 0, y: y(height), width, height: 2 }),
    });
  return [
    stretched([round(0, { fill: across(clear, [0.25, dark], [0.75, dark], clear) })], {
      width: 180,
      height: 4,
    }),
    edge(() => 0),
    edge(height => height - 2),
  ];
}

/** The end of the ribbon behind a title, which hangs 14 lower. */
function tail(
  x: (width: number) => number,
  [cloth, hems, fold]: readonly [string, string, string],
  dyes: readonly [string, string],
): Piece {
  return fixed(
    86,
    88,
    [
      outline(cloth, { fill: down(...dyes), line: teal[9], lineWidth: 2 }),
      outline(hems, { line: gold[7], lineWidth: 2 }),
      outline(fold, { fill: '#060C10' }),
    ],
    { margin: 2, place: (width, height) => ({ x: x(width), y: 12, width: 86, height: height + 2 }) },
  );
}

/**
 * @param title - gradient behind the text, from top to bottom
 * @param ends - gradient of the ribbon's ends
 */
const ribbon = (title: readonly [string, string], ends: readonly [string, string]): Style => ({
  draw: () => [
    tail(() => -58, ['M0 0H86V88H0L17 44z', 'M11 7H86M11 80H86', 'M58 73H86V87z'], ends),
    tail(width => width - 28, ['M86 0H0V88H86L69 44z', 'M75 7H0M75 80H0', 'M28 73H0V87z'], ends),
    framed(14, [
      notched(9, { fill: teal[9], shadow: true }),
      notched(8, { inset: 2, fill: brass }),
      notched(7, { inset: 5, fill: down(...title) }),
    ]),
    scales(teal, (width, height) => ({ x: 6, y: 6, width: width - 12, height: height - 12 })),
  ],
});

/** Styles for rewards and victories. */
export const reward = {
  /** Background of a reward's title, 400 × 86, with ribbon ends at its sides. */
  ribbon: ribbon(teal.frame, ['#1E3742', '#101D24']),
  /** The ribbon for a great success. */
  ribbonGreat: ribbon(['#B8341F', '#5C120E'], ['#8A2416', '#43100B']),
  /** Band behind won items. */
  band: { draw: () => band(0.86) },
  /** Background of a floating tip, 60 high. */
  tip: { draw: () => band(0.92) },
  spark: {
    draw: () => {
      const halo = { colour: 'rgba(255, 220, 140, 0.9)', blur: 6 };
      return fixed(30, 30, [
        star(4, 15, 4, { fill: '#FFF6DC', line: '#FFF6DC', lineWidth: 1, shadow: halo }),
      ]);
    },
  },
  /** Trail of items that fly in from below. */
  streak: {
    draw: () => {
      const fill = down('rgba(255, 222, 140, 0.85)', 'rgba(221, 167, 70, 0)');
      return fixed(90, 120, [outline('M14 30h7l-3 58zM40 0h7l-3 118zM66 24h7l-3 72z', { fill })], {
        margin: 1,
      });
    },
  },
} satisfies Record<string, Style>;
