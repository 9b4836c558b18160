import { gold, malachite, onSilk, qualities, silk } from '../colours';
import { across, down } from '../paint/fill';
import { round } from '../paint/layer';
import { framed, type Piece, type Style, stretched, wide } from './style';

const row = (height: number): Piece =>
  wide(height, 20, [
    round(12, { fill: silk[4], shadow: { colour: 'rgba(8, 14, 18, 0.22)', blur: 5 } }),
    round(10.5, { inset: 1.5, fill: down('#FFFBF0', '#F6EBD2') }),
  ]);

/** A row with a colour that fades out from the left. */
const tinted = (height: number, colour: string): readonly Piece[] => [
  row(height),
  stretched(
    [
      round([10.5, 0, 0, 10.5], {
        fill: across(`${colour}A0`, [0.3, `${colour}50`], [0.7, `${colour}12`], `${colour}00`),
      }),
    ],
    {
      width: 260,
      height: 44,
      slices: [12, 12, 12, 12],
      margin: 1,
      place: (width, height) => ({ x: 1.5, y: 1.5, width: Math.min(260, width - 3), height: height - 3 }),
    },
  ),
];

const ranked = (metal: string): Style => ({
  heights: [116],
  draw: ({ height }) => tinted(height, metal),
});

const stamp = (colour: string, paper?: string): Style => ({
  draw: () => framed(16, [round(8, { inset: 2, fill: paper, line: colour, lineWidth: 3 })], { margin: 2 }),
});

/** Rows of lists. */
export const rows = {
  row: { heights: [116], draw: ({ height }) => row(height) },
  row1: ranked('#F6D585'),
  row2: ranked('#C3D0D5'),
  row3: ranked('#E9BE98'),
  /** A row about something with a quality. */
  rowTinted: {
    inQualities: true,
    heights: [56],
    draw: ({ height, quality }) => tinted(height, qualities[quality].middle),
  },
  /** The player's own row. */
  rowOwn: {
    toned: true,
    heights: [116],
    draw: ({ height, tone }) =>
      wide(height, 20, [
        round(12, { fill: gold[5], shadow: true }),
        round(10, { inset: 2, fill: down(...tone.frame) }),
      ]),
  },
  /** Frame of a stamp such as 已领取. Rotate it by −6° and add a text in the style `stamp`. It works on any background. */
  stamp: stamp(malachite, 'rgba(252, 250, 238, 0.82)'),
  /** Gold stamp for dark backgrounds. */
  stampGold: stamp(gold[3]),
  /** Stamp for sold-out items: 售完. */
  stampGone: {
    draw: () => [
      framed(16, [round(10, { fill: 'rgba(255, 251, 240, 0.78)' })], {
        margin: 1,
        place: (width, height) => ({ x: -12, y: -4, width: width + 24, height: height + 8 }),
      }),
      framed(16, [round(8, { inset: 2, line: onSilk.second, lineWidth: 3 })], { margin: 2 }),
    ],
  },
} satisfies Record<string, Style>;
