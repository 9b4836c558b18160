import { type Renderer, RendererType } from 'pixi.js';

import { type DrawnPicture, setDrawingHost } from './drawing-host';
import type { DrawnSource } from './drawn-source';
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
      const make = makers.get(source.resource);
      // An open document would take half a megabyte for each picture. Without a graphics card the pixels are still needed.
      if (make && renderer.type === RendererType.WEBGL) (source as DrawnSource).letGo(make);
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

/** How pixels are made once more. */
const makers = new WeakMap<object, () => Promise<DrawnPicture>>();

/** Makes the pixels of a large drawing beside the game. Handed over as lines, it would hold up a frame until it is drawn. */
async function drawBeside(image: HTMLImageElement): Promise<DrawnPicture> {
  // Not every browser can do that with lines, nor with little memory left: late is better than never.
  const pixels = await createImageBitmap(image).catch(() => undefined);
  if (!pixels) return image;
  const { src } = image;
  makers.set(pixels, async () => drawBeside(await openImage(src)));
  return pixels;
}
