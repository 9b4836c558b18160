import { type Cell, neighbours } from '../land/neighbours';
import { PathNode } from './path-node';

/** Pathfinding (A*) over the cells of a land. */
export class GridPathfinder {
  /** Cells by column, then by row. */
  tlPos2: PathNode[][] = [];
  openList: PathNode[] = [];
  closeList: PathNode[] = [];

  protected createNodes(width: number, height: number): void {
    this.tlPos2 = Array.from({ length: width }, (_, x) =>
      Array.from({ length: height }, (_, y) => new PathNode(x, y)),
    );
  }

  protected nodeAt(x: number, y: number): PathNode | undefined {
    return this.tlPos2[x]?.[y];
  }

  /** Clears the last search. Blocked cells stay blocked. */
  resetFGH(): void {
    for (const column of this.tlPos2) for (const node of column) node.reset();
    this.openList = [];
    this.closeList = [];
  }

  /** Returns the goal, linked back to the start by `parent`, or `undefined` if there is no path. Ignores events. */
  protected search(start: Cell, goal: Cell): PathNode | undefined {
    this.resetFGH();
    const first = this.nodeAt(start.x, start.y);
    if (first) this.openList.push(first);
    while (this.openList.length) {
      const [current] = this.openList;
      if (current.x === goal.x && current.y === goal.y) return current;
      for (const place of neighbours(current)) this.visit(place, current, goal);
      this.closeList.push(current);
      this.openList.shift();
      this.openList.sort((one, other) => one.f - other.f);
    }
    return undefined;
  }

  private visit({ x, y }: Cell, from: PathNode, goal: Cell): void {
    const node = this.nodeAt(x, y);
    if (!node || node.type === -1 || this.closeList.includes(node)) return;
    const cost = from.g + this.getDistance2(from, node);
    if (!node.g || node.g > cost) {
      node.g = cost;
      node.parent = from;
    }
    node.h = Math.abs(goal.x - x) + Math.abs(goal.y - y);
    node.f = node.g + node.h;
    if (!this.openList.includes(node)) this.openList.push(node);
  }

  /** All steps cost the same. */
  getDistance2(_from: PathNode, _to: PathNode): number {
    return 1;
  }
}
