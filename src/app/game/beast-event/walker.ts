import { DI } from '#app/controller/di';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

const youngLord = 330001;
const size = 0.5;
/** Whatever else stands on its point is in front of the figure. */
const behind = -10_000_000;
/** Seconds from one field to the next. */
const stepTime = 0.2;

/** The player's figure on a road that leads in a circle. */
export class Walker {
  private readonly figure: SoldierAni | undefined;
  /** The field on which it stands, counted from 0. */
  private at = 0;

  /** @param point - is moved from field to field, and carries the figure */
  constructor(
    private readonly point: Component,
    private readonly fields: readonly UIObject[],
  ) {
    const look = DI.CacheMgr.getCmdPlayer()?.bodyRefId;
    this.figure = (look && SoldierAni.createHero2(look)) || SoldierAni.createHero2(youngLord);
    if (!this.figure) return;
    const { container } = this.figure;
    container.setScale(size, size);
    container.sortingOrder = behind;
    point.addChild(container);
    this.figure.playIdle();
  }

  get field(): number {
    return this.at;
  }

  /** Puts it on a field, wherever it was going. */
  stand(field: number): void {
    Tween.kill(this.point);
    const { x, y } = this.fields[field];
    this.point.setPosition(x, y);
    this.face(field);
    this.figure?.playIdle();
  }

  /** Goes so many fields, one after the other. */
  walk(steps: number, onEnd: () => void): void {
    if (!steps) {
      this.figure?.playIdle();
      onEnd();
      return;
    }
    this.figure?.playMove();
    const from = this.fields[this.at];
    this.face((this.at + 1) % this.fields.length);
    const to = this.fields[this.at];
    Tween.to([from.x, from.y], [to.x, to.y], stepTime, {
      target: this.point,
      onStep: (x, y) => this.point.setPosition(x, y),
      onEnd: () => this.walk(steps - 1, onEnd),
    });
  }

  /** Belongs to a field from now on, and looks towards the next one. */
  private face(field: number): void {
    this.at = field;
    const next = this.fields[(field + 1) % this.fields.length];
    this.point.scaleX = this.fields[field].x > next.x ? -1 : 1;
  }

  destroy(): void {
    Tween.kill(this.point);
    this.figure?.destroy();
  }
}
