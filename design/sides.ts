/*
 * Fills in omitted sides: 5 becomes [5, 5, 5, 5], [1, 2] becomes [1, 2, 1, 2].
 */
import type { Sides } from './element';

export function allSides(sides: Sides = 0): [top: number, right: number, bottom: number, left: number] {
  const [top, right = top, bottom = top, left = right] = typeof sides === 'number' ? [sides] : sides;
  return [top, right, bottom, left];
}
