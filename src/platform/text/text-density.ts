import { Signal } from '../signal';

let density = 1;

/** Raised when all texts have to be drawn again: for a display with another density, or after a font has loaded. */
export const textsOutdated = new Signal();

/** Returns the pixels of the display per UI unit. Characters are drawn at exactly this density. */
export function textDensity(): number {
  return density;
}

export function setTextDensity(pixelsPerUnit: number): void {
  if (pixelsPerUnit === density) return;
  density = pixelsPerUnit;
  textsOutdated.raise();
}
