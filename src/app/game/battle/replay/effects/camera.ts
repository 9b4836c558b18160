import { DI } from '#app/controller/di';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** Oscillations a second. */
const swings = 17;
const approachTime = 0.12;
const returnTime = 0.32;

/** Shakes the battlefield at hits, and zooms in on strong ones. */
export class Camera {
  private zoom = 1;
  private focus: Point = { x: 0, y: 0 };
  private shift = 0;
  private readonly shaking = {};
  private readonly zooming = {};

  /** @param root - component with the map and all fighters */
  constructor(private readonly root: Component) {}

  /** Shakes the field with decreasing strength. @param size - initial distance in pixels */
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

  /** Zooms in on a point of the field, and out again after some seconds. */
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

  /** Resets the camera at once. */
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
