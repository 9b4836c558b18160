import { displaySize } from '../../ui/display-size';
import { faded, gold, silk } from '../colours';
import { down } from '../paint/fill';
import { type Layer, outline } from '../paint/layer';
import type { Tone } from '../tone';
import { fixed, type Piece, type Place } from './style';

const farPeaks =
  'M0 72C14 68 22 46 40 40C54 36 62 58 78 62C92 54 98 26 118 20C136 16 146 48 164 59C178 65 190 49 206 45C224 40 236 65 252 68C268 65 276 34 298 29C318 26 328 57 346 64L360 67';
const nearHills = 'M0 92C30 76 58 74 88 87C120 98 150 84 184 80C220 76 246 95 284 92C316 88 338 80 360 84';
const hillSize = { width: 360, height: 115 };
const below = (crest: string): string => `${crest}V${hillSize.height}H0z`;
/** Minimum size of a page with hills at its lower edge. */
const smallestPage = 680;
const barHeight = 104;
/** Minimum height of a sunken list area with hills. Lower ones are filled by a few rows. */
const emptiestWell = 420;

/** Hills at the lower edge of a page, above its footer, which decorate the space below a short list. */
const hillsOf = (layers: readonly Layer[]): Piece =>
  fixed(hillSize.width, hillSize.height, layers, {
    margin: 0,
    place: (width, height) => {
      const reach = Math.min(width, height) < smallestPage ? 0 : Math.max(230, 0.2 * height - 26);
      return { x: 0, y: height - barHeight - reach, width, height: reach };
    },
  });

/** Minimum heights for more than the hills: that of the display, and that of the page. */
const tallDisplay = 1400;
const lowestSky = 1000;

const skySize = { width: 360, height: 230 };

const peak = (x: number, width: number, height: number): string => {
  const [w, h, foot] = [width, height, skySize.height];
  return (
    `M${x - 0.5 * w} ${foot}C${x - 0.36 * w} ${foot - 0.34 * h} ${x - 0.2 * w} ${foot - h} ${x} ${foot - h}` +
    `C${x + 0.17 * w} ${foot - h} ${x + 0.3 * w} ${foot - 0.42 * h} ${x + 0.5 * w} ${foot}`
  );
};
const cloud = (x: number, y: number): string => `M${x} ${y}h34M${x + 9} ${y - 4}h22M${x + 17} ${y - 8}h9`;
const farRange = peak(28, 120, 128) + peak(146, 130, 132) + peak(322, 130, 138);
const nearRange = peak(88, 110, 158) + peak(206, 90, 104) + peak(268, 124, 176);
const stars = 'M30 44h0M64 22h0M104 52h0M142 14h0M176 40h0M204 20h0M296 26h0M334 50h0M350 12h0';

/** Peaks in the mist, above the hills on tall displays. Without a moon, because many pages have their own. */
const nightSky = (tone: Tone): readonly Layer[] => [
  outline(stars, { line: faded(gold[1], 0.5), lineWidth: 1 }),
  outline(cloud(190, 92) + cloud(112, 66) + cloud(292, 44), { line: faded(gold[1], 0.16), lineWidth: 3.4 }),
  ...[farRange, nearRange].flatMap((range, at) => [
    outline(range, { fill: down([0.2, at ? tone.frame[0] : tone[6]], [0.95, tone[8]]) }),
    outline(range, { line: faded(gold[5], 0.25 + 0.1 * at), lineWidth: 0.8 }),
  ]),
];

/** The storeys of a pagoda, from its foot up: rising eaves above a narrower wall. */
const pagoda = (x: number, foot: number, storeys: number, size: number): string =>
  Array.from({ length: storeys }, (_, at) => {
    const half = size * (1 - 0.13 * at);
    const y = foot - at * size * 0.8;
    const [eaves, ridge] = [y - size * 0.42, y - size * 0.8];
    return (
      `M${x - half * 0.62} ${y}V${eaves}H${x + half * 0.62}V${y}z` +
      `M${x - half * 1.15} ${eaves - 1}Q${x - half * 0.7} ${eaves - 1} ${x - half * 0.5} ${ridge}` +
      `H${x + half * 0.5}Q${x + half * 0.7} ${eaves - 1} ${x + half * 1.15} ${eaves - 1}L${x + half} ${eaves + 1}H${x - half}z`
    );
  }).join('');

const spire = (x: number, top: number): string => `M${x - 2} ${top}L${x} ${top - 12}L${x + 2} ${top}z`;
const pane = (x: number, y: number): string => `M${x - 1.1} ${y}h2.2v3.4h-2.2z`;
const pine = (x: number, foot: number, size: number): string =>
  [0, 0.5, 1]
    .map(at => {
      const half = size * (0.5 - at * 0.16);
      const y = foot - size * at * 0.8;
      return `M${x - half} ${y}L${x} ${y - size * 0.9}L${x + half} ${y}z`;
    })
    .join('');

const houses = pagoda(292, 93, 5, 11) + spire(292, 50) + pagoda(66, 87, 2, 9) + spire(66, 73);
const panes = [
  ...[0, 1, 2, 3, 4].flatMap(at => [-3.4, 0, 3.4].map(x => pane(292 + x * (1 - 0.1 * at), 88.6 - at * 8.8))),
  ...[-2.6, 2.6].flatMap(x => [pane(66 + x, 83.4), pane(66 + x, 76.2)]),
].join('');
const pines = [
  pine(272, 93, 9),
  pine(314, 93, 11),
  pine(324, 92, 7),
  pine(44, 86, 9),
  pine(88, 89, 8),
  pine(160, 86, 8),
  pine(172, 85, 11),
  pine(218, 84, 7),
].join('');

const valley = (tone: Tone): readonly Layer[] => [
  outline(below(farPeaks), { fill: down(tone.frame[0], tone.tab[0]) }),
  outline(farPeaks, { line: faded(gold[5], 0.45), lineWidth: 0.8 }),
  outline(houses + pines, { fill: tone[8] }),
  outline(houses, { line: faded(gold[5], 0.4), lineWidth: 0.4 }),
  outline(panes, { fill: gold[3], shadow: { colour: faded(gold[5], 0.9), blur: 4 } }),
  outline(below(nearHills), { fill: down([0.7, tone[6]], tone[9]) }),
  outline(nearHills, { line: faded(gold[5], 0.3), lineWidth: 0.8 }),
];

/** Hills and, on tall displays, what lies behind them. */
function landscape(hills: readonly Layer[], sky: readonly Layer[]): readonly Piece[] {
  const isTall = (): boolean => displaySize.height >= tallDisplay;
  if (!isTall()) return [hillsOf(hills)];
  const place: Place = (width, height) => {
    // Checked again, because the display may have been rotated.
    const hasRoom = isTall() && width >= smallestPage && height >= lowestSky;
    const reach = hasRoom ? (width * skySize.height) / skySize.width : 0;
    return { x: 0, y: height - barHeight - reach, width, height: reach };
  };
  return [fixed(skySize.width, skySize.height, sky, { margin: 0, place }), hillsOf(hills)];
}

/** Hills for the lower edge of a dark page. */
export const hills = (tone: Tone): readonly Piece[] => landscape(valley(tone), nightSky(tone));

/** A boat on the mist, and geese above it, for the pale versions. */
const boat = 'M118 101Q128 106 140 101L137 105Q128 108 121 105zM128 101V90L136 99H128z';
const goose = (x: number, y: number): string =>
  `M${x - 6} ${y - 2}Q${x - 3} ${y - 4} ${x} ${y}Q${x + 3} ${y - 4} ${x + 6} ${y - 2}`;
const geese = [goose(196, 26), goose(212, 20), goose(228, 15), goose(214, 32), goose(232, 37)].join('');

/** The valley in one colour, stronger for higher values of `ink`. */
const wash = (colour: string, ink: number): readonly Layer[] => [
  outline(below(farPeaks), { fill: down(faded(colour, 0.85 * ink), faded(colour, 0.1 * ink)) }),
  outline(houses + pines, { fill: down(faded(colour, ink), faded(colour, 0.8 * ink)) }),
  outline(geese, { line: faded(colour, ink), lineWidth: 1 }),
  outline(below(nearHills), { fill: down(faded(colour, ink), faded(colour, 0.1 * ink)) }),
  outline(boat, { fill: faded(colour, ink) }),
];

const washedSky = (colour: string): readonly Layer[] =>
  [farRange, nearRange].map((range, at) =>
    outline(range, { fill: down([0.2, faded(colour, 0.3 + 0.12 * at)], [0.8, faded(colour, 0)]) }),
  );

/** Pale hills for pages of silk or plaster. */
export const washedHills = (colour: string = silk[4]): readonly Piece[] =>
  landscape(wash(colour, 0.72), washedSky(colour));

/** Pale hills for a large sunken list area with few rows. */
export const wellHills: Piece = fixed(hillSize.width, hillSize.height, wash(silk[5], 0.38), {
  margin: 0,
  place: (width, height) => {
    const reach = Math.min(width, height) < emptiestWell ? 0 : Math.max(170, 0.3 * height);
    return { x: 4, y: height - reach - 4, width: width - 8, height: reach };
  },
});
