import { onSilk, onTeal } from './colours';
import type { FontFamily } from './fonts';
import { teal } from './tone';

export interface TextStyle {
  family: FontFamily;
  size: number;
  /** One colour, or a gradient from top to bottom. */
  fill: string | readonly string[];
  stroke?: string;
  strokeWidth?: number;
  lineHeight?: number;
  letterSpacing?: number;
  /** Width of the characters, as a share of their usual width. Default: 1. */
  stretch?: number;
}

const brass = ['#FFF6D6', '#F3CC74'] as const;

/** The outline's width is a sixth of the font size. */
const outlined = (family: FontFamily, size: number, fill: TextStyle['fill'], stroke: string): TextStyle => ({
  family,
  size,
  fill,
  stroke,
  strokeWidth: Math.round(size / 6),
});
const plain = (family: FontFamily, size: number, fill: string): TextStyle => ({ family, size, fill });

/** All text styles of the game. Text on a scene always has an outline. */
export const textStyles = {
  /** For title bars and window titles. */
  title: { ...outlined('serif900', 38, brass, teal[9]), letterSpacing: 6 },

  // ---- On silk
  h2: plain('sans700', 30, onSilk.main),
  strong: plain('sans700', 26, onSilk.main),
  body: { ...plain('sans500', 26, onSilk.main), lineHeight: 38 },
  second: plain('sans500', 26, onSilk.second),
  small: plain('sans500', 22, onSilk.second),
  power: plain('sans700', 25, onSilk.power),
  /** The speaker's name, which may lie above a scene. */
  speaker: outlined('sans500', 21, onSilk.main, '#F8EED8'),
  rank: plain('digits900', 38, onSilk.second),
  placeholder: plain('sans500', 26, '#A3916C'),

  // ---- On teal
  onTeal: { ...plain('sans500', 24, onTeal.main), lineHeight: 36 },
  strongOnTeal: plain('sans700', 26, onTeal.main),
  secondOnTeal: plain('sans500', 24, onTeal.second),
  smallOnTeal: plain('sans500', 20, onTeal.second),
  value: plain('sans700', 26, onTeal.value),
  good: plain('sans700', 24, onTeal.good),
  link: plain('sans500', 24, onTeal.value),

  // ---- On buttons and tabs
  primary: plain('sans700', 28, '#4A2A0A'),
  secondary: outlined('sans700', 28, '#FFFFFF', '#0E2E3C'),
  danger: outlined('sans700', 28, '#FFFFFF', '#541510'),
  disabled: plain('sans700', 28, '#55544D'),
  tabOn: plain('sans700', 32, '#4A2A0A'),
  tabOff: plain('sans700', 28, onTeal.main),

  // ---- On scenes, portraits and icons
  outlined: outlined('sans700', 22, '#FFFFFF', teal[9]),
  name: outlined('sans700', 26, onTeal.main, teal[9]),
  count: outlined('sans700', 20, '#FFFFFF', teal[9]),
  /** Below the buttons of the activity bar, which are close together. */
  countdown: { ...outlined('sans700', 18, '#8FE0A5', teal[9]), stretch: 0.74 },
  number: outlined('digits900', 52, brass, teal[9]),
  badge: plain('sans700', 18, '#FFFFFF'),
  card: { ...plain('sans700', 24, '#FFF8E6'), letterSpacing: 2 },
  price: plain('sans700', 28, '#4A2A0A'),
  priceOff: plain('sans700', 28, '#6E6B5E'),
  stamp: plain('sans700', 28, '#3C8A68'),
  stampGold: plain('sans700', 28, '#F6D585'),
  stampGone: plain('sans700', 32, onSilk.second),

  // ---- Lettering above everything
  ribbon: { ...outlined('serif900', 48, brass, teal[9]), letterSpacing: 8 },
  event: { ...outlined('brush400', 160, ['#FFFDF4', '#FFF0C8', '#F0BE62'], teal[9]), strokeWidth: 18 },
  skill: { ...outlined('brush400', 100, ['#FFFDF4', '#FFEFC4'], teal[9]), strokeWidth: 8 },
  hurt: outlined('digits900', 48, ['#FFF6E0', '#FFD9A8'], '#4E0C0C'),
  critical: outlined('digits900', 62, ['#FFE3A0', '#F08A3C'], '#4E0C0C'),
  healed: outlined('digits900', 44, ['#D8FFDE', '#6FD08F'], '#103A2B'),
  shielded: outlined('digits900', 44, ['#E4F6FF', '#7CC0D3'], '#0D2C4B'),
} as const satisfies Record<string, TextStyle>;

export type TextStyleName = keyof typeof textStyles;
