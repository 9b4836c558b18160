import type { Component } from '#platform/ui/component';
import type { Touch } from '#platform/ui/touch';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import type { CityCamera } from './city-camera';

/** A finger that has gone further does not tap any more. */
const tapRange = 12;

interface DragHooks {
  /** A finger came down on the city. */
  onBegin(): void;
  onEnd(): void;
}

/** Lets one finger at a time move the view. It stops where the finger leaves it. */
export class CityDrag {
  private finger: Touch | undefined;
  private fingerX = 0;

  constructor(
    private readonly city: Component,
    private readonly camera: CityCamera,
    private readonly hooks: DragHooks,
  ) {}

  /**
   * Lets fingers that come down on an object move the view. Where such objects lie in each other the inner one counts.
   *
   * @param speed - how far the view goes for each pixel of a finger
   */
  listen(object: UIObject, speed: number): void {
    const move = (event: UIEvent) => this.move(event, speed);
    const end = (event: UIEvent) => this.end(event, speed);
    object.setOn('touchBegin', this.begin, this);
    object.setOn('touchMove', move);
    object.setOn('touchEnd', end);
    object.setOn('touchCancel', end);
  }

  private begin({ x, touch }: UIEvent): void {
    if (this.finger) return;
    this.finger = touch;
    this.fingerX = x;
    this.hooks.onBegin();
  }

  private move({ x, touch }: UIEvent, speed: number): void {
    if (!touch || touch !== this.finger) return;
    this.camera.position += speed * (this.fingerX - x);
    this.fingerX = x;
    if (touch.distance > tapRange) touch.claim(this.city);
  }

  private end(event: UIEvent, speed: number): void {
    if (event.touch !== this.finger) return;
    this.move(event, speed);
    this.finger = undefined;
    this.hooks.onEnd();
  }
}
