import { type Renderer, RendererType } from 'pixi.js';

import { type DrawnPicture, setDrawingHost } from './drawing-host';
import { DrawnSource } from './drawn-source';
import { takePixels } from './pixels';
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
      // An open document would take half a megabyte for each picture. Without a graphics card the pixels are still needed.
      if (renderer.type === RendererType.WEBGL && source instanceof DrawnSource) source.letGo();
    },
  });
}

/** As an address of its own, the text of a drawing would stay in the browser's cache. */
async function openSvg(svg: string): Promise<HTMLImageElement> {
  const address = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
  try {
    return await openImage(address);
  } finally {
    URL.revokeObjectURL(address);
  }
}

async function openImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode();
  return image;
}

/** Makes the pixels of a large drawing beside the game. Handed over as lines, it would hold up a frame until it is drawn. */
async function drawBeside(image: HTMLImageElement): Promise<DrawnPicture> {
  // Not every browser can do that with lines, nor with little memory left: late is better than never.
  return takePixels(image).catch(() => image);
}
