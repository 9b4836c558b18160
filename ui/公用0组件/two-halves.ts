import { type Element, part, picture, shape } from '#design';
import { inset } from './cell';

/**
 * Background of the player's half in a duel.
 *
 * @param seam - distance between the lower edge and the border of the halves
 */
export const ourHalf = (seam: number): readonly Element[] => [
  shape('halfOurs', inset(0)),
  picture('fx/rays', {
    left: -480,
    bottom: seam - 360,
    width: 1400,
    height: 1400,
    alpha: 0.3,
    untouchable: true,
  }),
  shape('halo', { left: -60, bottom: seam + 160, width: 480, height: 480, alpha: 0.5 }),
];

/** Background of the opponent's half, with a slanted border. Takes the same `seam`. */
export const theirHalf = (seam: number): readonly Element[] => [
  part(
    '',
    {
      left: -160,
      right: -160,
      bottom: -240,
      height: seam + 240,
      rotation: -5,
      pivot: [0.5, 0],
      untouchable: true,
    },
    [shape('halfTheirs', inset(0)), shape('goldLine', { left: 0, right: 0, top: -6, height: 8 })],
  ),
  part('', { left: 0, right: 0, bottom: 0, height: seam - 20, overflow: 'hidden', untouchable: true }, [
    picture('fx/rays', {
      centre: 'x',
      top: -190,
      width: 1000,
      height: 1000,
      color: '#FF9A4A',
      alpha: 0.45,
    }),
    shape('halo', { centre: 'x', top: -20, width: 640, height: 640 }),
  ]),
];
