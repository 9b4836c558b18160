import { ink } from '../colours';
import { type Dye, dye, hexOf, hueOf } from '../hue';
import type { Box } from '../paint/box';

/** What a drawing's `{tokens}` stand for: `{ side: '#2F7F9C' }`. */
export type DrawingColours = Readonly<Record<string, string>>;

/** Puts colours in the place of `{tokens}`. */
export function colour(markup: string, colours: DrawingColours): string {
  return markup.replace(/\{([\w-]+)\}/g, (_, token: string) => {
    const value = colours[token];
    if (!value) throw new Error(`A drawing asks for the colour ${token}`);
    return value;
  });
}

/** A document that shows `box` of what the markup draws, in whole pixels. */
export function svgDocument(markup: string, box: Box, resolution: number): string {
  const width = Math.ceil(box.width * resolution);
  const height = Math.ceil(box.height * resolution);
  const view = [box.x, box.y, width / resolution, height / resolution].join(' ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}" width="${width}" height="${height}">${markup}</svg>`;
}

/** What is of gold has hues between these. */
const golden = { from: 26, to: 64 };

/** The same drawing in other colours, each turned by so many degrees. Gold stays gold. */
export function turnHue(markup: string, degrees: number): string {
  return markup.replace(/#[\da-f]{6}\b/gi, colour => {
    const own = hueOf(colour);
    const isGold = own.hue >= golden.from && own.hue <= golden.to;
    return isGold ? colour : hexOf({ ...own, hue: (own.hue + degrees) % 360 });
  });
}

/** The same drawing with everything dyed whose hue lies between these. */
export function dyeHues(markup: string, [from, to]: readonly [number, number], colours: Dye): string {
  return markup.replace(/#[\da-f]{6}\b/gi, colour => {
    const own = hueOf(colour);
    return own.saturation > 0 && own.hue >= from && own.hue <= to ? dye(own, colours) : colour;
  });
}

/** Everything in white but for the outlines, for a flash: on light ground nothing else would tell who it is. */
export function whiten(markup: string): string {
  return markup.replace(/ (fill|stroke)=(["'])(?!none).*?\2/g, (all, name: string) =>
    name === 'stroke' && all.includes(ink) ? all : ` ${name}="#FFF"`,
  );
}

/** Thinner outlines, for what is shown more than twice its size. */
export function thinLines(markup: string): string {
  return markup.replace(/ stroke-width=["']([\d.]+)["']/g, (_, width: string) => {
    return ` stroke-width="${Number(width) * 0.72}"`;
  });
}
