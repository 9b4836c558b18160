import { RechargeType } from '#app/enum/recharge';
import { CmdRedPointType } from '#app/generated/enums';
import { FirstChargeDay } from '#features/activity/first-charge/first-charge-day';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import type { OfferKinds, OfferRules } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import { isPlayerEventOn } from '#sandbox/events/player-event-time';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsSince } from '#sandbox/task/actions';

/** A purchased first charge offer, which pays out on several days. */
interface Step {
  /** Number of the player's login days at the time of the purchase. */
  since: number;
  taken: number[];
}

/** Days after the player's first login on which the offer is displayed. */
const offerDays = 14;

const paid = playerState('firstCharge', () => ({}) as Record<number, Step | undefined>);

const rules: OfferRules = {
  sold(player, { refId }) {
    paid(player)[refId] = { since: daysHere(player), taken: [] };
  },
};

export const offers: OfferKinds = {
  [RechargeType.FirstRecharge]: rules,
  [RechargeType.FirstRechargeshifu]: rules,
};

export default handlers({
  CmdRechargeFirstInfoReqMsg: (player, { refId }) => ({
    refId,
    infos: daysOf(player, refId),
    loginDays: daysHere(player),
  }),

  CmdRechargeFirstRewardReqMsg(player, { refId, day }) {
    const { status } = daysOf(player, refId).find(info => info.day === day) ?? refuse('奖励不存在');
    if (status === FirstChargeDay.Taken) refuse('已领取');
    if (status === FirstChargeDay.Closed) refuse('尚未到领取时间');
    paid(player)[refId]?.taken.push(day);
    const { reward } =
      rows('rechargeFirstRewardRef').where('refId', refId)?.where('day', day)?.rows[0] ??
      refuse('奖励不存在');
    return { refId, dayInfo: { day, status: FirstChargeDay.Taken }, reward: player.gain(reward) };
  },
});

export const displays: Displays = {
  FIRST_CHARGE: player => (isOffered(player) || hasUnclaimedDays(player) ? {} : undefined),
};

/** The offers of kind 3601 have their own badge. */
export function afterRequest(player: Player): void {
  for (const [subType, kind] of ([201, 3601] as const).entries()) {
    const steps = rows(`rechargeTypeRef_${kind}`).rows;
    const open = steps.flatMap(({ refId }) => daysOf(player, refId)).filter(isOpen);
    setBadge(player, CmdRedPointType.firstCharge, open.length, subType);
  }
  updateChangedDisplay(player, 'FIRST_CHARGE');
}

// ---- Daily rewards

function daysOf(player: Player, refId: number): { day: number; status: FirstChargeDay }[] {
  const step = paid(player)[refId];
  const open = step ? daysHere(player) - step.since + 1 : 0;
  const days = rows('rechargeFirstRewardRef').where('refId', refId)?.rows ?? [];
  const statusOf = (day: number): FirstChargeDay => {
    if (step?.taken.includes(day)) return FirstChargeDay.Taken;
    return day <= open ? FirstChargeDay.Open : FirstChargeDay.Closed;
  };
  return days.map(({ day }) => ({ day, status: statusOf(day) }));
}

const isOpen = ({ status }: { status: FirstChargeDay }): boolean => status === FirstChargeDay.Open;

/** Returns the number of days on which the player has logged in, including today. */
const daysHere = (player: Player): number => Math.max(actionsSince(player, 'day', 0), 1);

/** Returns whether the player is new and hasn't bought all first charge offers. */
function isOffered(player: Player): boolean {
  const steps = [...rows('rechargeTypeRef_201').rows, ...rows('rechargeTypeRef_3601').rows];
  return isPlayerEventOn(player, { days: offerDays }) && steps.some(({ refId }) => !paid(player)[refId]);
}

/** Returns whether a purchased offer still has unclaimed days. */
function hasUnclaimedDays(player: Player): boolean {
  const { rows: days } = rows('rechargeFirstRewardRef');
  return days.some(({ refId, day }) => paid(player)[refId]?.taken.includes(day) === false);
}
