/*
 * Builds an avatar frame as a stack of rounded outlines, back to front, and adds four gems for
 * some qualities. All main measures are shares of the size, so the frame keeps its proportions.
 */
import { gold, type Quality, qualities } from '../colours';
import { down } from '../paint/fill';
import { type Layer, outline, round } from '../paint/layer';

/** Qualities whose frames have gems. */
const withGems: readonly Quality[] = ['purple', 'orange', 'red'];

/** The frame around a player's avatar, with a transparent centre. */
export function headFrame(size: number, quality: Quality): readonly Layer[] {
  const { light, middle, dark, edge } = qualities[quality];
  const width = 0.065 * size;
  const rim = { inset: width / 2 + 1, lineWidth: width };
  // The edge line lies under the gradient line at the same inset and is 2 wider, 8.5 against 6.5
  // at size 100, so 1 shows on either side.
  return [
    round(0.13 * size, { ...rim, line: edge, lineWidth: width + 2 }),
    round(0.13 * size, { ...rim, line: down(light, middle, dark) }),
    round(0.1 * size, { inset: width + 1, line: edge, lineWidth: 1 }),
    ...(withGems.includes(quality) ? gems(size, light, middle) : []),
  ];
}

/** One gem in the middle of each side. */
function gems(size: number, light: string, middle: string): Layer[] {
  const half = size / 2;
  const reach = 0.065 * size;
  const near = 0.045 * size;
  const middles = [
    [half, near],
    [size - near, half],
    [half, size - near],
    [near, half],
  ];
  // Each diamond reaches 0.065 of the size from its middle, which is only 0.045 from the side. At
  // size 100 the top gem runs from -2 to 11.
  return middles.map(([x, y]) =>
    outline(`M${x} ${y - reach}l${reach} ${reach}l${-reach} ${reach}l${-reach} ${-reach}z`, {
      fill: down('#FFFFFF', light, middle),
      line: gold[9],
      lineWidth: 0.018 * size,
    }),
  );
}
