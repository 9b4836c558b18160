import { loopAnimation } from '#app/game/small-game/bodies';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';

/** Bodies in a row, and the distance between them in pixels. */
const columns = 5;
const gapX = 45;
const gapY = 36;
/** Random offset of a body, in pixels. */
const disorder = 12;

/** The bodies of a group of zombies, sorted from back to front. The front ones die first. */
export class Crowd {
  /** Initial number of bodies. */
  readonly size: number;

  private readonly bodies: Component[] = [];

  constructor(
    private readonly holder: Component,
    icon: string,
    private readonly scale: number,
    size: number,
  ) {
    this.size = size;
    for (let at = size - 1; at >= 0; at--) this.add(icon, at);
  }

  /** Distance from the first row to the last, in pixels. */
  get depth(): number {
    return Math.ceil(this.bodies.length / columns) * gapY;
  }

  /** How far the first row has moved back because bodies in front of it died. */
  get lead(): number {
    return -(this.bodies.at(-1)?.y ?? 0);
  }

  /** Bodies in the first row. */
  front(): Component[] {
    return this.bodies.slice(-columns);
  }

  /**
   * Removes the front bodies until `left` remain. Returns the positions of the removed ones, in the coordinates of the
   * group's parent.
   */
  shrinkTo(left: number): Point[] {
    const fallen = this.bodies.splice(left);
    return fallen.map(body => {
      const { x, y, height } = body;
      FW.UIPackageMgr.deleteObject(body);
      return { x: this.holder.x + x, y: this.holder.y + y - (height * this.scale) / 3 };
    });
  }

  clear(): void {
    this.shrinkTo(0);
  }

  private add(icon: string, at: number): void {
    const body = FW.UIPackageMgr.createCom(icon, 'pool');
    if (!body) return;
    const inRow = Math.min(columns, this.size - at + (at % columns));
    const [column, row] = [at % columns, Math.floor(at / columns)];
    const stray = this.size > 1 ? disorder : 0;
    body.setPivot(0.5, 1, true);
    body.setScale(column % 2 ? -this.scale : this.scale, this.scale);
    body.setPosition(
      (column - (inRow - 1) / 2) * gapX + stray * (Math.random() - 0.5),
      -row * gapY + stray * (Math.random() - 0.5),
    );
    this.holder.addChild(body);
    this.bodies.push(body);
    loopAnimation(body);
  }
}
