/*
 * Assembles a chat face from a shared head and interchangeable eyes, mouths and extras, all drawn
 * in one space of 44 × 48. The face number selects a row in the table of expressions and, after
 * each full round of that table, the next headband. The finished stack is scaled evenly and
 * centred in the requested box.
 */
import { cinnabar, ink } from '../colours';
import { across } from '../paint/fill';
import { fitted, type Layer, outline, oval, round } from '../paint/layer';

const pen = { line: ink, lineWidth: 2.4 };
const thinPen = { line: ink, lineWidth: 1.8 };
/**
 * Insets are top, right, bottom and left. The left eye spans x from 12 to 16.5 and the right one
 * from 27.5 to 32, mirrored around the middle at 22.
 */
const dots = [
  oval({ inset: [25, 27.5, 16.5, 12], fill: ink }),
  oval({ inset: [25, 12, 16.5, 27.5], fill: ink }),
];
const brows = (path: string): Layer => outline(path, pen);

/**
 * The brows alone tell angry from sad: their inner ends are lower for angry and higher for sad.
 * The keys stay literal types through satisfies, so the table of expressions accepts no unknown
 * name.
 */
const eyes = {
  open: dots,
  laughing: [outline('M9.5 29q4-5 8 0M26.5 29q4-5 8 0', pen)],
  angry: [...dots, brows('M9 22.5l7.5 3.2M35 22.5l-7.5 3.2')],
  sad: [...dots, brows('M9 24.5l6.5-2.6M35 24.5l-6.5-2.6')],
  loving: [
    outline(
      'M13.5 32.5l-4-4.4q-.8-3 2-3 1.5 0 2 1.5.5-1.5 2-1.5 2.8 0 2 3zM30.5 32.5l-4-4.4q-.8-3 2-3 1.5 0 2 1.5.5-1.5 2-1.5 2.8 0 2 3z',
      { fill: cinnabar },
    ),
  ],
  winking: [dots[0], outline('M26.5 28h7.5', pen)],
  asleep: [outline('M9.5 27q4 4 8 0M26.5 27q4 4 8 0', thinPen)],
  dazed: [outline('M10.5 25l6 6M16.5 25l-6 6M27.5 25l6 6M33.5 25l-6 6', thinPen)],
} satisfies Record<string, readonly Layer[]>;

const mouths = {
  smile: [outline('M16.5 35q5.5 4.5 11 0', pen)],
  grin: [
    outline('M15 33h14q0 8-7 8t-7-8z', { fill: '#8E1F1B', line: ink, lineWidth: 2 }),
    round(0.5, { inset: [34, 16.5, 9.8, 16.5], fill: '#FFFFFF' }),
  ],
  flat: [outline('M17 37h10', pen)],
  wavy: [outline('M15.5 38q3-5 6.5-1.5t6.5-1', pen)],
  frown: [outline('M16.5 39q5.5-5 11 0', pen)],
  round: [oval({ inset: [33.5, 18.5, 6, 18.5], fill: '#8E1F1B', line: ink, lineWidth: 1.8 })],
} satisfies Record<string, readonly Layer[]>;

const drop = (path: string): Layer => outline(path, { fill: '#4A9CD0' });
const sweat = drop('M38 19q4.5 7 0 9-4.5-2 0-9z');
const tears = drop('M11 32q3.5 6 0 8-3.5-2 0-8zM33 32q3.5 6 0 8-3.5-2 0-8z');

/** Eyes, mouth and extras, by the number of a face. */
const expressions: readonly (readonly [
  eyes: keyof typeof eyes,
  mouth: keyof typeof mouths,
  extra?: Layer,
])[] = [
  ['laughing', 'grin'],
  ['loving', 'smile'],
  ['angry', 'flat'],
  ['open', 'wavy', sweat],
  ['open', 'smile'],
  ['winking', 'grin'],
  ['sad', 'frown', tears],
  ['asleep', 'round'],
  ['dazed', 'wavy'],
  ['open', 'round'],
  ['laughing', 'smile'],
  ['angry', 'frown', sweat],
  ['loving', 'grin'],
  ['sad', 'smile'],
  ['winking', 'flat'],
  ['dazed', 'round', sweat],
];

const headbands = [cinnabar, '#4A9CD0', '#4C9C78', '#DDA746'];

/** A soldier's face for chat messages, 44 × 48. Every number has its own expression or headband. */
export function soldierFace(number: number, width: number, height: number): Layer {
  // The number must be whole and not negative, as it becomes an index. Number 21 gives row 5,
  // winking with a grin, and headband 1. There are 16 rows and 4 headbands, so faces repeat from
  // 64 on.
  const [eye, mouth, extra] = expressions[number % expressions.length];
  const headband = headbands[Math.floor(number / expressions.length) % headbands.length];
  const skin = across('#FBE0BE', '#F6D3AE', '#E3B084');
  const cheek = { fill: 'rgba(236, 110, 92, 0.55)' };
  // Painted in this order, the face covers the lower part of the hair, and the headband covers the
  // line where they meet.
  const layers: Layer[] = [
    oval({ inset: [1, 14.5, 32, 14.5], fill: '#2A211F' }),
    outline('M6 17q6-7 16-7t16 7v3h-32z', { fill: '#2A211F' }),
    oval({ inset: [12, 3, 1.5, 3], fill: skin, line: ink, lineWidth: 2.2 }),
    outline('M3.5 14.5q18.5-6.5 37 0v5.8q-18.5-5-37 0z', { fill: headband, line: ink, lineWidth: 1.6 }),
    oval({ inset: [30, 29, 10, 7], ...cheek }),
    oval({ inset: [30, 7, 10, 29], ...cheek }),
    ...eyes[eye],
    ...mouths[mouth],
  ];
  // Comes last because tears run over the cheeks.
  if (extra) layers.push(extra);
  // The smaller ratio keeps the whole face inside: a box of 88 × 60 gives 1.25, so the face is 55
  // × 60 and starts at x = 16.5.
  const scale = Math.min(width / 44, height / 48);
  const size = { width: 44 * scale, height: 48 * scale };
  return fitted(44, 48, { x: (width - size.width) / 2, y: (height - size.height) / 2, ...size }, layers);
}
