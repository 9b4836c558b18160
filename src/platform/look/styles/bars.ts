/*
 * Draws the horizontal bars of the screen and the ornaments beside a title. A bar's style takes a
 * tone and returns pieces from back to front: shadow, frame, scale pattern, gold line. Pieces that
 * don't simply fill the bar carry a place function, which turns its width and height into a
 * rectangle.
 */
import { gold } from '../colours';
import { across, down } from '../paint/fill';
import { type Layer, outline, round, shape } from '../paint/layer';
import { type Tone, teal } from '../tone';
import { fixed, type Piece, type Place, type Style, stretched } from './style';

const scaleRadius = 13;

const size = 2 * scaleRadius;

function scaleLayers(tone: Tone): readonly Layer[] {
  // Odd rows have centres at 0 and 26, even rows one at 13, which staggers the scales. The rows at
  // -13 and 26 touch the tile only with their line width, which closes the pattern at the seams.
  const centres = [-scaleRadius, 0, scaleRadius, size].flatMap((y, row) =>
    row % 2 ? [0, size].map(x => [x, y]) : [[scaleRadius, y]],
  );
  const arcs = shape(
    path => {
      for (const [x, y] of centres) {
        // Without this move, a line would join the end of the previous arc to the start of this
        // one.
        path.moveTo(x + scaleRadius, y);
        path.arc(x, y, scaleRadius, 0, Math.PI);
      }
    },
    { line: tone.scales, lineWidth: 1.2, alpha: 0.14 },
  );
  return [arcs];
}

const tealScales = scaleLayers(teal);

/** Faint pattern of armour scales on teal frames. */
export function scales(tone: Tone, place?: Place): Piece {
  // Compares by identity: an equal copy of `teal` would get newly built layers.
  const layers = tone === teal ? tealScales : scaleLayers(tone);
  return { width: size, height: size, layers, tiled: true, place };
}

const goldLineLayers = [round(0, { fill: across(gold[7], gold[3], gold[1], gold[3], gold[7]) })];

const goldLine = (place?: Place): Piece => stretched(goldLineLayers, { width: 180, height: 3, place });

/** Shadow of a bar on what lies below or above it. */
function shade(side: 'below' | 'above'): Piece {
  const depth = 12;
  const dark = 'rgba(8, 14, 18, 0.34)';
  const clear = 'rgba(8, 14, 18, 0)';
  return stretched([round(0, { fill: side === 'below' ? down(dark, clear) : down(clear, dark) })], {
    height: depth,
    // The dark end touches the bar. With a bar 100 high, `below` covers 100 to 112 and `above`
    // covers -12 to 0.
    place: (width, height) => ({ x: 0, y: side === 'below' ? height : -depth, width, height: depth }),
  });
}

const frame = (tone: Tone): Piece => stretched([round(0, { fill: down(...tone.frame) })]);

/** Darker at its lower edge than a title bar. */
const darkFrame = (tone: Tone): Piece =>
  stretched([
    round(0, { fill: down(...tone.frame) }),
    round(0, { fill: down('rgba(4, 10, 14, 0.06)', 'rgba(4, 10, 14, 0.3)') }),
  ]);

/**
 * The line is 67 wide and 2 high, 7 away from the diamond: on the left it ends at 67 and the
 * diamond starts at 74, on the right the diamond ends at 14 and the line starts at 21.
 */
const flank = (diamondX: number, line: ReturnType<typeof across>, lineX: number): Piece =>
  fixed(
    88,
    14,
    [
      round(1, { inset: [6, 88 - lineX - 67, 6, lineX], fill: line }),
      outline(`M${diamondX} 0l7 7-7 7-7-7z`, { fill: gold[5] }),
    ],
    { margin: 1 },
  );

const clearGold = 'rgba(221, 167, 70, 0)';

/** Teal bars across the screen. */
export const bars = {
  titleBar: {
    toned: true,
    draw: ({ tone }) => [
      shade('below'),
      frame(tone),
      scales(tone),
      goldLine((width, height) => ({ x: 0, y: height - 3, width, height: 3 })),
    ],
  },
  tabBar: {
    toned: true,
    draw: ({ tone }) => [
      shade('above'),
      darkFrame(tone),
      scales(tone),
      goldLine(width => ({ x: 0, y: 0, width, height: 3 })),
    ],
  },
  /** Between a scene and the page below it. */
  strip: {
    toned: true,
    draw: ({ tone }) => [
      shade('below'),
      darkFrame(tone),
      scales(tone),
      goldLine(width => ({ x: 0, y: 0, width, height: 3 })),
    ],
  },
  goldLine: { draw: () => goldLine() },
  /** Ornaments left and right of a title: a diamond and a fading line. */
  flankLeft: { draw: () => flank(81, across(clearGold, gold[5]), 0) },
  flankRight: { draw: () => flank(7, across(gold[5], clearGold), 21) },
} satisfies Record<string, Style>;
