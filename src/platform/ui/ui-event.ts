import { guarded } from '../guarded';
import type { Touch } from './touch';
import type { UIObject } from './ui-object';

/** What the toolkit's objects report. Touches and taps rise from the touched object to the root. */
export type UIEventType =
  | 'touchBegin'
  | 'touchMove'
  | 'touchEnd'
  | 'touchCancel'
  | 'click'
  | 'wheel'
  | 'dragStart'
  | 'dragMove'
  | 'dragEnd'
  | 'drop'
  | 'changed'
  | 'clickItem'
  | 'clickLink'
  | 'scroll'
  | 'scrollEnd'
  | 'pullDown'
  | 'pullUp'
  | 'submit'
  | 'focusIn'
  | 'focusOut'
  | 'sizeChanged'
  | 'positionChanged';

export class UIEvent {
  /** The object whose listeners are being called. */
  current: UIObject;
  /** No listener further up hears of it. */
  stopped = false;

  constructor(
    readonly type: UIEventType,
    /** The object where it happened. */
    readonly target: UIObject,
    /** Where the finger is, in the root's units. */
    readonly x = 0,
    readonly y = 0,
    /** What goes with the type: a list's item, a link's address, a wheel's distance. */
    readonly data?: unknown,
    /** The finger behind a touch or a tap. */
    readonly touch?: Touch,
  ) {
    this.current = target;
  }

  stop(): void {
    this.stopped = true;
  }
}

// biome-ignore lint/suspicious/noExplicitAny: a handler may take what its event hands over, typed by itself
export type UIListener = (event: UIEvent, ...more: any[]) => void;

interface Entry {
  listener: UIListener;
  caller: unknown;
}

/** The listeners of one object. */
export class UIListeners {
  private readonly lists = new Map<UIEventType, Entry[]>();

  has(type: UIEventType): boolean {
    return this.lists.has(type);
  }

  add(type: UIEventType, listener: UIListener, caller: unknown): void {
    const list = this.lists.get(type) ?? [];
    if (list.some(entry => entry.listener === listener && entry.caller === caller)) return;
    this.lists.set(type, [...list, { listener, caller }]);
  }

  remove(type: UIEventType, listener: UIListener, caller: unknown): void {
    const left = (this.lists.get(type) ?? []).filter(
      entry => entry.listener !== listener || entry.caller !== caller,
    );
    if (left.length) this.lists.set(type, left);
    else this.lists.delete(type);
  }

  removeAll(type: UIEventType): void {
    this.lists.delete(type);
  }

  /** Lists are replaced, never changed, so that a listener may add and remove others meanwhile. */
  call(event: UIEvent): void {
    for (const { listener, caller } of this.lists.get(event.type) ?? []) {
      guarded(() => listener.call(caller, event));
    }
  }
}
