/*
 * Offers gifts tied to days of the weekend, each claimable once per weekend. `stateOf` derives a
 * gift's state from the clock and the list of claimed gifts, and the info reply, the claim and the
 * badge all rely on it. The list is emptied when first read in a new weekend.
 */
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { weekendAt } from '#features/welfareCenter/weekend';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';

const gifts = playerState('weekendGifts', () => ({ weekend: 0, taken: [] as number[] }));

export default handlers({
  CmdStartWorkInfoReqMsg: player => ({
    vo: rows('startWorkRef').rows.map(row => ({ refId: row.refId, state: stateOf(player, row) })),
  }),

  CmdStartWorkRewardReqMsg(player, { refId }) {
    const row = getRow('startWorkRef', refId);
    const state = stateOf(player, row);
    if (state === TaskState.TaskState_Finished) refuse('已领取');
    if (state !== TaskState.TaskState_Achieved) refuse('不可领取');
    // `takenBy` returns the stored array itself, so this push is what records the claim.
    takenBy(player).push(refId);
    return { refId, reward: player.gain(row.reward) };
  },
});

export function afterRequest(player: Player): void {
  const open = rows('startWorkRef').rows.filter(row => stateOf(player, row) === TaskState.TaskState_Achieved);
  setBadge(player, CmdRedPointType.welfare_startWork, open.length);
}

/** The state of a day's gift, which can be claimed until the end of the weekend. */
function stateOf(player: Player, { refId, dayOfWeek }: RefRow<'startWorkRef'>): TaskState {
  const { now } = player.world;
  const { start, end } = weekendAt(now);
  if (takenBy(player).includes(refId)) return TaskState.TaskState_Finished;
  // Searching from a millisecond before the start lets the weekend's first day be found too.
  const hasCome = TimeUtil.getNextWeekDay(start - 1, dayOfWeek) <= now;
  // An unclaimed gift is `Accepted` both before its day and after the weekend.
  return hasCome && now < end ? TaskState.TaskState_Achieved : TaskState.TaskState_Accepted;
}

function takenBy(player: Player): number[] {
  const state = gifts(player);
  const weekend = weekendAt(player.world.now).start;
  // Changes the stored object in place, as a new one wouldn't reach the player's state.
  if (state.weekend !== weekend) Object.assign(state, { weekend, taken: [] });
  return state.taken;
}
