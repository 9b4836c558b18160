import type { Component } from '#platform/ui/component';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';

/** Pixels that a finger has to move before a tap becomes a drag. */
const startDistance = 10;

/** Lets the player drag a map that is larger than the display. The map always covers the whole display. */
export class LandDrag {
  private grip = { x: 0, y: 0 };

  /**
   * @param ground - the free area of the map, which receives touches
   * @param layers - the components that move; the first one has the size of the map
   */
  constructor(
    private readonly display: Component,
    private readonly ground: UIObject,
    private readonly layers: readonly Component[],
  ) {
    ground.opaque = true;
    // Touches on the layers drag the map, too.
    for (const part of [ground, ...layers]) {
      part.setOn('touchBegin', this.begin, this);
      part.setOn('touchMove', this.move, this);
    }
  }

  /** Moves the map's upper left corner as close as possible to a point of the display. */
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
    if (!touch || (touch.capturedBy !== this.ground && touch.distance < startDistance)) return;
    if (!touch.capture(this.ground)) return;
    const finger = this.display.globalToLocal(x, y);
    this.moveTo(finger.x - this.grip.x, finger.y - this.grip.y);
  }
}
