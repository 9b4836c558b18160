import type { Renderer, TextureSource } from 'pixi.js';

import { type DrawnPicture, setDrawingHost } from './drawing-host';
import { drawTogether } from './small-drawings';

/** Lets drawings appear in a browser. Called once, as soon as the renderer stands. */
export function showDrawings(renderer: Renderer): void {
  setDrawingHost({
    // `knowDrawings` fills these in.
    packs: [],
    heads: {},
    get density() {
      return renderer.resolution;
    },
    draw: svg => drawTogether(svg, openSvg, drawBeside),
    open: openImage,
    upload(source) {
      renderer.texture.initSource(source);
      keepLines(source);
    },
  });
}

function openSvg(svg: string): Promise<HTMLImageElement> {
  return openImage(`data:image/svg+xml,${encodeURIComponent(svg)}`);
}

async function openImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode();
  return image;
}

/** The images that pixels were made of. */
const drawn = new WeakMap<object, HTMLImageElement>();

/** Makes the pixels of a large drawing beside the game. Handed over as lines, it would hold up a frame until it is drawn. */
async function drawBeside(image: HTMLImageElement): Promise<DrawnPicture> {
  // Not every browser can do that with lines, nor with little memory left: late is better than never.
  const pixels = await createImageBitmap(image).catch(() => undefined);
  if (!pixels) return image;
  drawn.set(pixels, image);
  return pixels;
}

/** The graphics card has the pixels now. Lines take less memory, and bring them back when it has lost them. */
function keepLines(source: TextureSource): void {
  const pixels: ImageBitmap = source.resource;
  const image = drawn.get(pixels);
  if (!image) return;
  source.resource = image;
  pixels.close();
}
