import { RechargeType } from '#app/enum/recharge';
import { CmdRedPointType } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { openingTime } from '#sandbox/core/servers';
import { getRow, rows } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { badgeCovered } from '#sandbox/events/covered-offers';
import { isButtonHidden, updateChangedDisplay } from '#sandbox/events/displays';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsOn, actionsSince } from '#sandbox/task/actions';

/** The current day, and the ids of the rewards that were claimed on it. */
const days = playerState('dailyCharges', () => ({ day: 0, taken: [] as number[], wasHeldBack: false }));

export default handlers({
  CmdDayAccumuRechargeInfoReqMsg: player => ({
    number: chargedOn(player, player.world.today),
    items: taken(player).map(refId => ({ refId, status: 1 })),
  }),

  CmdDayAccumuRechargeTakeReqMsg(player, { refId }) {
    const { number, openDay, reward } = getRow('dayAccumuRechargeRef', refId);
    if (openDay > ageOfServer(player, player.world.today)) refuse('尚未开启');
    if (taken(player).includes(refId)) refuse('已领取');
    if (chargedOn(player, player.world.today) < number) refuse('累充金额不足');
    taken(player).push(refId);
    return { reward: player.gain(reward) };
  },
});

export const displays: Displays = {
  dailyRecharge: () => ({}),
  /** Hidden until the player has paid for the first time, as long as the first charge offer is displayed. */
  ACT_DayFirstCharge(player) {
    const hasPaid = actionsSince(player, 'recharge', 0) > 0;
    return hasPaid || !player.world.rules.displays.FIRST_CHARGE?.(player) ? {} : undefined;
  },
};

export function afterRequest(player: Player): void {
  const waiting = unclaimedRewards(player, player.world.today, taken(player));
  setBadge(player, CmdRedPointType.day_accu_recharge, waiting.length);
  updateChangedDisplay(player, 'ACT_DayFirstCharge');
  days(player).wasHeldBack = isButtonHidden(player, 'dailyRecharge');
  badgeCovered(
    player,
    CmdRedPointType.recharge_daily_first,
    'ACT_DayFirstCharge',
    RechargeType.DailyFirstRecharge,
  );
}

/** Returns the rewards claimed today. After midnight, it mails yesterday's unclaimed rewards first. */
function taken(player: Player): number[] {
  const state = days(player);
  const today = player.world.today;
  if (state.day !== today) {
    const left = state.wasHeldBack ? [] : unclaimedRewards(player, state.day, state.taken);
    const goods = left.flatMap(({ reward }) => reward);
    sendUnclaimedRewards(player, '每日累充', goods, '昨日一轮', (state.day + day) / 1000);
    Object.assign(state, { day: today, taken: [] });
  }
  return state.taken;
}

/** Returns the unclaimed rewards that a day's payments have reached. */
const unclaimedRewards = (player: Player, date: number, taken: readonly number[]) =>
  rows('dayAccumuRechargeRef').rows.filter(
    ({ refId, number, openDay }) =>
      !taken.includes(refId) && openDay <= ageOfServer(player, date) && number <= chargedOn(player, date),
  );

/** Returns a day's payments in tenths of a yuan, including those with vouchers. */
const chargedOn = (player: Player, date: number): number => actionsOn(player, 'recharge', date);

/** Returns the age of the player's server in days, 1 on the first day. */
const ageOfServer = ({ serverId, world }: Player, date: number): number =>
  (date - TimeUtil.getNowDayZero(openingTime(world, serverId))) / day + 1;
