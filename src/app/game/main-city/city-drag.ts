import type { Component } from '#platform/ui/component';
import type { Touch } from '#platform/ui/touch';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import type { CityCamera } from './city-camera';

/** Maximum distance in pixels for a touch to count as a tap. */
const tapRange = 12;

interface DragHooks {
  /** Called when a finger touches the city. */
  onBegin(): void;
  onEnd(): void;
}

/** Moves the view with one finger at a time, without inertia. */
export class CityDrag {
  private finger: Touch | undefined;
  private fingerX = 0;

  constructor(
    private readonly city: Component,
    private readonly camera: CityCamera,
    private readonly hooks: DragHooks,
  ) {}

  /**
   * Lets the player drag the view from an object. For nested objects, the inner one counts.
   *
   * @param speed - pixels that the view moves for each pixel of the finger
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
    if (touch.distance > tapRange) touch.capture(this.city);
  }

  private end(event: UIEvent, speed: number): void {
    if (event.touch !== this.finger) return;
    this.move(event, speed);
    this.finger = undefined;
    this.hooks.onEnd();
  }
}
