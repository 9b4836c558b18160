/**
 * Sets the globals that PixiJS needs in Node. Import it before anything that imports PixiJS, which reads `navigator`
 * while it loads.
 */
import './own-fonts';
import { createCanvas, Image, Path2D } from '@napi-rs/canvas';

const nothing = (): void => {};

const element = { style: {}, remove: nothing, appendChild: nothing };

const globals: Record<string, unknown> = {
  navigator: { userAgent: 'node', platform: '' },
  HTMLCanvasElement: createCanvas(1, 1).constructor,
  HTMLImageElement: Image,
  Path2D,
  document: {
    body: { contains: () => false },
    createElement: (tag: string) => (tag === 'canvas' ? createCanvas(1, 1) : { ...element }),
    addEventListener: nothing,
    removeEventListener: nothing,
  },
  requestAnimationFrame: () => 0,
  cancelAnimationFrame: nothing,
  addEventListener: nothing,
  removeEventListener: nothing,
  reportError: (error: unknown) => {
    throw error;
  },
};

for (const [name, value] of Object.entries(globals)) {
  if (!(name in globalThis)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}
