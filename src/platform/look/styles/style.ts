import type { Quality } from '../colours';
import type { Drawing } from '../paint/bake';
import type { Box } from '../paint/box';
import { down, type Stop } from '../paint/fill';
import { type Layer, round } from '../paint/layer';
import type { Tone } from '../tone';

/** Space for the soft shadow around a drawing, in UI units. */
export const shadowRoom = 12;

/** A style of the skin: how to draw a box of any size. */
export interface Style {
  /**
   * Heights in common use, for styles that can't be stretched vertically. They are drawn in advance, other heights on
   * demand. The first one is the default.
   */
  heights?: readonly number[];
  /** Whether each quality has its own drawing. */
  inQualities?: true;
  /** Whether an event's own colour can replace teal. */
  toned?: true;
  /** Whether it is drawn on first use, because it is rarely visible or contains text in a font that loads late. */
  late?: true;
  /** Returns the pieces from back to front. */
  draw(options: StyleOptions): Piece | readonly Piece[];
}

export interface StyleOptions {
  height: number;
  quality: Quality;
  tone: Tone;
}

/** One texture of a style and its position in the box. */
export interface Piece extends Drawing {
  /** Repeated instead of stretched. */
  tiled?: true;
  /** Returns the position in a box of a given size. Default: the whole box. */
  place?: Place;
}

export type Place = (width: number, height: number) => Box;

/** A drawing with a soft shadow that can be stretched in both directions, except for its edges. */
export function framed(
  edge: number | Piece['slices'],
  layers: readonly Layer[],
  more?: Partial<Piece>,
): Piece {
  const slices = typeof edge === 'number' ? ([edge, edge, edge, edge] as const) : edge!;
  const [left, top, right, bottom] = slices;
  return { width: left + right + 16, height: top + bottom + 16, slices, layers, margin: shadowRoom, ...more };
}

/** A drawing with a fixed height that can be stretched horizontally, except for its ends. */
export function wide(height: number, end: number, layers: readonly Layer[], more?: Partial<Piece>): Piece {
  const half = height / 2;
  return {
    width: 2 * end + 16,
    height,
    slices: [end, half, end, half],
    layers,
    margin: shadowRoom,
    ...more,
  };
}

/** A drawing with a fixed size. */
export function fixed(width: number, height: number, layers: readonly Layer[], more?: Partial<Piece>): Piece {
  return { width, height, layers, margin: shadowRoom, ...more };
}

/** A drawing without edges that is stretched as a whole. */
export function stretched(layers: readonly Layer[], more?: Partial<Piece>): Piece {
  return { width: 16, height: 64, layers, ...more };
}

/** A vertical gradient, which continues a scene's sky, water or darkness. */
export const shaded = (...stops: Stop[]): Style => ({
  draw: () => stretched([round(0, { fill: down(...stops) })]),
});
