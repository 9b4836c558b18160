/*
 * Paints two hero backgrounds that share a sky, pale peaks, light beams and motes. The sky fills
 * the whole box, while the rest is laid out in a scene of 720 × 696 that is scaled by width and
 * placed from the bottom. Beams, dais and motes don't depend on the camp, so they are built once
 * when the module loads and shared by every call.
 */
import { type Camp, camps, gold, ink, mix } from '../colours';
import { across, down, type Stop } from '../paint/fill';
import { fitted, type Layer, outline, type Paint, round, shape } from '../paint/layer';

const size = { width: 720, height: 696 };
/** Position of the hero's feet. */
const middle = 360;
const top = 602;
const horizon = 604;

/**
 * Background for a presented hero: light on a stone dais in front of mountains, under a sky in the camp's colour. In a
 * higher box the sky is higher.
 */
export function stageOfLight(camp: Camp, width: number, height: number): Layer[] {
  const scale = width / size.width;
  // Anchors the scene to the bottom. A box of 360 × 500 gives a scale of 0.5 and a scene 348 high
  // that starts at y = 152, with only sky above. In a box lower than the scene, y is negative and
  // the scene's top lies outside.
  const place = { x: 0, y: height - size.height * scale, width, height: size.height * scale };
  const colour = camps[camp];
  return [
    round(0, { fill: down(...skyIn(colour)) }),
    fitted(size.width, size.height, place, layersIn(colour)),
  ];
}

/** Background for a large hero: the same sky, with a sun behind the head and peaks behind the shoulders. */
export function skyOfLight(camp: Camp, width: number, height: number): Layer[] {
  const scale = width / size.width;
  // Sits 20 scene units higher than the stage, so a strip of sky remains below it. The sky ends in
  // nearly the same colour as the haze, which hides the seam.
  const place = { x: 0, y: height - size.height * scale - 20 * scale, width, height: size.height * scale };
  const colour = camps[camp];
  return [
    round(0, { fill: down(...skyIn(colour)) }),
    fitted(size.width, size.height, place, [
      disc(middle, 236, 236, { fill: 'rgba(255, 246, 206, .22)' }),
      disc(middle, 236, 204, { fill: down('#FBF6DC', '#F6E7B2', 'rgba(240, 222, 168, .5)') }),
      ...[
        [20, 360, 330],
        [700, 380, 350],
        [188, 250, 190],
        [560, 260, 200],
      ].map(([x, width, height]) => peak(x, width, height, colour)),
      round(0, { inset: [horizon - 90, 0, 0, 0], fill: down('rgba(247, 236, 196, 0)', '#F7ECC4') }),
      ...beams,
      ...motes,
    ]),
  ];
}

function layersIn(colour: string): Layer[] {
  // Back to front: the haze has to cover the peaks, and the ground has to cover their feet, which
  // reach 4 below the horizon.
  return [
    ...[
      [-10, 300, 320],
      [214, 190, 120],
      [506, 210, 130],
      [668, 300, 280],
    ].map(([x, width, height]) => peak(x, width, height, colour)),
    round(0, {
      inset: [horizon - 64, 0, size.height - horizon, 0],
      fill: down('rgba(247, 236, 196, 0)', '#F7ECC4'),
    }),
    round(0, { inset: [horizon, 0, 0, 0], fill: down('#F3E6BC', '#D9C28C', '#BDA26A') }),
    disc(middle, 326, 150, { fill: down('#F8F3DA', '#F0E6BC', 'rgba(236, 226, 180, 0.35)') }),
    ...beams,
    ...dais,
    ...motes,
  ];
}

function skyIn(colour: string): Stop[] {
  // A pair fixes the position of a colour between 0 and 1. The last colour is the same for every
  // camp, so each sky meets the haze in the same tone.
  return [
    mix(colour, '#0C161B', 0.6),
    [0.2, mix(colour, '#2E3D42', 0.5)],
    [0.47, mix(colour, '#D0D6BC', 0.45)],
    [0.69, mix(colour, '#E0DCAE', 0.8)],
    '#F5EAC0',
  ];
}

/** A pale mountain with folds that run down from its top. */
function peak(x: number, width: number, height: number, colour: string): Layer {
  const half = width / 2;
  const foot = horizon + 4;
  const dark = mix(colour, '#3F8F86', 0.5);
  // Each fold starts at the top and ends at its share of the half width. For a peak at 214 that is
  // 190 wide, the share 0.62 ends at x = 214 + 95 × 0.62, about 273.
  const folds = [-0.6, -0.34, -0.12, 0.12, 0.36, 0.62].map(
    share =>
      `M${x} ${foot - height}Q${x + half * share * 0.3} ${foot - height * 0.6} ${x + half * share} ${foot}`,
  );
  const body = `M${x - half} ${foot}C${x - half * 0.6} ${foot - height * 0.4} ${x - half * 0.4} ${foot - height} ${x} ${foot - height}C${x + half * 0.4} ${foot - height} ${x + half * 0.6} ${foot - height * 0.4} ${x + half} ${foot}Z`;
  return (context, place) => {
    // The body gets a box of its own, so that its gradient runs from this mountain's top to its
    // foot and not over the whole scene. The folds have a plain colour and keep the given place.
    const box = { x: x - half, y: foot - height, width, height };
    outline(body, {
      fill: down(mix(dark, '#FFFFFF', 0.12), mix(dark, '#DCE3BE', 0.55), '#F3E8BE'),
      line: 'rgba(240, 214, 150, 0.6)',
      lineWidth: 1.2,
      alpha: 0.8,
    })(context, { ...place, box });
    outline(folds.join(''), { line: mix(dark, '#0E2424', 0.2), lineWidth: 1, alpha: 0.22 })(context, place);
  };
}

const disc = (x: number, y: number, radius: number, coat: Paint): Layer =>
  ellipse(x, y, radius, radius, coat);

/**
 * The inset is the ellipse's bounding box as distances from the edges of the scene, so it only
 * fits layers drawn in 720 × 696. A disc at 360, 326 with radius 150 gets 176, 210, 220 and 210.
 */
const ellipse = (x: number, y: number, radiusX: number, radiusY: number, coat: Paint): Layer =>
  shape(path => path.ellipse(x, y, radiusX, radiusY, 0, 0, 2 * Math.PI), {
    ...coat,
    inset: [y - radiusY, size.width - x - radiusX, size.height - y - radiusY, x - radiusX],
  });

/** Light from far above on the left. Many faint beams on top of each other give soft edges. */
const beams = Array.from({ length: 9 }, (_, step) => {
  // Every beam is narrower than the one before and lies inside it: at the horizon the first spans
  // 180 to 470 and the last 292 to 358. The light therefore adds up towards the core. With the
  // same steps, more than 11 beams would cross over.
  const [left, right] = [step * 3 - 74, 16 - step * 3];
  return outline(`M${left} -600L${right} -600L${470 - step * 14} ${horizon}L${180 + step * 14} ${horizon}Z`, {
    fill: down('rgba(255, 255, 255, 0.06)', 'rgba(255, 255, 240, 0.02)', 'rgba(255, 255, 240, 0)'),
  });
});

const stone = across('#FFFDF2', '#F6EBD0', '#D8C69C');
const side = across('#FBF1D8', '#D9C69A', '#8F7C54');

/** A step of the dais: its side and its upper face. */
function step(y: number, radiusX: number, radiusY: number, height: number): Layer[] {
  const [left, right] = [middle - radiusX, middle + radiusX];
  // Goes down the left side, along the front half of the lower ellipse and up the right side. The
  // straight closing line across the top is hidden by the upper face, which must be painted
  // afterwards.
  const edge = `M${left} ${y}V${y + height}A${radiusX} ${radiusY} 0 0 0 ${right} ${y + height}V${y}Z`;
  return [
    outline(edge, { fill: side, line: ink, lineWidth: 2.2 }),
    ellipse(middle, y, radiusX, radiusY, { fill: stone, line: ink, lineWidth: 2.2 }),
  ];
}

/**
 * The shadow comes first, then the steps from bottom to top, as each stands on the one before.
 * This runs at load time, so the stone and side colours must be defined above it.
 */
const dais = [
  ellipse(middle, top + 40, 238, 44, { fill: 'rgba(110, 84, 44, 0.4)' }),
  ...step(top + 20, 218, 42, 22),
  ...step(top, 186, 36, 16),
  ellipse(middle, top, 168, 30, { line: gold[5], lineWidth: 2.6 }),
];

const motes = [
  [206, 250, 5],
  [300, 170, 4],
  [252, 196, 3],
  [470, 186, 3.5],
  [500, 230, 5],
  [578, 330, 3.5],
  [196, 516, 5],
  [540, 500, 6],
  [236, 330, 2.5],
].map(([x, y, radius]) => disc(x, y, radius, { fill: '#FFFBE4', shadow: { colour: '#FFF3C0', blur: 8 } }));
