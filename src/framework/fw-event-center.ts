import type { Callback } from './callback';
import { EventProxy } from './event-proxy';
import { FWEventType } from './fw-event-type';

interface FWEventPayloads {
  [FWEventType.theNextDay]: [];
  [FWEventType.viewResize]: [];
  [FWEventType.onHide]: [];
  [FWEventType.onShow]: [];
}

/**
 * Events that concern the whole client, reached as `FW.FWEvent`.
 *
 * ```ts
 * FW.FWEvent.eventProxy.addListener(FWEventType.theNextDay, this, this.refresh);
 * FW.FWEvent.setViewResizeEvent(this, this.onViewResize);
 * ```
 */
export class FWEventCenter {
  static readonly instance = new FWEventCenter();

  readonly eventProxy = new EventProxy<FWEventPayloads>();

  setViewResizeEvent<Caller>(caller: Caller, callback: Callback<Caller>): void {
    this.eventProxy.addListener(FWEventType.viewResize, caller, callback);
  }

  removeViewResizeEvent<Caller>(caller: Caller, callback: Callback<Caller>): void {
    this.eventProxy.removeListener(FWEventType.viewResize, caller, callback);
  }

  dispatchViewResizeEvent(): void {
    this.eventProxy.execute(FWEventType.viewResize);
  }

  /** Listens for the client going to the background. */
  addOnHide<Caller>(caller: Caller, callback: Callback<Caller>): void {
    this.eventProxy.addListener(FWEventType.onHide, caller, callback);
  }

  /** Listens for the client coming back to the foreground. */
  addOnShow<Caller>(caller: Caller, callback: Callback<Caller>): void {
    this.eventProxy.addListener(FWEventType.onShow, caller, callback);
  }

  dispatchOnHide(): void {
    this.eventProxy.execute(FWEventType.onHide);
  }

  dispatchOnShow(): void {
    this.eventProxy.execute(FWEventType.onShow);
  }
}
