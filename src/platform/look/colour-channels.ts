/** Parses `#rgb` or `#rrggbb` to red, green and blue from 0 to 255. */
export function channelsOf(colour: string): number[] {
  const digits = colour.length === 4 ? colour.replace(/[^#]/g, '$&$&') : colour;
  return [1, 3, 5].map(at => Number.parseInt(digits.slice(at, at + 2), 16));
}

/** Formats channels from 0 to 255 as `#rrggbb`, or as `#rrggbbaa` if there is a fourth one for the opacity. */
export function hexadecimal(channels: readonly number[]): string {
  return `#${channels.map(value => Math.round(value).toString(16).padStart(2, '0')).join('')}`;
}
