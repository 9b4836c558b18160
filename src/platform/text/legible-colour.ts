import { channelsOf, hexadecimal } from '../look/colour-channels';
import { mix } from '../look/colours';

/** How bright a colour may be on light ground, from 0 to 1. */
const brightest = 0.16;
/** Letters below this are dark, which they are only where the ground is light. */
const dark = 0.2;
const dimmestOnCell = 0.45;

/**
 * A colour as it can be read beside letters of another one. Tables and rich texts name colours that suit dark ground:
 * `#18bc1c` for enough, `#ffffff` for the lowest quality. On light ground, where letters are dark, they get darker.
 */
export function legibleColour(colour: string, letters: string | readonly string[]): string {
  const brightness = brightnessOf(colour);
  if (typeof letters !== 'string' || brightnessOf(letters) > dark || brightness <= brightest) return colour;
  const share = (brightest / brightness) ** (1 / 2.2);
  return hexadecimal(channelsOf(colour).map(value => value * share));
}

/** The same on cells, whose ground has the colour of a quality: a red number is paler there, or it drowns in red. */
export function legibleOnCell(colour: string): string {
  return brightnessOf(colour) < dimmestOnCell ? mix(colour, '#FFFFFF', 0.45) : colour;
}

/** As the eye sees it, which takes green for much brighter than blue. */
function brightnessOf(colour: string): number {
  const [red, green, blue] = channelsOf(colour).map(value => (value / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
