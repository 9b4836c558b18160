import { silk } from '../colours';
import type { Box } from '../paint/box';
import { down } from '../paint/fill';
import { notched, round, shape } from '../paint/layer';
import { framed, type Style, wide } from './style';

/** Adds a speech bubble to a path, with a tail near its lower left corner. */
function traceBubble(path: Path2D, { x, y, width, height }: Box): void {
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

/** Styles for conversations. */
export const talk = {
  /** Speech bubble above the speaker. */
  bubbleAbove: {
    late: true,
    heights: [48],
    draw: ({ height }) =>
      wide(
        height,
        48,
        [
          shape(traceBubble, {
            inset: 1,
            fill: down('#FFFDF6', '#F8EEDA'),
            line: silk[4],
            lineWidth: 2,
            shadow: { colour: 'rgba(8, 14, 18, 0.25)', blur: 5 },
          }),
        ],
        { margin: 18 },
      ),
  },
  /** A system message, as wide as its text. */
  notice: {
    draw: () => framed(12, [notched(8, { inset: 1, fill: '#EFE0BC', line: silk[5] })], { margin: 1 }),
  },
  time: {
    heights: [30],
    draw: ({ height }) =>
      wide(height, height / 2, [round(height / 2, { fill: silk[5], alpha: 0.28 })], { margin: 1 }),
  },
} satisfies Record<string, Style>;
