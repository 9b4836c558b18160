import { azurite, cinnabar, gold, silk } from '../colours';
import { across, down } from '../paint/fill';
import { type Layer, outline, oval, round } from '../paint/layer';
import { fixed, type Piece, type Style, stretched, wide } from './style';

/** A formation slot: an ellipse of 128 × 42 on the ground. Designs scale it with the distance. */
function place(...layers: Layer[]): Piece {
  const ends = outline('M0 15l7 6-7 6-7-6zM128 15l7 6-7 6-7-6z', { fill: '#FFF3D6' });
  return fixed(128, 42, [...layers, ends], { margin: shineRoom });
}

const shineRoom = 16;

/** An occupied slot. Its colour shows the side on every background. */
const taken = (side: string, rim: string): Style => ({
  draw: () =>
    place(
      oval({ fill: side, alpha: 0.55, line: 'rgba(16, 24, 30, 0.6)', lineWidth: 2 }),
      oval({ inset: 3, line: rim, lineWidth: 5 }),
      oval({ inset: 5.5, line: 'rgba(255, 255, 255, 0.6)', lineWidth: 1 }),
    ),
});

/** An HP bar above a fighter. It has square ends, so that its length is exact. */
const life = (...colours: [string, string, string]): Style => ({
  draw: () =>
    stretched(
      [round(0, { fill: down(...colours) }), round(0, { fill: 'rgba(255, 255, 255, 0.35)', upper: 0.4 })],
      { width: 8, height: 10 },
    ),
});

/** A slanted band between gold lines, which fades out on the right. */
const band = (...colours: [string, string, string]): Style => ({
  late: true,
  draw: () => {
    const line = across(gold[3], gold[1], 'rgba(246, 213, 133, 0.3)');
    return fixed(
      720,
      170,
      [
        outline('M0 38L720 0V132L0 170z', { fill: across(...colours), shadow: true }),
        outline('M0 38L720 0V4L0 42zM0 166L720 128V132L0 170z', { fill: line }),
      ],
      { margin: 14 },
    );
  },
});

/** Formation slots, HP bars and bands of a battle. */
export const lineUp = {
  placeOurs: taken(azurite, '#52C4FF'),
  placeTheirs: taken(cinnabar, '#FF5B3E'),
  placeEmpty: {
    draw: () =>
      place(
        oval({ fill: 'rgba(40, 60, 40, 0.35)', line: 'rgba(40, 60, 40, 0.7)', lineWidth: 5 }),
        oval({ inset: 2, line: silk[1], lineWidth: 3.5, dashes: [16, 7] }),
      ),
  },
  placeTarget: {
    draw: () =>
      place(
        oval({ fill: gold[3], alpha: 0.8, shadow: { colour: 'rgba(255, 220, 110, 1)', blur: 14 } }),
        oval({ inset: 1.5, line: gold[5], lineWidth: 3 }),
        oval({ inset: 4, line: 'rgba(80, 51, 14, 0.5)', lineWidth: 1 }),
      ),
  },
  /** One dot of the trail from the old to the new slot. */
  trail: { draw: () => fixed(12, 12, [oval({ fill: '#FFF6DC', alpha: 0.75 })], { margin: 1 }) },

  lifeTrack: {
    heights: [14, 8],
    draw: ({ height }) => wide(height, 4, [round(3, { fill: '#16262D' })], { margin: 1 }),
  },
  lifeOurs: life('#B8EBB4', '#55A97B', '#2D7757'),
  lifeTheirs: life('#FFB59A', '#DB5238', '#99281B'),
  /** The HP that the latest hit has taken. */
  lifeLost: life('#FFFBE8', '#FFE9A8', '#E8B95C'),
  lifeShield: life('#E4F6FF', '#9FD6EC', '#5FA6C8'),

  /** Band across the screen behind a skill's name and its hero. */
  skillBandOurs: band('#1B4257', '#122D3B', 'rgba(18, 45, 59, 0.72)'),
  skillBandTheirs: band('#7A2A22', '#4A1715', 'rgba(74, 23, 21, 0.72)'),
} satisfies Record<string, Style>;
