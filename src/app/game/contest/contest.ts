import { joinFound } from '#app/controller/found-files';
import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { ServerGroupType } from '#app/enum/server-group';
import type { RedDotName } from '#app/game/red-dot/badge-rules';
import type { CmdServerGroupFunctionRspMsg } from '#app/generated/messages';

/** What the server says of all contests: when each is played, and what it is doing. */
export type ContestTimes = CmdServerGroupFunctionRspMsg;

/**
 * The door of a contest between servers: what its banner in the hub says, and all that comes before its first screen.
 */
interface Contest {
  /** Lights its banner while it can be entered. */
  readonly badge?: RedDotName;
  /** What the banner says of when it is played. */
  when(times: ContestTimes): string;
  /** Why nobody can enter now: the player reads it. Without it, or when it gives nothing, he can. */
  obstacle?(times: ContestTimes): string | undefined;
  /** The servers that play it: the player is let in before the first screen opens. Without it that one does without. */
  group?(times: ContestTimes): ServerGroupType | undefined;
  /**
   * Opens the first screen, and gives what it waits for. A contest without it is still to come, and says so.
   *
   * @param parameter - what a caller of {@link enterContest} wants to be led to
   */
  readonly open?: (parameter?: unknown) => unknown;
  /** Its first screen lies over the hub, which closes for all others. */
  readonly coversHub?: boolean;
}

/**
 * What a file `contest-….ts` of a feature exports, by the names of the functions:
 *
 * ```ts
 * // features/silkRoad/contest-silk-road.ts
 * export default {
 *   silkroad: {
 *     badge: 'RDSilkAll',
 *     when: () => FW.G_W('全天开启'),
 *     obstacle: ({ silk }) => (silk.status === running ? undefined : '【丝绸之路】跨服服务器未开启'),
 *     group: () => ServerGroupType.silk,
 *     open: () => DI.CtrlMgr.getCtrlsilkRoad(road => road.openMainPanel()),
 *   },
 * } satisfies Contests;
 * ```
 *
 * That is the whole way in, for the hub and for every jump: no `jumps.ts` is needed. Code goes it with `enterContest`.
 * What the contest then asks other servers goes through its model, see `ContestModel`, whose `callClose` leaves.
 */
export type Contests = { readonly [Name in FunctionName]?: Contest };

const files = import.meta.glob<Contests>('../../../features/*/contest-*.ts', {
  eager: true,
  import: 'default',
});
const contests = joinFound(files as Record<string, Record<string, Contest>>);

/** By their functions. */
export const contestsById: ReadonlyMap<number, Contest> = new Map(
  Object.entries(contests).map(([name, contest]) => [eCARD_FUNCTION_TYPE[name as FunctionName], contest]),
);
