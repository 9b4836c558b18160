/*
 * Draws the wide buttons in four colourings and the small square gold ones. A wide style keeps its
 * colours in a closure and gets the height only when it is drawn, so one function serves all its
 * sizes. Square buttons share one base and differ in the icon laid on top.
 */
import { gold } from '../colours';
import { down } from '../paint/fill';
import { type Layer, notched, round, sign } from '../paint/layer';
import { fixed, type Piece, type Style, wide } from './style';

interface ButtonColours {
  edge: string;
  /**
   * Exactly three colours from top to bottom, spread into the gradient. Constants for it need `as
   * const`, or they would widen to `string[]` and no longer fit.
   */
  face: readonly [string, string, string];
  /** Colour of the side below the face. */
  lip: string;
}

const goldFace = ['#FFEBB0', '#F5C75F', '#D8952F'] as const;
const primary: ButtonColours = { edge: gold[9], face: goldFace, lip: '#A3661C' };
const secondary: ButtonColours = { edge: '#0E2E3C', face: ['#7CC0D3', '#3C8DAA', '#236A85'], lip: '#14475C' };
const danger: ButtonColours = { edge: '#541510', face: ['#F08A6E', '#D34A32', '#AA2E1F'], lip: '#741A12' };
const disabled: ButtonColours = { edge: '#4A4B46', face: ['#C9C7BC', '#ADABA0', '#918F85'], lip: '#6B6A62' };

const shine = down('rgba(255, 255, 255, 0.42)', 'rgba(255, 255, 255, 0.06)');
const rim = 'rgba(255, 255, 255, 0.5)';

function button(height: number, { edge, face, lip }: ButtonColours): Piece {
  // The lower inset of the face is 4 larger than that of the lip, which leaves the lip visible
  // there. At height 64, the face ends at 57.5, the lip at 61.5 and the edge at 64.
  return wide(height, 24, [
    notched(10, { fill: edge, shadow: true }),
    notched(9, { inset: 2.5, fill: lip }),
    notched(9, { inset: [2.5, 2.5, 6.5, 2.5], fill: down(...face) }),
    notched(9, { inset: [2.5, 2.5, 6.5, 2.5], fill: shine, upper: 0.46 }),
    notched(7, { inset: [7, 7, 11, 7], line: rim }),
  ]);
}

const heights = [64, 88, 104];
const inColours = (colours: ButtonColours, moreHeights: readonly number[] = []): Style => ({
  heights: [...heights, ...moreHeights],
  draw: ({ height }) => button(height, colours),
});

/** A small square gold button with round corners and an icon. */
function squareButton(size: number, icon: Layer): Piece {
  return fixed(size, size, [
    round(11, { fill: gold[9], shadow: true }),
    round(9, { inset: [2, 2, 4, 2], fill: down(...goldFace) }),
    icon,
  ]);
}

const squareHeights = [50, 62];
const iconPaint = { line: '#4A2A0A', lineWidth: 10 };

/**
 * Buttons. A screen has one `primary` button, which is the widest, and `secondary` ones beside it. In rows of a list,
 * every button may be `primary`.
 */
export const buttons = {
  primary: inColours(primary, [76, 78, 92, 112]),
  secondary: inColours(secondary),
  danger: inColours(danger),
  disabled: inColours(disabled),

  squarePlus: {
    heights: squareHeights,
    // Both strokes are 44 long and cross at 50, 48 rather than 50, 50, since the face below has a
    // deeper inset at the bottom than at the top.
    draw: ({ height }) => squareButton(height, sign('M28 48H72M50 26V70', height, iconPaint)),
  },
  squareMinus: {
    heights: squareHeights,
    // The same horizontal stroke as in the plus, so the two buttons match side by side.
    draw: ({ height }) => squareButton(height, sign('M28 48H72', height, iconPaint)),
  },
} satisfies Record<string, Style>;
