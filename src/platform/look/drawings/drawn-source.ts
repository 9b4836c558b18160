import { ImageSource } from 'pixi.js';
import { type DrawnPicture, drawingHost } from './drawing-host';
import { drawInBackground } from './drawing-turns';

/** Stands where pixels were. */
let blank: HTMLCanvasElement | undefined;

/**
 * The pixels of a picture. Once the graphics card has them they can go: neither they nor the lines that they were drawn
 * from take memory then.
 */
export class DrawnSource extends ImageSource {
  private drawAgain: (() => Promise<DrawnPicture>) | undefined;

  /** Forgets the pixels. Should they be needed once more, the picture is transparent until they are drawn again. */
  letGo(drawAgain: () => Promise<DrawnPicture>): void {
    this.drawAgain = drawAgain;
    blank ??= Object.assign(document.createElement('canvas'), { width: 1, height: 1 });
    (this.resource as ImageBitmap).close();
    this.resource = blank;
  }

  /** The renderer asks for it whenever it is about to upload the pixels. */
  override get resourceWidth(): number {
    const { drawAgain } = this;
    this.drawAgain = undefined;
    if (drawAgain) drawInBackground(() => this.bringBack(drawAgain));
    return super.resourceWidth;
  }

  private async bringBack(draw: () => Promise<DrawnPicture>): Promise<void> {
    const picture = await draw();
    if (this.destroyed) return;
    this.resource = picture;
    this.update();
    drawingHost().upload?.(this);
  }
}
