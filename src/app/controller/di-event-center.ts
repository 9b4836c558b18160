import type { enumBattleType } from '#app/enum/battle-type';
import type { Callback } from '#framework/callback';
import { type EventArguments, EventProxy } from '#framework/event-proxy';
import { ScriptObject } from '#framework/script-object';
import { DIEventType } from './di-event-type';

/**
 * Payload types of the events. Listeners of events that aren't listed here are not type-checked. A feature declares its
 * own events beside the code that raises them. Add the name of a new event at the end of `DIEventType`.
 *
 * ```ts
 * declare module '#app/controller/di-event-center' {
 *   interface DIEventPayloads {
 *     [DIEventType.RANK_UPDATE]: [rankType: number];
 *   }
 * }
 * ```
 */
export interface DIEventPayloads {
  [DIEventType.GOTO_CITY]: [flag?: boolean];
  [DIEventType.OPEN_FIRST_LAYER]: [];
  [DIEventType.PLAYER_END]: [fightType: enumBattleType];
  [DIEventType.REPORT_END_RETURN]: [result: { stageRefId: number; isVictory: boolean }];
  [DIEventType.MAINUI_LEFT_TIP]: [tipKey: string, shown: boolean];
}

/**
 * Event bus between features, available as `DI.DIEvent`. A model raises an event when its data have changed; screens
 * and other models listen and refresh themselves.
 *
 * ```ts
 * DI.DIEvent.addEvent(DIEventType.GEM_LIST, this, this.updateView);
 * DI.DIEvent.dispatchEvent(DIEventType.GEM_LIST);
 * ```
 *
 * Listeners must be removed, usually in `exit`: destroying the caller doesn't do that. `this.listen` of models,
 * controllers and screens removes them by itself.
 */
export class DIEventCenter extends ScriptObject {
  private static current: DIEventCenter | undefined;

  readonly eventProxy = new EventProxy<DIEventPayloads>();

  static get instance(): DIEventCenter {
    DIEventCenter.current ??= new DIEventCenter();
    return DIEventCenter.current;
  }

  addEvent<Type extends DIEventType, Caller>(
    type: Type,
    caller: Caller,
    callback: Callback<Caller, EventArguments<DIEventPayloads, Type>>,
  ): void {
    this.eventProxy.addListener(type, caller, callback);
  }

  removeEvent<Type extends DIEventType, Caller>(
    type: Type,
    caller: Caller,
    callback: Callback<Caller, EventArguments<DIEventPayloads, Type>>,
  ): void {
    this.eventProxy.removeListener(type, caller, callback);
  }

  /** Calls the listeners of the event synchronously, in the order in which they were added. */
  dispatchEvent<Type extends DIEventType>(
    type: Type,
    ...values: EventArguments<DIEventPayloads, Type>
  ): void {
    this.eventProxy.execute(type, ...values);
  }
}
