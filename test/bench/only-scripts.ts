import { drawingsSoFar } from '#platform/look/drawings/drawing-turns';

const drawing = {
  CanvasRenderingContext2D: ['drawImage', 'fill', 'fillRect', 'fillText', 'stroke', 'strokeText'],
  WebGL2RenderingContext: ['drawElements', 'drawArrays', 'texImage2D', 'texSubImage2D'],
};

/**
 * Lets what was asked for be drawn; from then on only scripts take time. Without a graphics card the processor would draw,
 * and while somebody listens from outside, every line in the log takes a tenth of a millisecond.
 */
export async function runOnlyScripts(): Promise<void> {
  await drawingsSoFar();
  console.log = () => {};
  for (const [name, methods] of Object.entries(drawing)) {
    const { prototype } = Reflect.get(globalThis, name);
    for (const method of methods) prototype[method] = () => {};
  }
  Object.assign(globalThis, { createImageBitmap: blankBitmap });
}

/** As large as the picture or the part of it that is asked for, and without pixels. */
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
