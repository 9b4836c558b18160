/*
 * Builds skies as a gradient stretched over the whole box, with clouds or stars of fixed
 * proportions in front. The shapes are placed from the lower edge of the box, so they keep their
 * height above the scene when the display gets taller. Paths and layers are made once, when the
 * module loads, and shared by the skies.
 */
import { gold } from '../colours';
import { down, type Stop } from '../paint/fill';
import { outline, round } from '../paint/layer';
import { fixed, type Piece, type Place, type Style, stretched } from './style';

/** A shape in the sky: horizontal position as a share of the width, height above the scene, and scale. */
type Floating = readonly [across: number, above: number, scale: number];

/** Minimum height of a sky with floating shapes. */
const minSkyHeight = 60;

/**
 * `above` measures from the lower edge of the box to the shape's upper edge. In a box of 1000 ×
 * 400, the cloud [0.2, 250, 0.9] is 237.6 wide and lies at x = 200 − 118.8 = 81.2 and y = 150. A
 * box lower than the minimum gives it no size.
 */
const floating =
  (width: number, height: number, [across, above, scale]: Floating): Place =>
  (boxWidth, boxHeight) =>
    boxHeight < minSkyHeight
      ? { x: 0, y: 0, width: 0, height: 0 }
      : {
          x: boxWidth * across - (width * scale) / 2,
          y: boxHeight - above,
          width: width * scale,
          height: height * scale,
        };

/**
 * Path of a horizontal bar with round ends, from its upper left corner. The width must not be less
 * than the height, because the straight part is their difference.
 */
const bar = (x: number, y: number, width: number, height: number): string => {
  const radius = height / 2;
  return `M${x + radius} ${y}h${width - height}a${radius} ${radius} 0 0 1 0 ${height}h${height - width}a${radius} ${radius} 0 0 1 0 ${-height}z`;
};
const cloudSize = [264, 54] as const;
/**
 * The bars overlap, but form a single path, so a translucent fill doesn't add up where they meet.
 */
const cloud = [
  bar(44, 31, 168, 15),
  bar(73, 17, 125, 17),
  bar(104, 2, 70, 17),
  bar(152, 39, 108, 12),
  bar(3, 41, 72, 11),
].join('');
const cloudLayers = [
  outline(cloud, { fill: down('#FFF6E2', 'rgba(255, 246, 226, .5)') }),
  outline('M76 25q-3-8 7-8h36m-12-6q0-9 10-9h36M45 39q-3-8 10-8h24', { line: gold[5], lineWidth: 1.6 }),
];
const faintLayers = [outline(cloud, { fill: 'rgba(190, 208, 240, .13)' })];

const clouds = (layers: Piece['layers'], places: readonly Floating[]): readonly Piece[] =>
  places.map(place => fixed(...cloudSize, layers, { margin: 0, place: floating(...cloudSize, place) }));

const starsSize = [240, 200] as const;
/**
 * Two half circles, because an arc that ends where it starts draws nothing.
 */
const dot = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
/**
 * Each curve has the centre as its control point, which bends the sides inwards to four thin
 * points.
 */
const glint = (x: number, y: number, reach: number): string =>
  `M${x} ${y - reach}Q${x} ${y} ${x + reach} ${y}Q${x} ${y} ${x} ${y + reach}Q${x} ${y} ${x - reach} ${y}Q${x} ${y} ${x} ${y - reach}z`;
const faintStars = [
  [18, 64],
  [52, 22],
  [74, 118],
  [104, 66],
  [142, 160],
  [166, 34],
  [198, 104],
  [226, 176],
  [30, 172],
  [122, 8],
];
/**
 * Every third dot, from the first on, is larger.
 */
const starLayers = [
  outline(faintStars.map(([x, y], at) => dot(x, y, at % 3 ? 1.4 : 2.1)).join(''), {
    fill: '#DCE6FF',
    alpha: 0.7,
  }),
  outline(glint(88, 44, 8) + glint(206, 62, 11) + glint(44, 134, 7), { fill: '#FFF4D2', alpha: 0.9 }),
];
const stars = (
  [
    [0.16, 300, 1],
    [0.52, 330, 1.2],
    [0.86, 280, 1],
    [0.3, 130, 0.8],
    [0.7, 120, 0.9],
  ] as const
).map(place => fixed(...starsSize, starLayers, { margin: 0, place: floating(...starsSize, place) }));

const air = (stops: readonly Stop[]): Piece => stretched([round(0, { fill: down(...stops) })]);

/** A day sky with clouds above a scene, for displays taller than the scene. */
export const daySky = (...stops: Stop[]): Style => ({
  draw: () => [
    air(stops),
    ...clouds(cloudLayers, [
      [0.2, 250, 0.9],
      [0.78, 190, 1],
      [0.36, 100, 0.7],
    ]),
  ],
});

/** A night sky with stars above a scene, for displays taller than the scene. */
export const nightSky = (...stops: Stop[]): Style => ({
  draw: () => [
    air(stops),
    ...stars,
    ...clouds(faintLayers, [
      [0.24, 210, 1.3],
      [0.8, 110, 1.1],
    ]),
  ],
});
