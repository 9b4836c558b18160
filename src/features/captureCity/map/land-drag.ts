import type { Component } from '#platform/ui/component';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';

/** A finger may tremble this much before a tap becomes a drag. */
const startDistance = 10;

/** Lets fingers move a land that is larger than the display. It never leaves a part of that free. */
export class LandDrag {
  private grip = { x: 0, y: 0 };

  /**
   * @param ground - the free land, which takes fingers
   * @param layers - what moves; the first one is as large as the land
   */
  constructor(
    private readonly display: Component,
    private readonly ground: UIObject,
    private readonly layers: readonly Component[],
  ) {
    ground.opaque = true;
    // What stands on the land moves with it, also under the finger.
    for (const part of [ground, ...layers]) {
      part.setOn('touchBegin', this.begin, this);
      part.setOn('touchMove', this.move, this);
    }
  }

  /** Puts the land's upper left corner as near as it can be to a point of the display. */
  moveTo(x: number, y: number): void {
    const { display, layers } = this;
    const [land] = layers;
    const left = Math.min(Math.max(x, display.width - land.width), 0);
    const top = Math.min(Math.max(y, display.height - land.height), 0);
    for (const layer of layers) layer.setPosition(left, top);
  }

  private begin({ x, y }: UIEvent): void {
    const [land] = this.layers;
    const finger = this.display.globalToLocal(x, y);
    this.grip = { x: finger.x - land.x, y: finger.y - land.y };
  }

  private move({ x, y, touch }: UIEvent): void {
    if (!touch || (touch.owner !== this.ground && touch.distance < startDistance)) return;
    if (!touch.claim(this.ground)) return;
    const finger = this.display.globalToLocal(x, y);
    this.moveTo(finger.x - this.grip.x, finger.y - this.grip.y);
  }
}
