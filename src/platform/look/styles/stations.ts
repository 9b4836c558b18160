/*
 * Draws the round markers of a path as three ovals on top of each other: rim, ring and face. The
 * states differ only in their fills.
 */
import { gold, silk } from '../colours';
import { down, type Fill } from '../paint/fill';
import { oval } from '../paint/layer';
import { brightBrass } from './metals';
import { fixed, type Style } from './style';

const milestone = (rim: Fill, ring: Fill, face: Fill): Style => ({
  heights: [48, 60],
  late: true,
  // The insets don't grow with the height, so the rim stays 2 wide and the ring 3. The face is 38
  // across at a height of 48, and 50 at 60.
  draw: ({ height }) =>
    fixed(height, height, [
      oval({ fill: rim, shadow: true }),
      oval({ inset: 2, fill: ring }),
      oval({ inset: 5, fill: face }),
    ]),
});

/** Stations of a path, in order. Each shows its number. */
export const stations = {
  stationPassed: milestone(gold[9], brightBrass, down('#FFEBB0', '#E5A94A')),
  stationNow: milestone('#541510', brightBrass, down('#F08A6E', '#D34A32', '#AA2E1F')),
  stationAhead: milestone(silk[5], silk[3], down('#EADFC4', '#D6C7A2')),
  /** One dot of the path between them. */
  stationDot: { late: true, draw: () => fixed(10, 10, [oval({ fill: silk[4] })], { margin: 1 }) },
} satisfies Record<string, Style>;
