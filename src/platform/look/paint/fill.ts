import type { Box } from './box';

/** A colour in a gradient, with its position from 0 to 1. Without positions the colours are spread evenly. */
export type Stop = string | readonly [at: number, colour: string];

interface Gradient {
  direction: 'down' | 'across' | 'glow';
  stops: readonly Stop[];
}

export type Fill = string | Gradient;

/** A gradient from top to bottom. */
export const down = (...stops: Stop[]): Gradient => ({ direction: 'down', stops });
/** A gradient from left to right. */
export const across = (...stops: Stop[]): Gradient => ({ direction: 'across', stops });
/** A radial gradient around a light in the upper left. */
export const glow = (...stops: Stop[]): Gradient => ({ direction: 'glow', stops });

/** Returns the canvas style for filling a box. */
export function fillStyle(context: CanvasRenderingContext2D, fill: Fill, box: Box): string | CanvasGradient {
  if (typeof fill === 'string') return fill;
  const gradient = emptyGradient(context, fill, box);
  fill.stops.forEach((stop, index) => {
    const [at, colour] = typeof stop === 'string' ? [index / (fill.stops.length - 1), stop] : stop;
    gradient.addColorStop(at, colour);
  });
  return gradient;
}

function emptyGradient(context: CanvasRenderingContext2D, { direction }: Gradient, box: Box): CanvasGradient {
  const { x, y, width, height } = box;
  if (direction === 'down') return context.createLinearGradient(0, y, 0, y + height);
  if (direction === 'across') return context.createLinearGradient(x, 0, x + width, 0);
  const light = { x: x + 0.4 * width, y: y + 0.3 * height };
  return context.createRadialGradient(light.x, light.y, 0, light.x, light.y, 0.9 * width);
}
