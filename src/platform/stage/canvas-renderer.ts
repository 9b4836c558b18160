// Apart from the renderer that nearly every device uses, so that it is downloaded only where it is needed.
import 'pixi.js/graphics';
import 'pixi.js/sprite-nine-slice';
import 'pixi.js/sprite-tiling';
import { CanvasRenderer as PixiCanvasRenderer } from 'pixi.js';
import { greyBlending } from './grey-blending';

/** Draws on a plain canvas, greys what is greyed, and keeps light that adds to what lies below it from spreading to all that follows. */
export class CanvasRenderer extends PixiCanvasRenderer {
  override async init(options: Parameters<PixiCanvasRenderer['init']>[0]): Promise<void> {
    await super.init(options);
    const { canvasContext } = this;
    const setBlendMode = canvasContext.setBlendMode.bind(canvasContext);
    Object.assign(canvasContext.blendModes, { [greyBlending]: 'source-over' });
    canvasContext.setBlendMode = mode => {
      setBlendMode(mode);
      // Nine-slices put the canvas back into its earlier mode without telling, and an equal mode is not set again.
      canvasContext.activeContext.globalCompositeOperation = canvasContext.blendModes[mode] ?? 'source-over';
      canvasContext.activeContext.filter = mode === greyBlending ? 'grayscale(1)' : 'none';
    };
  }
}
