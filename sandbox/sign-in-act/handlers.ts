/*
 * Counts the days on which the player was present and gives one reward for each. Missed days don't
 * reset the count: it goes on with the next login and stops at the last row of the table. The days
 * counted and the days claimed are kept apart, so rewards can be claimed later and in any order.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdSignInVO } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { setBadge } from '#sandbox/red-dot/badges';

/** Number of days with a login, and the days whose rewards were claimed. */
const signIns = playerState('signIns', () => ({ days: 0, lastDay: 0, taken: [] as number[] }));

const dayCount = rows('signInRef').rows.length;

const isTaken = (player: Player, day: number) => signIns(player).taken.includes(day);

export const displays: Displays = {
  // Present until the rewards of all days have been claimed.
  SIGN_IN_ACT: player => (signIns(player).taken.length < dayCount ? {} : undefined),
};

export default handlers({
  CmdSignInListReqMsg(player) {
    // Comes first, so that the list already includes today.
    countDay(player);
    const { days } = signIns(player);
    // With 3 days counted, this yields 1, 2 and 3.
    const come = Array.from({ length: days }, (_, index) => index + 1);
    return { record: come.map(day => recordOf(player, day)), currentRefId: days };
  },

  CmdSignInReqMsg(player, { signInRefId: day }) {
    const { days, taken } = signIns(player);
    const { reward } = getRow('signInRef', day, 'signInRefId');
    if (day > days) refuse(`登录第${day}天可领取`);
    if (isTaken(player, day)) refuse('已领取');
    taken.push(day);
    player.gain(reward);
    return { record: recordOf(player, day) };
  },
});

/** Counts the new day for players who stay online after midnight, too. */
export const afterRequest = countDay;

function countDay(player: Player): void {
  const signIn = signIns(player);
  const today = player.world.today;
  // Raises the count at most once a day. Further calls on the same day only update the badge.
  if (signIn.lastDay < today) {
    signIn.lastDay = today;
    signIn.days = Math.min(signIn.days + 1, dayCount);
  }
  // The number of unclaimed rewards: 5 days counted and 3 claimed give 2.
  setBadge(player, CmdRedPointType.signin, signIn.days - signIn.taken.length);
}

function recordOf(player: Player, signInRefId: number): Body<CmdSignInVO> {
  // Status 2 means claimed, 1 claimable.
  return { signInRefId, cmdSignInTimes: [{ type: 1, status: isTaken(player, signInRefId) ? 2 : 1 }] };
}
