/*
 * Pays rewards for the time a player spends online in a day. That time is summed from the gaps
 * between requests, leaving out gaps too long to count as being online. Claims, the badge and the
 * unclaimed rewards compare the total with the times in the table and exclude ids already taken.
 */
import { CmdRedPointType } from '#app/generated/enums';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import { countRequest } from '#sandbox/task/actions';
import { type Claimables, dailyRewards } from '#sandbox/task/progress';

/** Maximum number of seconds between two requests of an online client. */
const offlineTimeout = 60;

const online = dailyState('online', () => ({ seconds: 0, taken: [] as number[] }));
/**
 * Starts at 0, so the first gap is far above the timeout and adds no time.
 */
const heard = playerState('lastHeard', () => ({ seconds: 0 }));

export default handlers({
  CmdOnlineRewardInfoReqMsg(player) {
    const { seconds, taken } = counted(player);
    return { onlineTimeToday: seconds, cmdOnlineInfo: { receivedId: taken } };
  },

  CmdOnlineRewardTakeReqMsg(player, { refId: ids }) {
    const { seconds, taken } = counted(player);
    const rewards = ids.flatMap(id => {
      const { time, reward } = getRow('onlineRewardRef', id);
      if (taken.includes(id)) refuse('奖励已领取');
      if (time > seconds) refuse('在线时间不足');
      // Noted inside the loop, so an id that appears twice in one request is refused the second
      // time.
      taken.push(id);
      return reward;
    });
    countRequest(player, 'CmdOnlineRewardTakeReqMsg', ids.length);
    return { refId: ids, reward: player.gain(rewards) };
  },
});

export const claimables: Claimables = {
  onlineTime: { ...dailyRewards, rewards: player => unclaimed(player).flatMap(({ reward }) => reward) },
};

export function afterRequest(player: Player): void {
  // Must come first, because unclaimed reads the stored total without updating it.
  counted(player);
  setBadge(player, CmdRedPointType.mainstage_online, unclaimed(player).length);
}

function unclaimed(player: Player) {
  const { seconds, taken } = online(player);
  return rows('onlineRewardRef').rows.filter(({ refId, time }) => time <= seconds && !taken.includes(refId));
}

/** Adds the time since the last request to today's online time. After midnight, only the new day's part counts. */
function counted(player: Player): ReturnType<typeof online> {
  const today = online(player);
  const last = heard(player);
  const { seconds: now, today: midnight } = player.world;
  const passed = now - last.seconds;
  // With the last request at 23:59:50 and this one at 00:00:20, 30 seconds have passed, but only
  // 20 are added to the new day.
  if (passed <= offlineTimeout) today.seconds += Math.min(passed, now - midnight / 1000);
  // Moved on after a long gap too, so that counting resumes with the next request.
  last.seconds = now;
  return today;
}
