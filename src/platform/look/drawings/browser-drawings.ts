import { type Renderer, RendererType } from 'pixi.js';

import { type DrawnPicture, setDrawingHost } from './drawing-host';
import { DrawnSource } from './drawn-source';
import { takePixels } from './pixels';
import { drawTogether } from './small-drawings';

/** Starts the drawing of SVG pictures in a browser. Called once, after the renderer was created. */
export function showDrawings(renderer: Renderer): void {
  setDrawingHost({
    // Filled in by `setKnownDrawings`.
    packs: [],
    heads: {},
    get density() {
      return renderer.resolution;
    },
    draw: svg => drawTogether(svg, openSvg, drawBeside),
    open: openImage,
    upload(source) {
      renderer.texture.initSource(source);
      // An open SVG document takes half a megabyte per picture. The canvas renderer still needs the pixels.
      if (renderer.type === RendererType.WEBGL && source instanceof DrawnSource) source.release();
    },
  });
}

/** False once the page's content security policy has refused a blob URL. */
let allowsBlobs = true;

/** Opens the SVG through a blob URL where the page allows it. A data URL would stay in the browser's cache. */
async function openSvg(svg: string): Promise<HTMLImageElement> {
  if (allowsBlobs) {
    const address = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
    try {
      return await openImage(address);
    } catch {
      allowsBlobs = false;
    } finally {
      URL.revokeObjectURL(address);
    }
  }
  return openImage(`data:image/svg+xml,${encodeURIComponent(svg)}`);
}

async function openImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode();
  return image;
}

/**
 * Draws the pixels of a large drawing in the background. If the image itself were uploaded, drawing it would block a
 * frame.
 */
async function drawBeside(image: HTMLImageElement): Promise<DrawnPicture> {
  // Not every browser can draw an SVG in the background, nor any with little memory left. Then the upload draws it.
  return takePixels(image).catch(() => image);
}
