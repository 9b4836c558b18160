import { ImageSource } from 'pixi.js';
import { timers } from '../../time/time';
import { drawInBackground } from './draw-queue';
import { type DrawnPicture, drawingHost } from './drawing-host';
import { freePixels } from './pixels';

/** Delay before lost pixels are drawn again after a failure, in milliseconds. */
const retryDelay = 15_000;

/** An empty canvas that replaces freed pixels. */
let blank: HTMLCanvasElement | undefined;

/**
 * Source of a texture that can free its pixels after the upload to the graphics card. It draws them again if the card
 * has lost them.
 */
export class DrawnSource extends ImageSource {
  private isGone = false;

  /** @param draw - draws the pixels again */
  constructor(
    resource: DrawnPicture,
    resolution: number,
    private readonly draw: () => Promise<DrawnPicture>,
  ) {
    super({ resource, resolution });
  }

  /** Frees the pixels. If they are needed again, the texture is transparent until they are drawn. */
  release(): void {
    this.isGone = true;
    blank ??= Object.assign(document.createElement('canvas'), { width: 1, height: 1 });
    freePixels(this.resource as DrawnPicture);
    this.resource = blank;
  }

  /** The renderer reads this property when it is about to upload the pixels. */
  override get resourceWidth(): number {
    if (this.isGone) drawInBackground(() => this.restore());
    this.isGone = false;
    return super.resourceWidth;
  }

  private async restore(): Promise<void> {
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
