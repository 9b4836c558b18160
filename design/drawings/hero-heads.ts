import { createHash } from 'node:crypto';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { svgDocument } from '#platform/look/drawings/svg';
import { companions } from '#platform/look/figure/companions';
import { largeDrawings } from '#platform/look/figure/large-drawing';
import { headCopy } from '#platform/look/figure/large-hero-views';
import { cacheText } from '../../tools/text-cache.mjs';
import { readDrawing } from './read-drawings';

/** Names of companions, and of heroes that have a large drawing. */
export const headNames = [...largeDrawings.keys(), ...Object.keys(companions)];

/** Pixels per unit of a drawing. Sharp enough for a card on a high-density display. */
const density = 1.2;
const quality = 0.75;

/** The SVG files that a small picture is made from. */
export function filesOf(name: string): string[] {
  return partsOf(name).paths.map(path => readDrawing(path).file);
}

function partsOf(name: string) {
  const companion = companions[name];
  if (!companion) return { ...largeDrawings.get(name)!, size: 1 };
  const [x, y, size] = companion.face;
  return { paths: [companion.drawing], face: [x, y], size };
}

/** Draws the area around the face as a small picture. Returns a data URL. */
export async function bakeHead(name: string): Promise<string> {
  const { paths, face, size } = partsOf(name);
  const [x, y] = face;
  const { width, height } = headCopy;
  const svg = svgDocument(
    paths.map(path => readDrawing(path).markup).join(''),
    { x: x - (width / 2) * size, y: y - headCopy.face * size, width: width * size, height: height * size },
    density / size,
  );
  const tint = companions[name]?.tint;
  const key = createHash('md5').update(`${svg} ${tint} ${paint}`).digest('hex');
  return cacheText(`heads/${key}`, () => paint(svg, tint));
}

async function paint(svg: string, tint: string | undefined): Promise<string> {
  const image = await loadImage(Buffer.from(svg));
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  if (tint) {
    context.globalCompositeOperation = 'multiply';
    context.fillStyle = tint;
    context.fillRect(0, 0, image.width, image.height);
    // Restores the transparent areas, which the tint has filled.
    context.globalCompositeOperation = 'destination-in';
    context.drawImage(image, 0, 0);
  }
  return canvas.toDataURLAsync('image/webp', quality);
}
