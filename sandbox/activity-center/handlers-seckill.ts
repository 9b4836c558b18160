import { RechargeType } from '#app/enum/recharge';
import { CmdRedPointType } from '#app/generated/enums';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import { encode } from '#sandbox/core/wire';
import type { GoodsList } from '#sandbox/economy/goods';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import { sendMail } from '#sandbox/mail/mails';
import { setBadge } from '#sandbox/red-dot/badges';

const kind = RechargeType.Seckill;
const days = 7;

/** Values of the column `number`. */
const [freeGift, singlePack, weekOfPacks] = [0, 1, 2];

/** The bundle that delivers all packs for seven days: start of the first day, and number of delivered days. */
const weeks = playerState('seckillWeek', () => ({ start: 0, delivered: 0 }));

export const offers: OfferKinds = {
  [kind]: {
    lock(player, { number }) {
      const isIncluded =
        number === weekOfPacks ? isRunning(player) : number === singlePack && isDelivering(player);
      return isIncluded ? '七日礼包发放中' : undefined;
    },
    // If the player has already bought a pack today, the bundle starts tomorrow.
    goods: (player, row) =>
      row.number === weekOfPacks ? (hasPackOfToday(player) ? [] : packsOfADay()) : row.reward,
    sold(player, { number }) {
      if (number !== weekOfPacks) return;
      const today = player.world.today;
      const isLate = hasPackOfToday(player);
      Object.assign(weeks(player), { start: isLate ? today + day : today, delivered: isLate ? 0 : 1 });
    },
    info(player) {
      const refId = boughtOf(player, freeGift);
      const sixTime = isRunning(player) ? weeks(player).start / 1000 : 0;
      const message = encode('CmdRechargeExtraSeckill', { refId, sixTime });
      return { extra: { clazzName: 'CmdRechargeExtraSeckill', message } };
    },
  },
};

export default handlers({
  CmdRechargeSeckillRewardReqMsg(player, { refId }) {
    const list = offersOfKind(player, kind);
    const reward = player.gain(list.takeFree(refId));
    return { info: list.info(), reward };
  },
});

export function afterRequest(player: Player): void {
  setBadge(player, CmdRedPointType.ac_recharge_seckill, offersOfKind(player, kind).countFree());
  deliver(player);
}

/** Mails the packs that are due, including those of days on which the player was offline. */
function deliver(player: Player): void {
  const week = weeks(player);
  if (!week.start) return;
  const due = Math.min((player.world.today - week.start) / day + 1, days);
  while (week.delivered < due) {
    week.delivered++;
    const content = `主公，七日礼包第${week.delivered}天的全部礼包已送达。`;
    sendMail(player, { title: '七日礼包', content, goods: packsOfADay() });
  }
}

const table = (): readonly RechargeRow[] => rows('rechargeTypeRef_401').rows;

const packsOfADay = (): GoodsList =>
  table()
    .filter(({ number }) => number === singlePack)
    .flatMap(({ reward }) => reward);

/** Returns the ids of today's purchases of a kind. */
function boughtOf(player: Player, sort: number): number[] {
  const ids = table()
    .filter(({ number }) => number === sort)
    .map(({ refId }) => refId);
  const bought = offersOfKind(player, kind).bought();
  return bought.map(({ refId }) => refId).filter(refId => ids.includes(refId));
}

const hasPackOfToday = (player: Player): boolean => boughtOf(player, singlePack).length > 0;

/** Returns whether the player has a bundle that isn't over. It may start tomorrow. */
const isRunning = (player: Player): boolean => player.world.now < weeks(player).start + days * day;

const isDelivering = (player: Player): boolean =>
  isRunning(player) && weeks(player).start <= player.world.now;
