import type { Quality } from '../colours';
import type { Drawing } from '../paint/bake';
import type { Box } from '../paint/box';
import { down, type Stop } from '../paint/fill';
import { type Layer, round } from '../paint/layer';
import type { Tone } from '../tone';

/** Room for the soft shadow around a drawing. */
export const shadowRoom = 12;

/** A style of the skin: what is drawn for a box that a screen's design fills with it. */
export interface Style {
  /**
   * For what would look wrong when stretched in height: it is drawn at just the height asked for. The heights
   * in common use are drawn with the whole skin; the first of them is taken when none is asked for.
   */
  heights?: readonly number[];
  /** There is one drawing for each quality. */
  inQualities?: true;
  /** Takes an event's own colour in place of teal. */
  toned?: true;
  /** Holds letters of the font that comes last, or is seldom seen: drawn when it is first asked for. */
  late?: true;
  /** The pieces from back to front. */
  draw(options: StyleOptions): Piece | readonly Piece[];
}

export interface StyleOptions {
  height: number;
  quality: Quality;
  tone: Tone;
}

/** One texture of a style and its place in the box. */
export interface Piece extends Drawing {
  /** Repeated, not stretched. */
  tiled?: true;
  /** Where it lies in a box of this size; all over it without this. */
  place?: Place;
}

export type Place = (width: number, height: number) => Box;

/** A drawing with a soft shadow that stretches both ways but for its edges. */
export function framed(
  edge: number | Piece['slices'],
  layers: readonly Layer[],
  more?: Partial<Piece>,
): Piece {
  const slices = typeof edge === 'number' ? ([edge, edge, edge, edge] as const) : edge!;
  const [left, top, right, bottom] = slices;
  return { width: left + right + 16, height: top + bottom + 16, slices, layers, margin: shadowRoom, ...more };
}

/** A drawing of just this height that stretches in width but for its ends. */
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

/** A drawing that keeps its shape. */
export function fixed(width: number, height: number, layers: readonly Layer[], more?: Partial<Piece>): Piece {
  return { width, height, layers, margin: shadowRoom, ...more };
}

/** A ground without edges, stretched as it is. */
export function stretched(layers: readonly Layer[], more?: Partial<Piece>): Piece {
  return { width: 16, height: 64, layers, ...more };
}

/** Nothing but colours from top to bottom: more of a scene's sky, of its water, or of the dark under its roof. */
export const shaded = (...stops: Stop[]): Style => ({
  draw: () => stretched([round(0, { fill: down(...stops) })]),
});
