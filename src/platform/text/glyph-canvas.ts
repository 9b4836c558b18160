import { glUploadImageResource, Rectangle } from 'pixi.js';
import { createCanvas } from '../look/paint/create-canvas';
import { UploadingCanvas } from '../look/paint/uploading-canvas';

/** What is sent alone. Reading it out of the sheet would do as well, but some browsers blur what is read. */
let part: CanvasRenderingContext2D | undefined;

/** A canvas that fills little by little and sends only what is new on it to the graphics card. */
export class GlyphCanvas extends UploadingCanvas {
  /** In pixels. Each is part of a row. */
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

  upload(...target: Parameters<UploadingCanvas['upload']>): void {
    const [texture, gl] = target;
    if (!this.sendsChanges || texture.width < 0) {
      glUploadImageResource.upload(this, ...target);
      this.changes.length = 0;
      return;
    }
    part ??= createCanvas(1, 1);
    const { canvas } = part;
    for (const { x, y, width, height } of this.changes) {
      canvas.width = width;
      canvas.height = height;
      part.drawImage(this.resource as HTMLCanvasElement, -x, -y);
      gl.texSubImage2D(texture.target, 0, x, y, texture.format, texture.type, canvas);
    }
  }
}
