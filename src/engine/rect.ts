/**
 * Mutable rectangle that stores its four numbers unchecked and unchanged.
 */
export class Rect {
  constructor(
    public x: number,
    public y: number,
    public width: number,
    public height: number,
  ) {}
}
