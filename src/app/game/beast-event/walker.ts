import { DI } from '#app/controller/di';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

const youngLord = 330001;
const size = 0.5;
/** Drawing order of the figure: behind everything else in its component. */
const behind = -10_000_000;
/** Seconds for one field. */
const stepTime = 0.2;

/** The player's figure on the board's circular path. */
export class Walker {
  private readonly figure: SoldierAni | undefined;
  /** Index of the current field. */
  private at = 0;

  /** @param point - component that carries the figure and moves between the fields */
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

  /** Moves the figure to a field at once and stops any walk. */
  placeAt(field: number): void {
    Tween.kill(this.point);
    const { x, y } = this.fields[field];
    this.point.setPosition(x, y);
    this.face(field);
    this.figure?.playIdle();
  }

  /** Walks some fields forwards, one by one. */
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

  /** Sets the current field, and turns the figure towards the next one. */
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
