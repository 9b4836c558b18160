import { down } from '../paint/fill';
import { round } from '../paint/layer';
import { type Style, wide } from './style';

const heights = [26, 34, 16];

/** The filling of a progress bar. Its full size is that of the track. */
const filling = (...colours: [string, string, string]): Style => ({
  heights,
  draw: ({ height }) => {
    const inset = height < 20 ? 2 : 3;
    const radius = height / 2 - inset;
    return wide(
      height,
      height / 2,
      [
        round(radius, { inset, fill: down(...colours) }),
        round(radius, {
          inset: [inset, inset + 1, inset, inset + 1],
          fill: 'rgba(255, 255, 255, 0.4)',
          upper: 0.36,
        }),
      ],
      { margin: 1 },
    );
  },
});

/** Progress bars: a track, and fillings for finished and unfinished ones and for enemies. */
export const meters = {
  barTrack: {
    heights,
    draw: ({ height }) =>
      wide(
        height,
        height / 2,
        [
          round(height / 2, { fill: '#16262D' }),
          // Makes the track visible on dark panels.
          round(height / 2 - 0.5, { inset: 0.5, line: 'rgba(150, 186, 190, 0.45)', lineWidth: 1 }),
        ],
        { margin: 1 },
      ),
  },
  barDone: filling('#B8EBB4', '#55A97B', '#2D7757'),
  barRun: filling('#FFF0B8', '#F0BC4E', '#B4761F'),
  barEnemy: filling('#FFB59A', '#DB5238', '#99281B'),
} satisfies Record<string, Style>;
