import { gold, silk } from '../colours';
import { down } from '../paint/fill';
import { notched, outline, round } from '../paint/layer';
import { scales } from './bars';
import { washedHills, wellHills } from './hills';
import { windowFrame } from './metals';
import { fixed, framed, type Style, shadowRoom, stretched, wide } from './style';

const body = down(silk[1], silk[2]);

const clouds =
  'M80 30C104 30 118 36 134 28C146 21 142 7 131 9C122 11 123 21 131 20' +
  'M80 30C56 30 42 36 26 28C14 21 18 7 29 9C38 11 37 21 29 20';

/** A jewel between clouds, at the upper edge of a question. */
const clasp = fixed(
  160,
  54,
  [
    outline(clouds, { line: gold[9], lineWidth: 9 }),
    outline(clouds, { line: down('#FFF1C2', gold[5], gold[7]), lineWidth: 5 }),
    outline('M80 2L107 26L80 50L53 26z', {
      fill: down('#FFF1C2', gold[5], gold[7]),
      line: gold[9],
      lineWidth: 2.5,
      shadow: true,
    }),
    outline('M80 12L96 26L80 40L64 26z', { fill: down('#F2624A', '#A02B1D'), line: gold[9], lineWidth: 2 }),
    outline('M80 15L70 25', { line: 'rgba(255, 255, 255, 0.7)', lineWidth: 2.5 }),
  ],
  { place: width => ({ x: (width - 160) / 2, y: -18, width: 160, height: 54 }) },
);

/** Backgrounds for text, and their frames. */
export const panels = {
  /** Background of a page. */
  silk: {
    toned: true,
    draw: ({ tone }) => [
      stretched([round(0, { fill: down(silk[2], silk[3]) })]),
      ...washedHills(),
      ...(tone.wash ? [stretched([round(0, { fill: tone.wash })])] : []),
    ],
  },

  panel: {
    draw: () =>
      framed(24, [
        round(14, { fill: silk[5], shadow: true }),
        round(12, { inset: 2, fill: body }),
        notched(9, { inset: 8, line: silk[4] }),
      ]),
  },

  /** A sunken area in a panel or page, for settings, costs and attributes. */
  well: {
    draw: () => [
      framed(16, [round(12, { inset: 0.5, fill: down('#E3CFA6', '#EAD9B6'), line: silk[4], lineWidth: 1 })], {
        margin: 1,
      }),
      wellHills,
    ],
  },

  /** A dark panel for a few facts on a scene. */
  tealPanel: {
    toned: true,
    heights: [52],
    draw: ({ height, tone }) =>
      wide(height, 14, [
        round(12, { fill: gold[9], shadow: true }),
        round(11.5, { inset: 0.5, line: gold[7], lineWidth: 1 }),
        round(10.5, { inset: 1.5, fill: down(tone[7], tone[8]) }),
      ]),
  },

  /** A window with a title of 80 above its silk. */
  dialog: {
    toned: true,
    draw: ({ tone }) => [
      framed(
        [40, 102, 40, 40],
        [
          ...windowFrame(tone),
          round(10, { inset: [80, 14, 14, 14], fill: body }),
          notched(10, { inset: [84, 18, 18, 18], line: silk[4] }),
        ],
        { margin: shadowRoom },
      ),
      scales(tone, width => ({ x: 6, y: 6, width: width - 12, height: 74 })),
    ],
  },

  /** A window without a title, for questions. */
  ask: {
    toned: true,
    draw: ({ tone }) => [
      framed(40, [
        ...windowFrame(tone),
        round(10, { inset: 14, fill: body }),
        notched(10, { inset: 22, line: silk[4] }),
      ]),
      clasp,
    ],
  },

  /** A part of a page with a title of 58 above its silk. */
  titledPanel: {
    toned: true,
    draw: ({ tone }) => [
      framed(
        [24, 76, 24, 24],
        [
          round(14, { fill: tone[9], shadow: true }),
          round(12.5, { inset: 1.5, fill: down(...tone.frame) }),
          round(8, { inset: [58, 8, 8, 8], fill: body }),
        ],
      ),
      scales(tone, width => ({ x: 6, y: 3, width: width - 12, height: 55 })),
    ],
  },

  input: {
    draw: () =>
      framed(
        14,
        [round(10, { fill: silk[5] }), round(8.5, { inset: 1.5, fill: down('#F7EDD6', '#FDF6E6') })],
        { margin: 1 },
      ),
  },

  /** A thin separator on silk, horizontal or vertical. */
  line: { draw: () => stretched([round(0, { fill: silk[4] })], { width: 4, height: 4 }) },

  /** Shade over everything below a window. */
  dim: { draw: () => stretched([round(0, { fill: 'rgba(8, 16, 20, 0.7)' })], { width: 4, height: 4 }) },
  /** Shade over everything below a reward. */
  dimDeep: { draw: () => stretched([round(0, { fill: 'rgba(8, 16, 20, 0.86)' })], { width: 4, height: 4 }) },
} satisfies Record<string, Style>;
