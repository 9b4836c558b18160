import { Signal } from '../signal';

let density = 1;

/** Raised when every text has to be drawn anew: for another display, or because its font has arrived. */
export const textsOutdated = new Signal();

/** Pixels that the display has for a UI unit: characters are drawn for exactly these. */
export function textDensity(): number {
  return density;
}

export function setTextDensity(pixelsPerUnit: number): void {
  if (pixelsPerUnit === density) return;
  density = pixelsPerUnit;
  textsOutdated.raise();
}
