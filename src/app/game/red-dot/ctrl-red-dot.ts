import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { EventProxy } from '#framework/event-proxy';
import type { RedDotType } from './red-dot-type';

/** Tells who shows badges that one has changed. `showBadge` does all of it for a button. */
export class CtrlRedDot extends CtrlBehavior {
  declare static readonly instance: CtrlRedDot;

  /** Its events are the badges. A badge is only evaluated while somebody listens for it. */
  readonly eventProxy = new EventProxy<{ [Type in RedDotType]: [type: RedDotType] }>();
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRedDot: CtrlRedDot;
  }
}
