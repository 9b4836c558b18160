/** A position. The unit depends on the context. */
export interface Point {
  readonly x: number;
  readonly y: number;
}
