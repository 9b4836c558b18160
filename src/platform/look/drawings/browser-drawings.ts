import type { Renderer } from 'pixi.js';
import { setDrawingHost } from './drawing-host';

/** Lets drawings appear in a browser. Called once, as soon as the renderer stands. */
export function showDrawings(renderer: Renderer): void {
  setDrawingHost({
    // `knowDrawings` fills this in.
    packs: [],
    get density() {
      return renderer.resolution;
    },
    draw: drawImage,
    upload: source => renderer.texture.initSource(source),
  });
}

/**
 * The image itself serves as the texture's picture: it keeps the drawing as lines, and the browser makes pixels
 * of it only while it hands them to the graphics card.
 */
async function drawImage(svg: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  return image;
}
