import { deviceTime } from '../time/time';
import { Component } from './component';
import { displaySize } from './display-size';
import { LastTap } from './last-tap';
import { Touch } from './touch';
import { UIEvent, type UIEventType } from './ui-event';
import type { UIObject } from './ui-object';

/** The object that everything on the screen stands in. The stage draws it and hands it the pointer. */
class UIRoot extends Component {
  /** When a finger last touched the display or let go of it, in the device's time. */
  lastTouch = Number.NEGATIVE_INFINITY;

  private readonly touches = new Map<number, Touch>();
  private lastTap: LastTap | undefined;

  constructor() {
    super();
    this.name = 'root';
    this.fitDisplay();
  }

  /** Takes over the display's size. */
  fitDisplay(): void {
    this.setSize(displaySize.width, displaySize.height);
  }

  /** @param id - tells fingers apart. Whoever taps in the player's stead has one below 0 */
  pointerDown(id: number, x: number, y: number): void {
    this.lastTouch = deviceTime();
    const touch = new Touch(id, x, y, this.hitTest(x, y) ?? this);
    this.touches.set(id, touch);
    touch.press();
    this.tell('touchBegin', touch);
  }

  pointerMove(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    touch.x = x;
    touch.y = y;
    this.tell('touchMove', touch);
    if (touch.owner) touch.release();
  }

  pointerUp(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    touch.x = x;
    touch.y = y;
    this.touches.delete(id);
    this.lastTouch = deviceTime();
    touch.release();
    this.tell('touchEnd', touch);
    if (touch.owner) return;
    const tapped = commonParent(touch.target, this.hitTest(x, y) ?? this);
    if (!tapped || tapped.destroyed) return;
    if (id >= 0) {
      if (this.lastTap?.isMeantBy(x, y, tapped)) return;
      this.lastTap = new LastTap(tapped, x, y);
    }
    tapped.bubble(eventOf('click', touch, tapped));
  }

  /** Whether a tap here would still be meant for what lay here a moment ago. Nobody hears it then. */
  isTooSoon(x: number, y: number): boolean {
    return !!this.lastTap?.isMeantBy(x, y, this.hitTest(x, y) ?? this);
  }

  pointerCancel(id: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    touch.release();
    this.tell('touchCancel', touch);
  }

  wheel(x: number, y: number, distance: number): void {
    const target = this.hitTest(x, y) ?? this;
    target.bubble(new UIEvent('wheel', target, x, y, distance));
  }

  private tell(type: UIEventType, touch: Touch): void {
    const event = eventOf(type, touch, touch.target);
    for (const object of touch.path) if (!event.stopped && !object.destroyed) object.receive(event);
  }
}

function eventOf(type: UIEventType, touch: Touch, target: UIObject): UIEvent {
  return new UIEvent(type, target, touch.x, touch.y, undefined, touch);
}

/** The lowest object that holds both: where a finger slid off a key, the tap is not the key's. */
function commonParent(a: UIObject, b: UIObject): UIObject | undefined {
  const above = new Set(b.lineage());
  return [...a.lineage()].find(at => above.has(at));
}

export const root = new UIRoot();
