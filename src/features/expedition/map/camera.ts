import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** Seconds that the camera takes to fly to another place. */
const flightTime = 0.5;
/** Time constant in milliseconds for following the player. Larger is slower. */
const followTime = 220;

/** Camera of the map. Keeps the player in the middle, unless a finger drags the map. */
export class Camera {
  private isHeld = false;

  /**
   * @param view - the component that scrolls
   * @param stage - its content. All positions are in its coordinates.
   */
  constructor(
    private readonly view: Component,
    private readonly stage: Component,
  ) {
    view.setOn('touchBegin', () => this.hold(true));
    for (const end of ['touchEnd', 'touchCancel'] as const) view.setOn(end, () => this.hold(false));
  }

  /** Read by {@link Tween}: the camera's flights end with the view. */
  get destroyed(): boolean {
    return this.view.destroyed;
  }

  /** Stops the camera while a finger drags the map. */
  private hold(isHeld: boolean): void {
    this.isHeld = isHeld;
    Tween.kill(this);
  }

  /** Flies to a place. */
  lookAt(x: number, y: number): void {
    const pane = this.view.scrollPane!;
    Tween.kill(this);
    Tween.to([pane.posX, pane.posY], this.scrollTo(x, y), flightTime, {
      target: this,
      ease: 'expoIn',
      onStep: (left, top) => this.place(left, top),
    });
  }

  /** Moves closer to a place. Call with every frame to follow the player. */
  follow(x: number, y: number, elapsed: number): void {
    if (this.isHeld || Tween.isRunning(this)) return;
    const { posX, posY } = this.view.scrollPane!;
    const [left, top] = this.scrollTo(x, y);
    const share = 1 - Math.exp(-elapsed / followTime);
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
