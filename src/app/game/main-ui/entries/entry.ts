import type { FunctionName } from '#app/enum/function-id';
import type { RedDotName } from '#app/game/red-dot/badge-rules';
import type { OpenFunction } from '#app/game/system-task/jump-targets';
import type { CmdDisplayVO } from '#app/generated/messages';
import type { TableName } from '#app/ref/table-names';

/** What the bar of activities has to know of an offer, an event or a service. Most need little of it. */
export interface Entry {
  /** The reference tables that all this reads. They are loaded with the bar. */
  readonly tables?: readonly TableName[];
  /** What opens: a tap on its button and all other ways lead there. */
  readonly open?: OpenFunction;
  /** Its button is lit while one of these badges is. */
  readonly badges?: readonly RedDotName[];
  /** Says instead whether its button is lit. */
  isLit?(): boolean;

  /** Whether it has a button now. The server may have to say so, too: then this is its record. */
  isShown?(record?: CmdDisplayVO): boolean;
  /** When its time is over, in seconds; nothing or 0 when it has no end. It is asked again when that has come. */
  end?(record: CmdDisplayVO): number | undefined;
  /** The same where its model has to ask the server first. */
  askForEnd?(): Promise<number | undefined>;
  /** What stands below its button, where that is more than the time. */
  text?(secondsLeft: number, record?: CmdDisplayVO): string;
  /** What stands there in place of a time. */
  status?(record?: CmdDisplayVO): string;

  /** Told what the server says of it. */
  onRecord?(record: CmdDisplayVO): void;
  /** Told of a tap on its button, before it opens. */
  onTap?(): void;
  /** Opens by itself when the player has come into the city. */
  readonly offer?: Offer;
}

export interface Offer {
  /** Its place among the offers. Each waits for the one before. */
  readonly place: number;
  /** Gifts greet the player. What is sold waits until he comes home from something. */
  readonly isGift?: boolean;
  /** Loads its screen and gives what opens it, or `undefined` if there is no reason to. */
  find(): Promise<(() => unknown) | undefined>;
}

/**
 * What a file `entry-….ts` of a feature exports: what the bar has to know, by the names of the functions. It may export
 * `badges`, too, for rules that nobody else needs. The picture and the place of the button are a row of
 * `functionActOpenRef` (`ref/shared/event-button.ts`); the server says when it is there (`Displays` in
 * `sandbox/events/activities.ts`).
 *
 * ```ts
 * // features/panda/entry-panda.ts
 * export default {
 *   panda: {
 *     open: () => DI.CtrlMgr.getCtrlPanda(panda => panda.main.load()),
 *     badges: ['RDPandaAll'],
 *   },
 * } satisfies Entries;
 *
 * export const badges = {
 *   RDPandaAll: fromServer(CmdRedPointType.panda),
 * } satisfies BadgeRules;
 * ```
 */
export type Entries = { readonly [Name in FunctionName]?: Entry };
