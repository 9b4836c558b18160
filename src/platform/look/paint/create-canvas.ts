import { DOMAdapter } from 'pixi.js';

/**
 * The context of a new canvas of so many pixels, for what becomes a texture. The processor draws on it: a canvas that the
 * graphics card draws takes memory there, too, and is read back for the upload.
 */
export function createCanvas(width: number, height: number): CanvasRenderingContext2D {
  const canvas = DOMAdapter.get().createCanvas(width, height) as HTMLCanvasElement;
  return canvas.getContext('2d', { willReadFrequently: true })!;
}
