import { guarded } from '../guarded';
import type { Touch } from './touch';
import type { UIObject } from './ui-object';

/** Events of UI objects. Touches and taps bubble from the touched object up to the root. */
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
  /** True after `stop`: parents don't receive the event any more. */
  stopped = false;

  constructor(
    readonly type: UIEventType,
    /** The object where the event was raised. */
    readonly target: UIObject,
    /** Position of the finger in the root's coordinates. */
    readonly x = 0,
    readonly y = 0,
    /** Depends on the type, such as a list's row, a link's address or a wheel's distance. */
    readonly data?: unknown,
    /** The finger, for touches and taps. */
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

  /** Lists are replaced rather than changed, so that listeners may add and remove others while they are called. */
  call(event: UIEvent): void {
    for (const { listener, caller } of this.lists.get(event.type) ?? []) {
      guarded(() => listener.call(caller, event));
    }
  }
}
