/** State of a cell in a path search. */
export class PathNode {
  /** Cost from the start, estimated cost to the goal, and their sum. */
  g = 0;
  h = 0;
  f = 0;
  /** Previous cell of the path. */
  parent: PathNode | undefined;
  /** −1 if the cell is blocked. */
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
