/**
 * Mutable pair of numbers, in which both coordinates default to 0.
 */
export class Vec2 {
  constructor(
    public x = 0,
    public y = 0,
  ) {}
}
