import { channelsOf, hexadecimal } from './colour-channels';

/**
 * The game's palette: mineral colours on silk. Silk for backgrounds with text, teal for frames and navigation, gold for
 * buttons and rewards, cinnabar for warnings. Higher numbers are darker.
 */
export const silk = { 1: '#FCF5E4', 2: '#F5E9CE', 3: '#E8D6B0', 4: '#CDB384', 5: '#9C8052' } as const;
export const gold = { 1: '#FFF1C2', 3: '#F6D585', 5: '#DDA746', 7: '#9C6B22', 9: '#50330E' } as const;

export const azurite = '#2F7F9C';
export const malachite = '#4C9C78';
export const cinnabar = '#D0432D';
/** Outline of all drawings. */
export const ink = '#241A17';

/** Text colours on silk. */
export const onSilk = { main: '#38281A', second: '#7A6244', power: '#8A5A14' } as const;
/** Text colours on teal. */
export const onTeal = { main: '#F8EDD3', second: '#B8BFAE', value: gold[3], good: '#8FE0A5' } as const;

interface QualityColours {
  light: string;
  middle: string;
  dark: string;
  /** The outline, which is the darkest colour. */
  edge: string;
  /** Text colour of names in this quality: `name` on silk, `nameOnTeal` on teal or a dimmed screen. */
  name: string;
  nameOnTeal: string;
}

const quality = (
  light: string,
  middle: string,
  dark: string,
  edge: string,
  name: string,
  nameOnTeal: string,
): QualityColours => ({ light, middle, dark, edge, name, nameOnTeal });

export const qualities = {
  white: quality('#DDE0DC', '#9AA3A2', '#58625F', '#2E3634', '#58625F', '#F8EDD3'),
  green: quality('#A9DDAE', '#4FA574', '#23644B', '#103A2B', '#2A6A4C', '#6FD08F'),
  blue: quality('#9AD0EC', '#3C8CBF', '#1B4F7E', '#0D2C4B', '#1F5C90', '#5FB8F0'),
  purple: quality('#D9B3EE', '#9560BE', '#562E80', '#2F164B', '#6E3C98', '#C47CFF'),
  orange: quality('#FFD79A', '#E8923A', '#9C4E14', '#572706', '#A8540F', '#FF9A3C'),
  red: quality('#FFB7A2', '#DB4A38', '#8E1F1B', '#4E0C0C', '#B02A20', '#FF5F4A'),
} as const;

export type Quality = keyof typeof qualities;

export const camps = {
  全: '#4A5F66',
  魏: '#2A63A0',
  蜀: '#2C7A5E',
  吴: '#A8352A',
  神: '#B07A1E',
  魔: '#6B3F8C',
  魂: '#3C8490',
} as const;

export type Camp = keyof typeof camps;

/** Mixes two colours of the form `#RRGGBB`. `share` is that of the second one, from 0 to 1. */
export function mix(from: string, to: string, share: number): string {
  const end = channelsOf(to);
  return hexadecimal(channelsOf(from).map((start, index) => start + (end[index] - start) * share));
}

/** Returns a colour with the opacity `share`, from 0 to 1. The colour has the form `#RRGGBB` or `hsl(…)`. */
export function faded(colour: string, share: number): string {
  if (colour.startsWith('hsl(')) return colour.replace('hsl(', 'hsla(').replace(')', `, ${share})`);
  return hexadecimal([...channelsOf(colour), share * 255]);
}
