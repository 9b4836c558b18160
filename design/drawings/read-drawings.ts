import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { DrawingBox } from '#platform/look/drawings/drawing-host';

const art = fileURLToPath(new URL('../../art/', import.meta.url));

/** A drawing as it is sent to the client. */
export interface DrawingFile {
  file: string;
  box: DrawingBox;
  /** Content of the `svg` element. */
  markup: string;
}

export function drawingFolders(): string[] {
  return readdirSync(art, { withFileTypes: true })
    .filter(entry => entry.isDirectory() && readdirSync(art + entry.name).some(isDrawing))
    .map(entry => entry.name)
    .sort();
}

/** Drawings of one folder by name: `readDrawings('city').shop` is `art/city/shop.svg`. */
export function readDrawings(folder: string): Record<string, DrawingFile> {
  const files = readdirSync(art + folder)
    .filter(isDrawing)
    .sort();
  return Object.fromEntries(
    files.map(name => [name.slice(0, -4), readDrawing(`${folder}/${name.slice(0, -4)}`)]),
  );
}

function isDrawing(name: string): boolean {
  return name.endsWith('.svg');
}

/** @param path - `city/shop` */
export function readDrawing(path: string): DrawingFile {
  const file = `${art}${path}.svg`;
  const [, attributes, markup] = /<svg([^>]*)>(.*)<\/svg>/s.exec(readFileSync(file, 'utf8')) ?? [];
  const [x, y, width, height] = numbers(attributes, 'viewBox');
  if (!height) throw new Error(`${file} has no viewBox`);
  const rows = numbers(attributes, 'data-rows');
  return { file, box: [x, y, width, height, ...rows] as unknown as DrawingBox, markup: shorten(markup) };
}

function numbers(attributes: string | undefined, name: string): number[] {
  const value = new RegExp(`${name}="([^"]*)"`).exec(attributes ?? '')?.[1];
  return value ? value.trim().split(/\s+/).map(Number) : [];
}

/** Removes comments and white space between tags, and writes single quotes, which need no escaping in JSON. */
function shorten(markup: string): string {
  return markup
    .replace(/<!--.*?-->/gs, '')
    .replace(/>\s+</g, '><')
    .replace(/"/g, "'")
    .trim();
}
