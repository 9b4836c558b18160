import './globals';
import { type Canvas, createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { type Container, canvasUtils, DOMAdapter, type ICanvas } from 'pixi.js';
import { finishDrawings } from '#platform/look/drawings/draw-queue';
import { CanvasRenderer } from '#platform/stage/canvas-renderer';

const Context2D = Object.getPrototypeOf(createCanvas(1, 1).getContext('2d')).constructor;

DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as Canvas as unknown as ICanvas,
  getCanvasRenderingContext2D: () => Context2D,
  getFontFaceSet: () => null,
});

keepOnlyPixels();

/** Shared by all pictures, because the renderer caches what it has prepared for a display tree. */
let drawing: Promise<{ canvas: Canvas; renderer: CanvasRenderer }> | undefined;

async function createRenderer(): Promise<{ canvas: Canvas; renderer: CanvasRenderer }> {
  const canvas = Object.assign(createCanvas(1, 1), {
    style: {},
    addEventListener() {},
    removeEventListener() {},
  });
  const renderer = new CanvasRenderer();
  await renderer.init({
    canvas: canvas as unknown as ICanvas,
    backgroundColor: '#0C161B',
    hello: false,
  });
  return { canvas, renderer };
}

/**
 * Tints letters by copying pixels. A canvas keeps everything that was drawn on it, so each tinted letter would retain
 * its whole glyph sheet: gigabytes for some hundred screens.
 */
function keepOnlyPixels(): void {
  const { tintMethod } = canvasUtils;
  canvasUtils.tintMethod = (texture, colour, canvas) => {
    tintMethod(texture, colour, canvas);
    const { width, height } = canvas;
    const context = canvas.getContext('2d')!;
    const pixels = context.getImageData(0, 0, width, height);
    canvas.width = width;
    context.putImageData(pixels, 0, 0);
  };
}

/** Draws a display tree to a canvas. The next call reuses the canvas. */
export async function drawOnCanvas(container: Container, width: number, height: number): Promise<Canvas> {
  await finishDrawings();
  drawing ??= createRenderer();
  const { canvas, renderer } = await drawing;
  renderer.resize(width, height);
  renderer.render({ container });
  return canvas;
}

/** Draws a display tree and returns a PNG. */
export async function drawPng(container: Container, width = 720, height = 1280): Promise<Buffer> {
  return (await drawOnCanvas(container, width, height)).toBuffer('image/png');
}

/** Draws a display tree and returns a canvas with readable pixels. */
export async function drawPixels(
  container: Container,
  width: number,
  height: number,
): Promise<SKRSContext2D> {
  const context = createCanvas(width, height).getContext('2d');
  context.drawImage(await drawOnCanvas(container, width, height), 0, 0);
  return context;
}
