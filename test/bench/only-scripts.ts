import { pendingDrawings } from '#platform/look/drawings/draw-queue';

const drawing = {
  CanvasRenderingContext2D: ['drawImage', 'fill', 'fillRect', 'fillText', 'stroke', 'strokeText'],
  WebGL2RenderingContext: ['drawElements', 'drawArrays', 'texImage2D', 'texSubImage2D'],
};

/**
 * Stops drawing and logging, so that a page only spends time in scripts. Without a graphics card the CPU would draw,
 * and with DevTools connected each log line takes 0.1 ms. Waits for pending drawings first.
 */
export async function runOnlyScripts(): Promise<void> {
  await pendingDrawings();
  console.log = () => {};
  for (const [name, methods] of Object.entries(drawing)) {
    const { prototype } = Reflect.get(globalThis, name);
    for (const method of methods) prototype[method] = () => {};
  }
  Object.assign(globalThis, { createImageBitmap: blankBitmap });
}

/** Returns an empty bitmap of the requested size. */
async function blankBitmap(
  { width, height }: HTMLImageElement | ImageBitmap,
  _left = 0,
  _top = 0,
  ownWidth = width,
  ownHeight = height,
): Promise<ImageBitmap> {
  return Object.create(ImageBitmap.prototype, {
    width: { value: ownWidth },
    height: { value: ownHeight },
    close: { value: () => {} },
  });
}
