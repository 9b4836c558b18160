import { ink } from '../colours';
import { type Dye, dye, hexOf, hueOf } from '../hue';
import type { Box } from '../paint/box';

/** Colours for a drawing's `{tokens}`: `{ side: '#2F7F9C' }`. */
export type DrawingColours = Readonly<Record<string, string>>;

/** Replaces the `{tokens}` by colours. Throws if one is missing. */
export function colour(markup: string, colours: DrawingColours): string {
  return markup.replace(/\{([\w-]+)\}/g, (_, token: string) => {
    const value = colours[token];
    if (!value) throw new Error(`A drawing asks for the colour ${token}`);
    return value;
  });
}

/** Returns an SVG document that shows the part `box` of the markup, rounded up to whole pixels. */
export function svgDocument(markup: string, box: Box, resolution: number): string {
  const width = Math.ceil(box.width * resolution);
  const height = Math.ceil(box.height * resolution);
  const view = [box.x, box.y, width / resolution, height / resolution].join(' ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}" width="${width}" height="${height}">${markup}</svg>`;
}

/** Range of hues that counts as gold, in degrees. */
const golden = { from: 26, to: 64 };

/** Rotates the hue of all colours except gold. */
export function turnHue(markup: string, degrees: number): string {
  return markup.replace(/#[\da-f]{6}\b/gi, colour => {
    const own = hueOf(colour);
    const isGold = own.hue >= golden.from && own.hue <= golden.to;
    return isGold ? colour : hexOf({ ...own, hue: (own.hue + degrees) % 360 });
  });
}

/** Changes the colours within a range of hues. */
export function dyeHues(markup: string, [from, to]: readonly [number, number], colours: Dye): string {
  return markup.replace(/#[\da-f]{6}\b/gi, colour => {
    const own = hueOf(colour);
    return own.saturation > 0 && own.hue >= from && own.hue <= to ? dye(own, colours) : colour;
  });
}

/** Makes a drawing white, for a flash. Keeps the outlines, so that its shape is visible on a light background. */
export function whiten(markup: string): string {
  return markup.replace(/ (fill|stroke)=(["'])(?!none).*?\2/g, (all, name: string) =>
    name === 'stroke' && all.includes(ink) ? all : ` ${name}="#FFF"`,
  );
}

/** Makes the outlines thinner, for drawings that are shown at more than twice their size. */
export function thinLines(markup: string): string {
  return markup.replace(/ stroke-width=["']([\d.]+)["']/g, (_, width: string) => {
    return ` stroke-width="${Number(width) * 0.72}"`;
  });
}
