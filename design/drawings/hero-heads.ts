import { createCanvas, loadImage } from '@napi-rs/canvas';
import { svgDocument } from '#platform/look/drawings/svg';
import { personOf } from '#platform/look/figure/famous-heroes';
import { faces, headCopy } from '#platform/look/figure/large-hero-faces';
import { dyed, robes } from '#platform/look/figure/robes';
import { readDrawing } from './read-drawings';

/** Heroes with a large drawing, and the same in other clothes. */
export const headNames = [...Object.keys(faces), ...Object.keys(robes)];

/** Pixels for a unit of the drawing: enough for a card on a dense display. */
const density = 1.2;
const quality = 0.75;

/** The file that a hero's small copy is made of. */
export function drawingOf(name: string): string {
  return readDrawing(`hero/${personOf(name)}`).file;
}

/** Head and shoulders of a hero's large drawing as a small picture, which lies in its address. */
export async function bakeHead(name: string): Promise<string> {
  const person = personOf(name);
  const { markup } = readDrawing(`hero/${person}`);
  const robe = robes[name];
  const [x, y] = faces[person];
  const { width, height, face } = headCopy;
  const svg = svgDocument(
    robe ? dyed(markup, robe, faces[person]) : markup,
    { x: x - width / 2, y: y - face, width, height },
    density,
  );
  const image = await loadImage(Buffer.from(svg));
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  return canvas.toDataURLAsync('image/webp', quality);
}
