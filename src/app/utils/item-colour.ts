import { ItemNameColorType } from '#app/enum/colours';

/** Index 0 is quality 1. */
const colours = Object.values(ItemNameColorType);

/** Returns the colour of goods' names by quality. Qualities above the highest use its colour; 0 has none. */
export function itemColour(quality: number): string | undefined {
  return colours[Math.min(quality, colours.length) - 1];
}
