import { mergeExports } from '#app/controller/found-files';
import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { ServerGroupType } from '#app/enum/server-group';
import type { RedDotName } from '#app/game/red-dot/badge-rules';
import type { CmdServerGroupFunctionRspMsg } from '#app/generated/messages';

/** Schedule and state of all contests between servers. */
export type ContestTimes = CmdServerGroupFunctionRspMsg;

/** Entry of a contest between servers: its banner in the hub, and the steps before its first screen opens. */
interface Contest {
  /** Red dot of the banner while the contest can be entered. */
  readonly badge?: RedDotName;
  /** Text of the banner about the schedule. */
  when(times: ContestTimes): string;
  /** Message for players who can't enter now. `undefined` lets them enter. */
  closedReason?(times: ContestTimes): string | undefined;
  /** Group of servers that the player logs in to before the first screen opens. `undefined` skips the login. */
  group?(times: ContestTimes): ServerGroupType | undefined;
  /**
   * Opens the first screen. Without it the contest counts as not available yet.
   *
   * @param parameter - second argument of {@link enterContest}
   */
  readonly open?: (parameter?: unknown) => unknown;
  /** Whether the hub stays open below the first screen. */
  readonly coversHub?: boolean;
}

/**
 * Exports of a file `contest-….ts`, by the names of their functions:
 *
 * ```ts
 * // features/silkRoad/contest-silk-road.ts
 * export default {
 *   silkroad: {
 *     badge: 'RDSilkAll',
 *     when: () => FW.G_W('全天开启'),
 *     closedReason: ({ silk }) => (silk.status === running ? undefined : '【丝绸之路】跨服服务器未开启'),
 *     group: () => ServerGroupType.silk,
 *     open: () => DI.CtrlMgr.getCtrlsilkRoad(road => road.openMainPanel()),
 *   },
 * } satisfies Contests;
 * ```
 *
 * The hub and all jumps use it, so the feature needs no `jumps.ts`. Other code opens the contest with `enterContest`.
 * Requests to the contest's servers go through its model, see `ContestModel`, whose `callClose` logs out again.
 */
export type Contests = { readonly [Name in FunctionName]?: Contest };

const files = import.meta.glob<Contests>('../../../features/*/contest-*.ts', {
  eager: true,
  import: 'default',
});
const contests = mergeExports(files as Record<string, Record<string, Contest>>);

/** Contests by function id. */
export const contestsById: ReadonlyMap<number, Contest> = new Map(
  Object.entries(contests).map(([name, contest]) => [eCARD_FUNCTION_TYPE[name as FunctionName], contest]),
);
