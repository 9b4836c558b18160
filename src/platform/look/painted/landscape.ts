/*
 * Composes mountain scenery from layers in a space 720 wide, then fits it to the requested box.
 * The name decides the sky, the sun, the clouds and the near peaks, while the far peaks and the
 * mist stay the same. The silk background reuses this scenery for its upper part and lays a veil
 * over it.
 */
import { mix, silk } from '../colours';
import { pickFor } from '../figure/id-hash';
import { down } from '../paint/fill';
import { fitted, type Layer, outline, round, shape } from '../paint/layer';

/** Colours of the sky, from top to bottom. */
const skies = [
  ['#4F93A3', '#A9C6AE', '#F4DDA0', '#FBE7B8'],
  ['#2F6E86', '#86B2AC', '#F0CF98', '#FBDDB0'],
  ['#5C7FA0', '#B2BFC0', '#F3D6B0', '#FBE9CE'],
  ['#3F7D74', '#9DC0A0', '#EBDDA0', '#F8EBC0'],
] as const;
const nearPeak = ['#1C5C78', '#3F8F86', '#9DBB8C', '#F3DDA6'] as const;
const farPeak = ['#6FA3A8', '#93B9A6', '#CFCF9F'] as const;

/** A mountain in the game's style: steep on the left, with a gold ridge and a shaded right side. */
function peak(x: number, foot: number, width: number, height: number, colours: readonly string[]): Layer {
  // Compares the array itself, not its colours: a copy of nearPeak would get the pale shade and no
  // ridge.
  const near = colours === nearPeak;
  const body = 'M-50 0C-36-34-20-100 0-100C17-100 30-42 50 0Z';
  const shade = 'M0-100C17-100 30-42 50 0L8 0C14-40 8-74 0-100Z';
  return (context, place) => {
    context.save();
    // Moves the origin to the middle of the foot. The paths are 100 wide and 100 high, with the
    // top at y = -100, so the scale below turns them into the wanted size.
    context.translate(place.box.x + x, place.box.y + foot);
    context.scale(width / 100, height / 100);
    const box = { x: -50, y: -100, width: 100, height: 100 };
    outline(body, { fill: down(...colours) })(context, { box });
    outline(shade, { fill: near ? 'rgba(14, 50, 70, 0.2)' : 'rgba(60, 110, 120, 0.12)' })(context, { box });
    if (near) outline('M-50 0C-36-34-20-100 0-100C17-100 30-42 50 0', ridge(width))(context, { box });
    context.restore();
  };
}

/**
 * Undoes the horizontal scale of the peak: at width 280 the line is about 0.64 wide, and 0.64 ×
 * 2.8 gives 1.8 again.
 */
const ridge = (width: number) => ({ line: 'rgba(240, 205, 130, 0.75)', lineWidth: (1.8 * 100) / width });

/**
 * The mists below are 900 wide around x = 360, from -90 to 810, so their tapering ends lie outside
 * the picture.
 */
const mist = (x: number, y: number, width: number, height: number): Layer =>
  shape(path => path.ellipse(x, y, width / 2, height / 2, 0, 0, 2 * Math.PI), {
    fill: {
      direction: 'down',
      stops: ['rgba(255, 241, 207, 0)', 'rgba(255, 241, 207, 0.85)', 'rgba(255, 241, 207, 0)'],
    },
  });

const cloud = (x: number, y: number, size: number): Layer =>
  shape(
    path => {
      path.roundRect(x, y, size, size * 0.1, size * 0.05);
      path.roundRect(x + size * 0.2, y - size * 0.08, size * 0.5, size * 0.1, size * 0.05);
    },
    { fill: 'rgba(255, 246, 222, 0.6)' },
  );

/** Sky, sun, far and near peaks with mist at their feet, in a box 720 wide. */
function layersOf(name: string, height: number): Layer[] {
  const pick = <Value>(slot: string, values: readonly Value[]): Value => pickFor(name, slot, values);
  const [firstPeak, secondPeak] = pick('peaks', [
    [150, 540],
    [250, 640],
    [90, 470],
    [330, 700],
  ]);
  const sunX = pick('sun', [270, 400, 480, 570]);
  // The order is back to front. Near peaks stand 4 below the lower edge, and the last mist covers
  // their feet.
  return [
    round(0, { fill: down(...pick('sky', skies)) }),
    shape(path => path.arc(sunX, height * 0.45, Math.min(60, height * 0.17), 0, 2 * Math.PI), {
      fill: down('#FFE9B4', '#FBBE82'),
    }),
    cloud(pick('cloud', [60, 180, 420]), height * 0.24, 150),
    cloud(pick('second cloud', [340, 520, 40]), height * 0.4, 110),
    ...[60, 330, 610].map((x, index) => peak(x, height, 300, height * (0.42 + 0.05 * index), farPeak)),
    mist(360, height - 8, 900, height * 0.26),
    peak(firstPeak, height + 4, 280, height * 0.7, nearPeak),
    peak(secondPeak, height + 4, 340, height * 0.55, nearPeak),
    mist(360, height, 900, height * 0.2),
  ];
}

/** A strip of mountains, which is always the same for a name. */
export function landscape(name: string, width: number, height: number): Layer {
  // A box of 360 × 200 gives a scale of 0.5 and a scene of 720 × 400, so nothing is distorted.
  const scale = width / 720;
  return fitted(720, height / scale, { x: 0, y: 0, width, height }, layersOf(name, height / scale));
}

/** Silk with mountains in its upper part, pale enough for text. */
export function paintedSilk(name: string, width: number, height: number): Layer[] {
  const share = 0.42;
  const foot = share * height;
  const veil = down(
    'rgba(245, 233, 206, 0.78)',
    [0.7, 'rgba(243, 229, 200, 0.9)'],
    mix(silk[2], silk[3], share),
  );
  // The veil ends 8 below the mountains to cover their lower edge: at height 500 they end at 210
  // and the veil at 218. Its last colour is mixed from the two silk colours by the same share, so
  // that it blends into the silk there.
  return [
    round(0, { fill: down(silk[2], silk[3]) }),
    landscape(name, width, foot),
    round(0, { inset: [0, 0, height - foot - 8, 0], fill: veil }),
  ];
}
