import { type GlRenderingContext, type GlTexture, Rectangle } from 'pixi.js';
import { createCanvas } from '../look/paint/create-canvas';
import { UploadingCanvas } from '../look/paint/uploading-canvas';

/**
 * Temporary canvas for the changed part. Uploading the whole canvas would make WebKit keep a copy of it, and reading
 * pixels out of it blurs them in some browsers.
 */
let part: CanvasRenderingContext2D | undefined;

/** A canvas that is filled gradually and uploads only its changes to the graphics card. */
export class GlyphCanvas extends UploadingCanvas {
  /** Changed areas in pixels. Each is part of a row. */
  private readonly changes: Rectangle[] = [];
  private sendsChanges = false;

  addChange(x: number, y: number, width: number, height: number): void {
    const change = new Rectangle(x, y, width, height);
    const last = this.changes.at(-1);
    if (last?.y === y) last.enlarge(change);
    else this.changes.push(change);
  }

  uploadChanges(): void {
    this.sendsChanges = true;
    this.update();
    this.sendsChanges = false;
    this.changes.length = 0;
  }

  upload(texture: GlTexture, gl: GlRenderingContext): void {
    const { pixelWidth, pixelHeight } = this;
    const { target, internalFormat, format, type } = texture;
    if (!this.sendsChanges || texture.width < 0) {
      gl.texImage2D(target, 0, internalFormat, pixelWidth, pixelHeight, 0, format, type, null);
      texture.width = pixelWidth;
      texture.height = pixelHeight;
      this.changes.splice(0, Infinity, new Rectangle(0, 0, pixelWidth, pixelHeight));
    }
    part ??= createCanvas(1, 1);
    const { canvas } = part;
    for (const { x, y, width, height } of this.changes.splice(0)) {
      canvas.width = width;
      canvas.height = height;
      part.drawImage(this.resource as HTMLCanvasElement, -x, -y);
      gl.texSubImage2D(target, 0, x, y, format, type, canvas);
    }
  }
}
