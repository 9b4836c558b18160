import { DI } from '#app/controller/di';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** How often the field swings in a second. */
const swings = 17;
const approachTime = 0.12;
const returnTime = 0.32;

/** Moves everything that stands on the battlefield: it trembles under blows, and comes closer for great ones. */
export class Camera {
  private zoom = 1;
  private focus: Point = { x: 0, y: 0 };
  private shift = 0;
  private readonly shaking = {};
  private readonly zooming = {};

  /** @param root - the ground and all who stand on it */
  constructor(private readonly root: Component) {}

  /** Shakes the field, less and less. @param size - how far at first */
  shake(size: number, seconds: number): void {
    Tween.kill(this.shaking);
    Tween.to(0, 1, seconds / this.speed, {
      target: this.shaking,
      ease: 'linear',
      onStep: share => {
        this.shift = size * (1 - share) ** 2 * Math.cos(share * seconds * swings * 2 * Math.PI);
        this.place();
      },
    });
  }

  /** Comes closer to a point of the field and goes back after a while. */
  approach(focus: Point, zoom: number, seconds: number): void {
    Tween.kill(this.zooming);
    this.focus = focus;
    const onStep = (now: number): void => {
      this.zoom = now;
      this.place();
    };
    const { speed, zooming: target } = this;
    Tween.to(this.zoom, zoom, approachTime / speed, { target, ease: 'quadOut', onStep });
    const delay = (approachTime + seconds) / speed;
    Tween.to(zoom, 1, returnTime / speed, { target, delay, ease: 'sineInOut', onStep });
  }

  /** Stands still again at once. */
  rest(): void {
    Tween.kill(this.shaking);
    Tween.kill(this.zooming);
    this.zoom = 1;
    this.shift = 0;
    if (!this.root.destroyed) this.place();
  }

  private get speed(): number {
    return DI.ModelMgr.Modelbattle.battleSpeed;
  }

  private place(): void {
    const { root, zoom, focus, shift } = this;
    root.toCenter();
    root.setScale(zoom, zoom);
    root.setPosition(root.x + focus.x * (1 - zoom) - shift * 0.5, root.y + focus.y * (1 - zoom) + shift);
  }
}
