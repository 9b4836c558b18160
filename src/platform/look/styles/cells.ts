import { gold, type Quality, qualities } from '../colours';
import { down, glow } from '../paint/fill';
import { type Layer, notched, outline, round, sign } from '../paint/layer';
import { teal } from '../tone';
import { padlock } from './padlock';
import { fixed, framed, type Piece, type Place, type Style, wide } from './style';

/** Light from the upper left over half of a square. */
function sheen(size: number): Layer {
  const inset = 6;
  const side = size - 2 * inset;
  return outline(`M${inset} ${inset}h${0.92 * side}L${inset} ${inset + 0.74 * side}z`, {
    fill: 'rgba(255, 255, 255, 0.09)',
  });
}

/** Background of an item: a square in the colours of its quality. Without space around the picture, omit the shadow. */
export function cellBackground(size: number, quality: Quality, shadow = true): readonly Layer[] {
  const { light, middle, dark, edge } = qualities[quality];
  return [
    round(0.12 * size, { fill: edge, shadow }),
    round(0.12 * size - 2, { inset: 2, fill: down(light, middle) }),
    round(0.12 * size - 4, { inset: 5, fill: glow(middle, dark, edge) }),
    sheen(size),
    notched(0.07 * size, { inset: 9, line: light, lineWidth: 1.2, alpha: 0.5 }),
  ];
}

/** Frame of a portrait. The portrait lies 6 units inside. */
function portraitFrame(size: number, quality: Quality): Piece {
  const { light, middle, dark, edge } = qualities[quality];
  return fixed(size, size, [
    round(0.14 * size, { fill: edge, shadow: true }),
    round(0.14 * size - 2, { inset: 2, fill: down(light, middle, dark) }),
    round(0.14 * size - 4, { inset: 5, fill: edge }),
  ]);
}

/** A hero's card. The portrait lies 7 units inside and ends above the band with the name. */
function card(band: number, quality: Quality): Piece {
  const { light, middle, dark, edge } = qualities[quality];
  const bottomEdge = band + 10;
  const height = 20 + 16 + bottomEdge;
  const bandTop = height - 7 - band;
  return framed(
    [20, 20, 20, bottomEdge],
    [
      round(12, { fill: edge, shadow: true }),
      round(10, { inset: 2, fill: down(light, middle, dark) }),
      round(6, { inset: 7, fill: glow(middle, dark, edge) }),
      round([0, 0, 6, 6], { inset: [bandTop, 7, 7, 7], fill: down(dark, edge) }),
      round(0, { inset: [bandTop - 1, 7, height - bandTop - 1, 7], fill: light }),
    ],
  );
}

/** An empty slot. */
const slot = (size: number): Piece =>
  fixed(size, size, [
    round(0.12 * size, { fill: teal[9], shadow: true }),
    round(0.12 * size - 2, { inset: 2, fill: down('#5F7F88', '#31505C') }),
    round(0.12 * size - 4, { inset: 5, fill: down('#142329', '#20363F') }),
  ]);

/** A round green mark for a corner. */
const greenMark = (size: number, ...icon: Layer[]): Piece =>
  fixed(size, size, [
    round(size / 2, { fill: gold[9], shadow: true }),
    round(size / 2, { inset: 1.5, fill: down('#8FD0A6', '#2F8560') }),
    ...icon,
  ]);

const markHeights = [30, 24];
const white = { line: '#FFFFFF', lineWidth: 14 };
const tickIcon = (size: number): Layer => sign('M28 52L44 68L73 36', size, white);

const cellHeights = [104];

/** Cells for items and portraits, cards, and marks on them. */
export const cells = {
  /** Cell of an item. The icon takes 0.68 of its side. */
  cell: {
    inQualities: true,
    heights: cellHeights,
    draw: ({ height, quality }) => fixed(height, height, cellBackground(height, quality)),
  },
  portraitFrame: {
    inQualities: true,
    heights: [92, 104],
    draw: ({ height, quality }) => portraitFrame(height, quality),
  },
  card: { inQualities: true, draw: ({ quality }) => card(38, quality) },
  /** A card of 102 × 160, for rows of cards. */
  cardSmall: { inQualities: true, draw: ({ quality }) => card(32, quality) },

  slot: { heights: [88, 104], draw: ({ height }) => slot(height) },
  /** Band for the name at the lower edge of a slot, 28 high. */
  slotLabel: {
    draw: () =>
      framed(9, [notched(6, { fill: gold[7], shadow: true }), notched(5, { inset: 1.5, fill: teal[8] })]),
  },

  /** Frame of the selected card or portrait. */
  chosen: {
    draw: () =>
      framed(
        20,
        [
          round(16, {
            inset: -2.5,
            line: down('#FFF0C0', gold[3], gold[5]),
            lineWidth: 5,
            shadow: { colour: 'rgba(255, 214, 120, 0.9)', blur: 12 },
          }),
        ],
        { margin: 18 },
      ),
  },

  /** Cover of a locked cell. */
  locked: {
    heights: cellHeights,
    draw: ({ height }) =>
      fixed(height, height, [
        round(0.12 * height, { fill: 'rgba(20, 34, 44, 0.66)' }),
        padlock({ x: height * 0.28, y: height * 0.2, width: height * 0.44, height: height * 0.57 }),
      ]),
  },
  /** Cover of a claimed item. */
  taken: {
    heights: cellHeights,
    draw: ({ height }) => {
      const side = height * 0.46;
      const corner = Math.ceil(0.12 * height);
      const inMiddle: Place = (width, tall) => ({
        x: (width - side) / 2,
        y: (tall - side) / 2,
        width: side,
        height: side,
      });
      return [
        framed(corner, [round(corner, { fill: 'rgba(20, 34, 44, 0.6)' })], { margin: 0 }),
        { ...greenMark(side, tickIcon(side)), place: inMiddle },
      ];
    },
  },
  lock: {
    heights: [52],
    draw: ({ height }) => {
      const width = (height * 40) / 52;
      return fixed(width, height, [padlock({ x: 0, y: 0, width, height })]);
    },
  },

  /** Background of the level in the lower corner of a portrait. */
  level: {
    heights: [24],
    draw: ({ height }) =>
      wide(
        height,
        8,
        [round(6, { fill: gold[9] }), round(4.5, { inset: 1.5, fill: down(teal[6], teal[8]) })],
        { margin: 1 },
      ),
  },

  tick: {
    heights: markHeights,
    draw: ({ height }) => greenMark(height, tickIcon(height)),
  },
  plus: {
    heights: markHeights,
    draw: ({ height }) => greenMark(height, sign('M28 50H72M50 28V72', height, white)),
  },
} satisfies Record<string, Style>;
