// Apart from the renderer that nearly every device uses, so that it is downloaded only where it is needed.
export { CanvasRenderer } from 'pixi.js';
