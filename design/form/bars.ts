/*
 * Builds progress bars and sliders as parts whose starting numbers travel in `userData`, not in
 * the drawn children. The fill is a child named `bar` in both, and the slider adds a `grip`.
 */
import type { Part } from '../element';
import { type PartProperties, part } from './flows';
import { shape, text } from './leaves';

interface BarOptions extends Omit<PartProperties, 'as' | 'skin'> {
  /** Fill of the bar: in progress, completed, or an enemy's HP. Default: `barRun`. */
  skin?: 'barRun' | 'barDone' | 'barEnemy';
  value?: number;
  max?: number;
  /** Shows value and maximum on the bar, such as 5/20. */
  numbers?: boolean;
}

/** A progress bar with an optional text on it. */
export function bar(name: string, title = '', properties: BarOptions = {}): Part {
  const { skin = 'barRun', value, max, numbers, ...rest } = properties;
  const userData = given({ value, max, numbers: numbers && 1 });
  const label = text.outlined('title', title, {
    left: 8,
    right: 8,
    centre: 'y',
    align: 'centre',
    sample: /\d/.test(title),
  });
  // `rest` is spread last, so a caller's `height` or `userData` replaces the one given here;
  // `userData` isn't merged.
  return part(name, { as: 'progress', skin: 'barTrack', height: 26, userData, ...rest }, [
    shape(skin, { name: 'bar' }),
    (title !== '' || numbers) && label,
  ]);
}

export function slider(name: string, properties: Omit<BarOptions, 'numbers'> = {}): Part {
  const { skin = 'barRun', value, max, ...rest } = properties;
  // Track and fill share this place, so the fill covers the track exactly; 16 pixels centred in 36
  // leave 10 above and below.
  const track = { left: 0, right: 0, centre: 'y', height: 16 } as const;
  return part(name, { as: 'slider', height: 36, userData: given({ value, max }), ...rest }, [
    shape('barTrack', track),
    shape(skin, { name: 'bar', ...track }),
    shape('knob', { name: 'grip', width: 36, height: 36 }),
  ]);
}

function given(values: Record<string, number | false | undefined>): Record<string, number> | undefined {
  // Zero is dropped like `false` and `undefined`: `{ value: 0, max: 20 }` becomes `{ max: 20 }`.
  const entries = Object.entries(values).filter((entry): entry is [string, number] => !!entry[1]);
  return entries.length ? Object.fromEntries(entries) : undefined;
}
