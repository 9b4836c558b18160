import { gold, mix, type Quality, qualities, silk } from '../colours';
import type { Box } from '../paint/box';
import { down, type Fill } from '../paint/fill';
import { notched, round, shape } from '../paint/layer';
import { teal } from '../tone';
import { framed, type Piece, type Style, wide } from './style';

const white = ['#FFFDF6', '#F8EEDA'] as const;
const bubbleShadow = { color: 'rgba(8, 14, 18, 0.25)', blur: 5 };

/** Traces a bubble in one line with its tail, which points up a little. */
function traceBubble({ x, y, width, height }: Box, side: 'left' | 'right', path: Path2D): void {
  const radius = 13;
  const right = x + width;
  const bottom = y + height;
  path.moveTo(x + radius, y);
  path.arcTo(right, y, right, bottom, radius);
  if (side === 'right') {
    path.lineTo(right, y + 15);
    path.lineTo(right + 13, y + 18);
    path.lineTo(right, y + 36);
  }
  path.arcTo(right, bottom, x, bottom, radius);
  path.arcTo(x, bottom, x, y, radius);
  if (side === 'left') {
    path.lineTo(x, y + 36);
    path.lineTo(x - 13, y + 18);
    path.lineTo(x, y + 15);
  }
  path.arcTo(x, y, right, y, radius);
  path.closePath();
}

/** Traces a bubble whose tail points down, near its left end. */
function traceBubbleAbove({ x, y, width, height }: Box, path: Path2D): void {
  const radius = 13;
  const bottom = y + height;
  path.moveTo(x + 42, bottom);
  path.lineTo(x + 26, bottom + 13);
  path.lineTo(x + 24, bottom);
  path.arcTo(x, bottom, x, y, radius);
  path.arcTo(x, y, x + width, y, radius);
  path.arcTo(x + width, y, x + width, bottom, radius);
  path.arcTo(x + width, bottom, x, bottom, radius);
  path.closePath();
}

function bubble(height: number, side: 'left' | 'right', edge: string, fill: Fill): Piece {
  return wide(
    height,
    16,
    [
      shape((path, box) => traceBubble(box, side, path), {
        inset: 1,
        fill,
        line: edge,
        lineWidth: 2,
        shadow: bubbleShadow,
      }),
    ],
    { margin: 18 },
  );
}

/** Plain bubbles are white; a bought one has its quality's colours. */
function othersBubble(height: number, quality: Quality): Piece {
  if (quality === 'white') return bubble(height, 'left', silk[4], down(...white));
  const { light, middle } = qualities[quality];
  return bubble(height, 'left', middle, down(mix(light, '#FFFDF6', 0.72), mix(light, '#F8EEDA', 0.35)));
}

function ownBubble(height: number, quality: Quality): Piece {
  if (quality === 'white') return bubble(height, 'right', gold[5], down(...teal.frame));
  const { middle, dark, edge } = qualities[quality];
  return bubble(height, 'right', middle, down(dark, edge));
}

/** What a conversation is made of. */
export const talk = {
  bubble: {
    inQualities: true,
    late: true,
    heights: [70],
    draw: ({ height, quality }) => othersBubble(height, quality),
  },
  bubbleOwn: {
    inQualities: true,
    late: true,
    heights: [70],
    draw: ({ height, quality }) => ownBubble(height, quality),
  },
  /** Over the head of whoever speaks. */
  bubbleAbove: {
    late: true,
    heights: [48],
    draw: ({ height }) =>
      wide(
        height,
        48,
        [
          shape((path, box) => traceBubbleAbove(box, path), {
            inset: 1,
            fill: down(...white),
            line: silk[4],
            lineWidth: 2,
            shadow: bubbleShadow,
          }),
        ],
        { margin: 18 },
      ),
  },
  /** A line from the system, as wide as its text. */
  notice: {
    draw: () => framed(12, [notched(8, { inset: 1, fill: '#EFE0BC', line: silk[5] })], { margin: 1 }),
  },
  time: {
    heights: [30],
    draw: ({ height }) =>
      wide(height, height / 2, [round(height / 2, { fill: silk[5], alpha: 0.28 })], { margin: 1 }),
  },
} satisfies Record<string, Style>;
