import type { Component } from '#platform/ui/component';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';

/** Pixels that the map moves for each pixel of the finger. */
const speed = 0.8;
/** Pixels that a finger can move before a tap becomes a drag. */
const startDistance = 10;

/** Moves the map up and down with the finger. */
export class ValleyDrag {
  private readonly ground: UIObject;
  private readonly layer: UIObject;
  private readonly offset: number;
  private fingerY = 0;

  constructor(private readonly screen: Component) {
    this.ground = screen.tm('ld_bg');
    this.layer = screen.tm('middle');
    this.offset = this.ground.y - this.layer.y;
    const surface = screen.tm('com_move');
    surface.opaque = true;
    for (const part of [surface, this.layer]) {
      part.setOn('touchBegin', ({ y }: UIEvent) => {
        this.fingerY = y;
      });
      part.setOn('touchMove', this.move, this);
    }
  }

  private move({ y, touch }: UIEvent): void {
    const way = speed * (y - this.fingerY);
    this.fingerY = y;
    if (!touch || touch.distance < startDistance || !touch.capture(this.layer)) return;
    const room = Math.max(this.ground.height - this.screen.height, 0);
    this.ground.y = Math.min(Math.max(this.ground.y + way, -room), 0);
    this.layer.y = this.ground.y - this.offset;
  }
}
