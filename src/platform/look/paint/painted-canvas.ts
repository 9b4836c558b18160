import { glUploadImageResource } from 'pixi.js';
import { createCanvas } from './create-canvas';
import { UploadingCanvas } from './uploading-canvas';

interface PaintedCanvasOptions {
  /** Size in pixels. */
  width: number;
  height: number;
  /** Pixels per UI unit. */
  resolution: number;
  /** Whether the graphics card unloads the texture when it hasn't been visible for a while. */
  autoGarbageCollect?: boolean;
}

/**
 * A painted canvas that frees its pixels after the upload to the graphics card. It paints them again if the card has
 * lost them.
 */
export class PaintedCanvas extends UploadingCanvas {
  constructor(
    { width, height, ...options }: PaintedCanvasOptions,
    private readonly paint: (context: CanvasRenderingContext2D) => void,
  ) {
    const context = createCanvas(Math.ceil(width), Math.ceil(height));
    super({ ...options, resource: context.canvas });
    paint(context);
  }

  upload(...target: Parameters<UploadingCanvas['upload']>): void {
    const canvas = this.resource as HTMLCanvasElement;
    if (!canvas.width) {
      canvas.width = this.pixelWidth;
      canvas.height = this.pixelHeight;
      this.paint(canvas.getContext('2d')!);
    }
    glUploadImageResource.upload(this, ...target);
    canvas.width = 0;
    canvas.height = 0;
  }
}
