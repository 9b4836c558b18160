/** Red, green and blue from 0 to 255, from `#rgb` or `#rrggbb`. */
export function channelsOf(colour: string): number[] {
  const digits = colour.length === 4 ? colour.replace(/[^#]/g, '$&$&') : colour;
  return [1, 3, 5].map(at => Number.parseInt(digits.slice(at, at + 2), 16));
}

/** Writes channels from 0 to 255 as `#rrggbb`, and with a fourth one for how opaque it is as `#rrggbbaa`. */
export function hexadecimal(channels: readonly number[]): string {
  return `#${channels.map(value => Math.round(value).toString(16).padStart(2, '0')).join('')}`;
}
