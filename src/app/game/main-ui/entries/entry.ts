import type { FunctionName } from '#app/enum/function-id';
import type { RedDotName } from '#app/game/red-dot/badge-rules';
import type { OpenFunction } from '#app/game/system-task/jump-targets';
import type { CmdDisplayVO } from '#app/generated/messages';
import type { TableName } from '#app/ref/table-names';

/** Describes a button of the activity bar: an offer, an event or a service. All fields are optional. */
export interface Entry {
  /** Reference tables that this entry reads. They are loaded with the bar. */
  readonly tables?: readonly TableName[];
  /** Opens the feature, from the button and from anywhere else. */
  readonly open?: OpenFunction;
  /** Badges that light the button. */
  readonly badges?: readonly RedDotName[];
  /** Overrides `badges`: returns whether the button is lit. */
  isLit?(): boolean;

  /**
   * Returns whether the button is visible. For functions that the server switches on, `record` is its display record.
   */
  isShown?(record?: CmdDisplayVO): boolean;
  /**
   * Returns the end in seconds, or `undefined` or 0 if there is none. Called again when that time has come, as a new
   * phase may have begun.
   */
  end?(record: CmdDisplayVO): number | undefined;
  /** Requests the end from the server, in seconds. */
  askForEnd?(): Promise<number | undefined>;
  /** Text below the button. Default: the remaining time. */
  text?(secondsLeft: number, record?: CmdDisplayVO): string;
  /** Text below the button that replaces the remaining time. */
  status?(record?: CmdDisplayVO): string;

  /** Called with each new display record. */
  onRecord?(record: CmdDisplayVO): void;
  /** Called when the button is tapped, before the feature opens. */
  onTap?(): void;
  /** Offer that opens automatically on the home screen. */
  readonly offer?: Offer;
}

export interface Offer {
  /** Position among the offers, which open one after the other. */
  readonly order: number;
  /** Gifts open when the player enters the city. Other offers wait until he returns from another screen. */
  readonly isGift?: boolean;
  /** Loads the data of the offer. Returns a function that opens it, or `undefined` if there is nothing to offer. */
  find(): Promise<(() => unknown) | undefined>;
}

/**
 * Entries by function name: the default export of a feature's `entry-….ts`. The file may also export `badges` with
 * rules that no other feature needs. Icon and position of the button are a row of `functionActOpenRef`
 * (`ref/shared/event-button.ts`). The server decides when it is visible (`Displays` in `sandbox/events/activities.ts`).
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
