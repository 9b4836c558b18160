import { channelsOf, hexadecimal } from '../look/colour-channels';
import { mix } from '../look/colours';

/** Maximum brightness of a colour on a light background, from 0 to 1. */
const brightest = 0.16;
/** Letters below this brightness are dark, which means that the background is light. */
const dark = 0.2;
const dimmestOnCell = 0.45;

/**
 * Darkens a colour on a light background, where letters are dark. Tables and rich texts name colours for a dark
 * background: `#18bc1c` for a sufficient amount, `#ffffff` for the lowest quality.
 *
 * @param letters - the text's normal colour
 */
export function legibleColour(colour: string, letters: string | readonly string[]): string {
  const brightness = brightnessOf(colour);
  if (typeof letters !== 'string' || brightnessOf(letters) > dark || brightness <= brightest) return colour;
  const share = (brightest / brightness) ** (1 / 2.2);
  return hexadecimal(channelsOf(colour).map(value => value * share));
}

/**
 * Lightens a dark colour on an item cell, whose background has the colour of its quality: a red number would be
 * unreadable on red.
 */
export function legibleOnCell(colour: string): string {
  return brightnessOf(colour) < dimmestOnCell ? mix(colour, '#FFFFFF', 0.45) : colour;
}

/** Returns the perceived brightness from 0 to 1. Green looks much brighter than blue. */
function brightnessOf(colour: string): number {
  const [red, green, blue] = channelsOf(colour).map(value => (value / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
