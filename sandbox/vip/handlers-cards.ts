import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { offersOfKind } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { sendMail } from '#sandbox/mail/mails';

export const displays: Displays = { Privilege: () => ({}) };

/** Deliveries of a card with daily goods. */
interface Supply {
  /** Time of purchase in seconds. */
  since: number;
  /** Number of days whose goods were sent. */
  sent: number;
}

const supplies = playerState('cardSupplies', () => ({}) as Record<number, Supply>);

/** Maximum number of days whose goods are sent to a returning player. */
const maxBacklogDays = 30;

/** Sends the daily goods of cards by mail, including missed days of expired cards. */
export function afterRequest(player: Player): void {
  const all = supplies(player);
  for (const [refId, supply] of Object.entries(all)) sendDailyRewards(player, Number(refId), supply);
  for (const { refId, time } of offersOfKind(player, RechargeType.Privilege).bought()) {
    if (all[refId]?.since === time || !cardOf(refId).dayReward) continue;
    all[refId] = { since: time, sent: 0 };
    sendDailyRewards(player, refId, all[refId]);
  }
}

function sendDailyRewards(player: Player, refId: number, supply: Supply): void {
  const { name, days = Number.POSITIVE_INFINITY, dayReward = [] } = cardOf(refId);
  const sinceThen = player.world.now - TimeUtil.getNowDayZero(supply.since * 1000);
  const due = Math.min(Math.floor(sinceThen / 1000 / secondsPerDay) + 1, days);
  const number = Math.min(due - supply.sent, maxBacklogDays);
  if (number <= 0) return;
  supply.sent = due;
  const more = refId === PrivilegeType.ZhiZunZhongShenKa ? forVip(player) : [];
  const which = number > 1 ? `${number}日` : '今日';
  sendMail(player, {
    title: `${name}：${which}供奉`,
    content: `主公亲启：<br/>${name}的${which}供奉已送到，请查收。`,
    goods: [...dayReward, ...more].map(goods => ({ ...goods, number: goods.number * number })),
  });
}

const cardOf = (refId: number) => getRow('rechargeTypeRef_801', refId);

/** Additional daily goods of the lifetime card, which depend on the VIP level. */
function forVip({ role }: Player): Goods[] {
  return Object.values(getRow('vipLevelRef', role.vipLevel, 'id').privilegeCardReward ?? {}).at(-1) ?? [];
}
