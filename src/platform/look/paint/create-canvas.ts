import { DOMAdapter } from 'pixi.js';

/**
 * Creates a canvas, in pixels, whose content becomes a texture. Returns its context. The CPU draws it: a canvas of the
 * graphics card would need memory there, and be read back for the upload.
 */
export function createCanvas(width: number, height: number): CanvasRenderingContext2D {
  const canvas = DOMAdapter.get().createCanvas(width, height) as HTMLCanvasElement;
  return canvas.getContext('2d', { willReadFrequently: true })!;
}
