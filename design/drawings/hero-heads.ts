import { createCanvas, loadImage } from '@napi-rs/canvas';
import { svgDocument } from '#platform/look/drawings/svg';
import { companions } from '#platform/look/figure/companions';
import { personOf } from '#platform/look/figure/famous-heroes';
import { faces, headCopy } from '#platform/look/figure/large-hero-faces';
import { dyed, robes } from '#platform/look/figure/robes';
import { readDrawing } from './read-drawings';

/** Heroes with a large drawing, the same in other clothes, and their companions. */
export const headNames = [...Object.keys(faces), ...Object.keys(robes), ...Object.keys(companions)];

/** Pixels for a unit of a hero's drawing: enough for a card on a dense display. */
const density = 1.2;
const quality = 0.75;

/** The file that a small copy is made of. */
export function drawingOf(name: string): string {
  return readDrawing(pathOf(name)).file;
}

function pathOf(name: string): string {
  return companions[name]?.drawing ?? `hero/${personOf(name)}`;
}

/** What surrounds the face in a large drawing as a small picture, which lies in its address. */
export async function bakeHead(name: string): Promise<string> {
  const { markup } = readDrawing(pathOf(name));
  const robe = robes[name];
  const companion = companions[name];
  const [x, y, size = 1] = companion?.face ?? faces[personOf(name)];
  const { width, height, face } = headCopy;
  const svg = svgDocument(
    robe ? dyed(markup, robe, [x, y]) : markup,
    { x: x - (width / 2) * size, y: y - face * size, width: width * size, height: height * size },
    density / size,
  );
  const image = await loadImage(Buffer.from(svg));
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  if (companion?.tint) {
    context.globalCompositeOperation = 'multiply';
    context.fillStyle = companion.tint;
    context.fillRect(0, 0, image.width, image.height);
    // What was empty stays so.
    context.globalCompositeOperation = 'destination-in';
    context.drawImage(image, 0, 0);
  }
  return canvas.toDataURLAsync('image/webp', quality);
}
