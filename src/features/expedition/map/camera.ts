import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** Seconds in which the picture comes to another place. */
const flightTime = 0.5;
/** Milliseconds in which it makes up for most of the distance to somebody who walks. */
const delay = 220;

/** Keeps somebody on the map in the middle of the picture. */
export class Camera {
  private isHeld = false;

  /**
   * @param view - what scrolls
   * @param stage - what it scrolls over: places are given in its units
   */
  constructor(
    private readonly view: Component,
    private readonly stage: Component,
  ) {
    view.setOn('touchBegin', () => this.hold(true));
    for (const end of ['touchEnd', 'touchCancel'] as const) view.setOn(end, () => this.hold(false));
  }

  /** Ends its flights. */
  get destroyed(): boolean {
    return this.view.destroyed;
  }

  /** A finger moves the picture wherever it wants. */
  private hold(isHeld: boolean): void {
    this.isHeld = isHeld;
    Tween.kill(this);
  }

  /** Flies there. */
  lookAt(x: number, y: number): void {
    const pane = this.view.scrollPane!;
    Tween.kill(this);
    Tween.to([pane.posX, pane.posY], this.scrollTo(x, y), flightTime, {
      target: this,
      ease: 'expoIn',
      onStep: (left, top) => this.place(left, top),
    });
  }

  /** Goes along with somebody who is there now. To be called with every frame. */
  follow(x: number, y: number, elapsed: number): void {
    if (this.isHeld || Tween.isRunning(this)) return;
    const { posX, posY } = this.view.scrollPane!;
    const [left, top] = this.scrollTo(x, y);
    const share = 1 - Math.exp(-elapsed / delay);
    this.place(posX + (left - posX) * share, posY + (top - posY) * share);
  }

  private place(left: number, top: number): void {
    const pane = this.view.scrollPane!;
    pane.setPosX(left);
    pane.setPosY(top);
  }

  private scrollTo(x: number, y: number): [left: number, top: number] {
    const { view, stage } = this;
    const left = stage.x + x * stage.scaleX - view.width / 2;
    const top = stage.y + y * stage.scaleY - view.height / 2;
    return [Math.max(left, 0), Math.max(top, 0)];
  }
}
