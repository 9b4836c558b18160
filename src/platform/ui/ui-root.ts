import { deviceTime } from '../time/time';
import { Component } from './component';
import { displaySize } from './display-size';
import { LastTap } from './last-tap';
import { Touch } from './touch';
import { UIEvent, type UIEventType } from './ui-event';
import type { UIObject } from './ui-object';

/** The root of all UI objects. The stage draws it and passes it the pointer events. */
class UIRoot extends Component {
  /** Device time of the latest touch or release, in milliseconds. */
  lastTouch = Number.NEGATIVE_INFINITY;

  private readonly touches = new Map<number, Touch>();
  private lastTap: LastTap | undefined;

  constructor() {
    super();
    this.name = 'root';
    this.fitDisplay();
  }

  /** Adapts the root to the display's size. */
  fitDisplay(): void {
    this.setSize(displaySize.width, displaySize.height);
  }

  /**
   * @param id - distinguishes fingers. Negative for taps that code makes, which the check for accidental taps ignores.
   */
  pointerDown(id: number, x: number, y: number): void {
    this.lastTouch = deviceTime();
    const touch = new Touch(id, x, y, this.hitTest(x, y) ?? this);
    this.touches.set(id, touch);
    touch.press();
    this.dispatch('touchBegin', touch);
  }

  pointerMove(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    touch.x = x;
    touch.y = y;
    this.dispatch('touchMove', touch);
    if (touch.capturedBy) touch.release();
  }

  pointerUp(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    touch.x = x;
    touch.y = y;
    this.touches.delete(id);
    this.lastTouch = deviceTime();
    touch.release();
    this.dispatch('touchEnd', touch);
    if (touch.capturedBy) return;
    const tapped = commonParent(touch.target, this.hitTest(x, y) ?? this);
    if (!tapped || tapped.destroyed) return;
    if (id >= 0) {
      if (this.lastTap?.isRepeatedBy(x, y, tapped)) return;
      this.lastTap = new LastTap(tapped, x, y);
    }
    tapped.bubble(eventOf('click', touch, tapped));
  }

  /** Whether a tap at this position would be ignored as accidental. See {@link LastTap}. */
  isTooSoon(x: number, y: number): boolean {
    return !!this.lastTap?.isRepeatedBy(x, y, this.hitTest(x, y) ?? this);
  }

  pointerCancel(id: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    touch.release();
    this.dispatch('touchCancel', touch);
  }

  wheel(x: number, y: number, distance: number): void {
    const target = this.hitTest(x, y) ?? this;
    target.bubble(new UIEvent('wheel', target, x, y, distance));
  }

  private dispatch(type: UIEventType, touch: Touch): void {
    const event = eventOf(type, touch, touch.target);
    for (const object of touch.path) if (!event.stopped && !object.destroyed) object.receive(event);
  }
}

function eventOf(type: UIEventType, touch: Touch, target: UIObject): UIEvent {
  return new UIEvent(type, target, touch.x, touch.y, undefined, touch);
}

/**
 * Returns the innermost object that contains both. If a finger slides off a button before it is lifted, the button thus
 * isn't tapped.
 */
function commonParent(a: UIObject, b: UIObject): UIObject | undefined {
  const above = new Set(b.selfAndParents());
  return [...a.selfAndParents()].find(at => above.has(at));
}

export const root = new UIRoot();
