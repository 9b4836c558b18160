import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { EventProxy } from '#framework/event-proxy';
import type { RedDotType } from './red-dot-type';

/** Dispatches changes of badges. Use `showBadge` to show one on a button. */
export class CtrlRedDot extends CtrlBehavior {
  declare static readonly instance: CtrlRedDot;

  /** Events are named by badge type. Only badges with a listener are evaluated. */
  readonly eventProxy = new EventProxy<{ [Type in RedDotType]: [type: RedDotType] }>();
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRedDot: CtrlRedDot;
  }
}
