const drawing = {
  CanvasRenderingContext2D: ['drawImage', 'fill', 'fillRect', 'fillText', 'stroke', 'strokeText'],
  WebGL2RenderingContext: ['drawElements', 'drawArrays', 'texImage2D', 'texSubImage2D'],
};

/**
 * From now on nothing is drawn. Without a graphics card the processor would do it, and only the scripts are to be timed.
 */
export function spareDrawing(): void {
  for (const [name, methods] of Object.entries(drawing)) {
    const { prototype } = Reflect.get(globalThis, name);
    for (const method of methods) prototype[method] = () => {};
  }
}
