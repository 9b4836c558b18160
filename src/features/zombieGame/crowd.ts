import { playBody } from '#app/game/small-game/bodies';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';

/** How many stand side by side, and how far apart. */
const columns = 5;
const gapX = 45;
const gapY = 36;
/** How far bodies stand from where they should. */
const disorder = 12;

/** The bodies of those who come down a lane together, the last ones first. Those who fall are the first. */
export class Crowd {
  /** How many they were. */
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

  /** How far the last ones stand behind the first. */
  get depth(): number {
    return Math.ceil(this.bodies.length / columns) * gapY;
  }

  /** How far the first of them stand behind the place where all began. */
  get lead(): number {
    return -(this.bodies.at(-1)?.y ?? 0);
  }

  /** The bodies in the first row. */
  front(): Component[] {
    return this.bodies.slice(-columns);
  }

  /** Lets only `left` of them stand. Gives where the others stood, in the coordinates of what holds the crowd. */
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
    playBody(body);
  }
}
