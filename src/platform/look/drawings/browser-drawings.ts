import type { Renderer } from 'pixi.js';
import { setDrawingHost } from './drawing-host';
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
    draw: svg => drawTogether(svg, openSvg),
    open: openImage,
    upload: source => renderer.texture.initSource(source),
  });
}

function openSvg(svg: string): Promise<HTMLImageElement> {
  return openImage(`data:image/svg+xml,${encodeURIComponent(svg)}`);
}

/**
 * The image itself serves as the texture's picture: it keeps the drawing as lines, and the browser makes pixels
 * of it only while it hands them to the graphics card.
 */
async function openImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode();
  return image;
}
