import type { enumBattleType } from '#app/enum/battle-type';
import type { Callback } from '#framework/callback';
import { type EventArguments, EventProxy } from '#framework/event-proxy';
import { ScriptObject } from '#framework/script-object';
import { DIEventType } from './di-event-type';

/**
 * What goes with each event. An event that is not listed carries anything. A feature lists its own events beside
 * the code that raises them, and listeners are then checked. The name of a new one goes to the end of `DIEventType`.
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
 * The notices that features send each other inside the client, reached as `DI.DIEvent`. A model raises one when
 * its data changed; screens and models that listen refresh themselves.
 *
 * ```ts
 * DI.DIEvent.addEvent(DIEventType.GEM_LIST, this, this.updateView);
 * DI.DIEvent.dispatchEvent(DIEventType.GEM_LIST);
 * ```
 *
 * Whoever adds a listener removes it again, as a rule in `exit`: destroying the caller does not.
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

  /** Calls the listeners of the event in the order added, and returns when all have returned. */
  dispatchEvent<Type extends DIEventType>(
    type: Type,
    ...values: EventArguments<DIEventPayloads, Type>
  ): void {
    this.eventProxy.execute(type, ...values);
  }
}
