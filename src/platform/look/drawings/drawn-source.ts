import { ImageSource } from 'pixi.js';
import { timers } from '../../time/time';
import { type DrawnPicture, drawingHost } from './drawing-host';
import { drawInBackground } from './drawing-turns';
import { freePixels } from './pixels';

/** Milliseconds until pixels that could not be drawn again are tried once more. */
const retryDelay = 15_000;

/** Stands where pixels were. */
let blank: HTMLCanvasElement | undefined;

/**
 * The pixels of a picture. Once the graphics card has them they can go: neither they nor the lines that they were drawn
 * from take memory then.
 */
export class DrawnSource extends ImageSource {
  private isGone = false;

  /** @param draw - makes the pixels once more */
  constructor(
    resource: DrawnPicture,
    resolution: number,
    private readonly draw: () => Promise<DrawnPicture>,
  ) {
    super({ resource, resolution });
  }

  /** Forgets the pixels. Should they be needed once more, the picture is transparent until they are drawn again. */
  letGo(): void {
    this.isGone = true;
    blank ??= Object.assign(document.createElement('canvas'), { width: 1, height: 1 });
    freePixels(this.resource as DrawnPicture);
    this.resource = blank;
  }

  /** The renderer asks for it whenever it is about to upload the pixels. */
  override get resourceWidth(): number {
    if (this.isGone) drawInBackground(() => this.bringBack());
    this.isGone = false;
    return super.resourceWidth;
  }

  private async bringBack(): Promise<void> {
    try {
      const picture = await this.draw();
      if (this.destroyed) return;
      this.resource = picture;
      this.update();
      drawingHost().upload?.(this);
    } catch (error) {
      this.isGone = true;
      timers.after(retryDelay, () => this.unload());
      throw error;
    }
  }
}
