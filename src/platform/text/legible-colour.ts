/** How bright a colour may be on light ground, from 0 to 1. */
const brightest = 0.16;
/** Letters below this are dark, which they are only where the ground is light. */
const dark = 0.2;

/**
 * A colour as it can be read beside letters of another one. Tables and rich texts name colours that suit dark ground:
 * `#18bc1c` for enough, `#ffffff` for the lowest quality. On light ground, where letters are dark, they get darker.
 */
export function legibleColour(colour: string, letters: string | readonly string[]): string {
  const brightness = brightnessOf(colour);
  if (typeof letters !== 'string' || brightnessOf(letters) > dark || brightness <= brightest) return colour;
  const share = (brightest / brightness) ** (1 / 2.2);
  return `#${channelsOf(colour)
    .map(value => hexadecimal(value * share))
    .join('')}`;
}

/** As the eye sees it, which takes green for much brighter than blue. */
function brightnessOf(colour: string): number {
  const [red, green, blue] = channelsOf(colour).map(value => (value / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** From `#rgb` or `#rrggbb`, each from 0 to 255. */
function channelsOf(colour: string): number[] {
  const digits = colour.length === 4 ? colour.replace(/[^#]/g, '$&$&') : colour;
  return [1, 3, 5].map(at => Number.parseInt(digits.slice(at, at + 2), 16));
}

function hexadecimal(value: number): string {
  return Math.round(value).toString(16).padStart(2, '0');
}
