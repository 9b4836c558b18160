import { ItemNameColorType } from '#app/enum/colours';

/** From quality 1 on. */
const colours = Object.values(ItemNameColorType);

/** The colour of a name of this quality. Qualities above the highest have its colour; 0 has none. */
export function itemColour(quality: number): string | undefined {
  return colours[Math.min(quality, colours.length) - 1];
}
