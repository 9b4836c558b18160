/** A place on the screen, in the units of whoever speaks of it. */
export interface Point {
  readonly x: number;
  readonly y: number;
}
