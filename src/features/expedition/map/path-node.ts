/** A cell as the search for a way sees it. */
export class PathNode {
  /** What the way to it has cost, what is left at most, and both together. */
  g = 0;
  h = 0;
  f = 0;
  /** From where it was reached. */
  parent: PathNode | undefined;
  /** −1 where nobody can go. */
  type: 0 | -1 = 0;

  constructor(
    readonly x: number,
    readonly y: number,
  ) {}

  reset(): void {
    this.f = 0;
    this.g = 0;
    this.h = 0;
    this.parent = undefined;
  }
}
