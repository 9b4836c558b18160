/*
 * Draws small marks: number badges, stars, diamond steps and medals. Most are built by a helper
 * that takes colours and returns a style or piece, so reached and missing versions share one
 * shape. The star's layers and colours are also exported, for drawing a star outside these styles.
 */
import { gold } from '../colours';
import { down } from '../paint/fill';
import { type Layer, letter, outline, oval, round, star } from '../paint/layer';
import { fixed, framed, type Piece, type Style } from './style';

const smallShadow = { colour: 'rgba(8, 14, 18, 0.5)', blur: 4 };

const badge = (): Piece =>
  framed(
    12,
    [
      round(13, { fill: '#FFF3DD', shadow: smallShadow }),
      round(10.5, { inset: 2.5, fill: down('#F2624A', '#C22A1C') }),
    ],
    { width: 26, height: 26, margin: 6 },
  );

/** Colours of reached and missing stars. */
export const starColours = {
  on: { face: ['#FFE79A', '#EFA024'], edge: '#5A3209' },
  off: { face: ['#5F7078', '#55666E'], edge: '#1B2A31' },
} as const;

interface StarColours {
  face: readonly [string, string];
  edge: string;
}

/** A star that fills a square. */
export function rankStarLayers(size: number, { face, edge }: StarColours): readonly Layer[] {
  // Half of this line lies outside the star's shape and forms the visible edge. At size 44 it is
  // 9.68 wide, so 4.84 shows around the face.
  const line = 0.22 * size;
  const [reach, waist] = [0.445 * size, 0.22 * size];
  // Space at the top only, which lowers the star: its upper point reaches farther from the centre
  // than its lower ones.
  const inset = [0.06 * size, 0, 0, 0] as const;
  return [
    star(5, reach, waist, { inset, fill: edge, line: edge, lineWidth: line }),
    star(5, reach, waist, { inset, fill: down(...face) }),
  ];
}

const rankStar = (colours: StarColours): Style => ({
  heights: [26, 44],
  // Reach and half the line add up to 0.555 of the size, more than half the square, so the edge
  // needs the margin.
  draw: ({ height }) => fixed(height, height, rankStarLayers(height, colours), { margin: 3 }),
});

/** One step of a rank that is shown as diamonds. */
const pip = (face: readonly [string, string], edge: string): Piece =>
  fixed(16, 18, [outline('M8 1L15 9L8 17L1 9z', { fill: down(...face), line: edge, lineWidth: 1.5 })], {
    margin: 1,
  });

/**
 * `rim` and `face` run from top to bottom. The medals below give them opposite directions, light
 * to dark and dark to light, which makes the face look sunken. `edge` also outlines the number.
 */
interface Metal {
  rim: readonly [string, string];
  face: readonly [string, string];
  edge: string;
}

/** A medal with its number, for the first three of a ranking. */
const medal = (place: string, { rim, face, edge }: Metal): Style => ({
  heights: [76],
  draw: () => {
    const ribbon = (path: string, colour: string): Layer =>
      outline(path, { fill: colour, line: '#4E0C0C', lineWidth: 1.5 });
    // The ribbons come first, so that the discs cover their upper ends. The insets keep the discs
    // circular and centred at 30, 30: the outer one is 60 - 6 = 54 wide and 76 - 22 = 54 high.
    return fixed(60, 76, [
      ribbon('M16 46L33 52L23 72L18 63L8 66z', '#D0432D'),
      ribbon('M44 46L27 52L37 72L42 63L52 66z', '#A8291B'),
      oval({ inset: [3, 3, 19, 3], fill: edge, shadow: smallShadow }),
      oval({ inset: [5, 5, 21, 5], fill: down(...rim) }),
      oval({ inset: [12, 12, 28, 12], fill: down(...face) }),
      letter(place, 'digits900', 28, { inset: [0, 0, 17, 0], fill: '#FFFFFF', line: edge, lineWidth: 5 }),
    ]);
  },
});

/** Small marks: badges, stars, steps of a rank, medals. */
export const marks = {
  /** Contains a number in the text style `badge`. */
  badge: { draw: badge },
  badgeDot: {
    draw: () => {
      const { layers, ...box } = badge();
      // Drops the slices, because the dot must not be stretched with the middle of the badge. An
      // inset of 9 in 26 leaves a dot of 8.
      return { ...box, slices: undefined, layers: [...layers, oval({ inset: 9, fill: '#FFFFFF' })] };
    },
  },

  star: rankStar(starColours.on),
  starOff: rankStar(starColours.off),
  pip: { draw: () => pip(['#F6C766', '#C98A2C'], gold[9]) },
  pipOff: { draw: () => pip(['#DCCBA4', '#D2BE92'], '#9C8052') },

  medal1: medal('1', { rim: ['#FFF1B8', '#C98A2A'], face: ['#B97A22', '#F0BE58'], edge: '#5A3209' }),
  medal2: medal('2', { rim: ['#F4F8F8', '#8FA5AC'], face: ['#7C949C', '#C9D6D9'], edge: '#33474F' }),
  medal3: medal('3', { rim: ['#F9D3AE', '#A8632F'], face: ['#8F4E22', '#D99A62'], edge: '#4A2410' }),
} satisfies Record<string, Style>;
