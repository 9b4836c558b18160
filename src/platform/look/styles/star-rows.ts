import { fitted, type Layer } from '../paint/layer';
import { rankStarLayers, starColours } from './marks';
import { fixed, type Style } from './style';

const places = 5;

/** Star colours: missing, then by round of five stars. */
const rounds = [
  starColours.off,
  starColours.on,
  { face: ['#FFB199', '#D93A28'], edge: '#4E0C0C' },
  { face: ['#F0D4FF', '#A05CD0'], edge: '#2F164B' },
] as const;

/** Stars on cards and items, in a box five times as wide as high. Drawn as one texture, since a list shows hundreds. */
const row = (count: number): Style => ({
  late: true,
  heights: [26],
  draw: ({ height: size }) => {
    const stars = Array.from({ length: places }, (_, index) => starAt(index, size, count));
    return fixed(places * size, size, stars, { margin: 3 });
  },
});

function starAt(index: number, size: number, count: number): Layer {
  const round = Math.max(Math.ceil((count - index) / places), 0);
  const place = { x: index * size, y: 0, width: size, height: size };
  return fitted(size, size, place, rankStarLayers(size, rounds[round]));
}

/**
 * Rows with this number of stars in five positions. From the sixth on, red stars replace the gold ones, then violet
 * ones.
 */
export const starRows = {
  stars1: row(1),
  stars2: row(2),
  stars3: row(3),
  stars4: row(4),
  stars5: row(5),
  stars6: row(6),
  stars7: row(7),
  stars8: row(8),
  stars9: row(9),
  stars10: row(10),
  stars11: row(11),
  stars12: row(12),
  stars13: row(13),
  stars14: row(14),
  stars15: row(15),
} satisfies Record<string, Style>;
