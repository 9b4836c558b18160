// A file of its own, so that only the few devices without WebGL download it.
import 'pixi.js/graphics';
import 'pixi.js/sprite-nine-slice';
import 'pixi.js/sprite-tiling';
import { type NineSliceSprite, CanvasRenderer as PixiCanvasRenderer } from 'pixi.js';
import { greyBlending } from './grey-blending';

/**
 * Renderer for devices without WebGL. Fixes PixiJS's canvas renderer: supports greyed objects, and resets additive
 * blending afterwards.
 */
export class CanvasRenderer extends PixiCanvasRenderer {
  override async init(options: Parameters<PixiCanvasRenderer['init']>[0]): Promise<void> {
    await super.init(options);
    const { canvasContext } = this;
    const setBlendMode = canvasContext.setBlendMode.bind(canvasContext);
    Object.assign(canvasContext.blendModes, { [greyBlending]: 'source-over' });
    canvasContext.setBlendMode = mode => {
      setBlendMode(mode);
      // Nine-slice sprites restore the canvas without telling the renderer, which then wouldn't set an equal mode
      // again.
      canvasContext.activeContext.globalCompositeOperation = canvasContext.blendModes[mode] ?? 'source-over';
      canvasContext.activeContext.filter = mode === greyBlending ? 'grayscale(1)' : 'none';
    };
    const pipe = this.renderPipes.nineSliceSprite as { execute(sprite: NineSliceSprite): void };
    const execute = pipe.execute.bind(pipe);
    pipe.execute = sprite => drawFromPixelToPixel(canvasContext.activeContext, () => execute(sprite));
  }
}

type DrawingContext = Pick<CanvasRenderingContext2D, 'drawImage' | 'getTransform'>;

/**
 * Aligns images to whole pixels while `draw` runs. Otherwise Firefox shows hairlines between the slices of a picture.
 */
export function drawFromPixelToPixel(context: DrawingContext, draw: () => void): void {
  const { drawImage } = context;
  context.drawImage = (image: CanvasImageSource, ...box: number[]) => {
    const { a, b, c, d, e, f } = context.getTransform();
    const [x, y, width, height] = box.slice(4);
    const snap = (place: number, scale: number, start: number) =>
      b || c ? place : (Math.round(place * scale + start) - start) / scale;
    const [left, top] = [snap(x, a, e), snap(y, d, f)];
    const [right, bottom] = [snap(x + width, a, e), snap(y + height, d, f)];
    const source = box.slice(0, 4) as [number, number, number, number];
    drawImage.call(context, image, ...source, left, top, right - left, bottom - top);
  };
  draw();
  context.drawImage = drawImage;
}
