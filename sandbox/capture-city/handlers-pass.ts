/*
 * Connects the war's weekly pass to the task, offer and request systems. Task lists, the pass
 * offer and the sale of levels all need `isWarOpen` or take their time span from `week`, so pass
 * tasks and purchase lapse together.
 */
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { warGoods } from '#ref/shared/capture-city-goods';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import { everyDay, type TaskLists, type TaskProgress } from '#sandbox/task/progress';
import { highestLevel, levelOf, updatePass, week } from './pass';
import { isWarOpen, warSetting } from './season';

export const taskLists: TaskLists = {
  [TaskShowType.CityTaskDay]: { isOpen: isWarOpen, cycle: everyDay, expiryMail: false },
  [TaskShowType.CityTaskWeek]: { isOpen: isWarOpen, cycle: week, expiryMail: false },
  [TaskShowType.CityBattlePass]: {
    isOpen: isWarOpen,
    cycle: week,
    expiryMail: false,
    pass: RechargeType.cityPoint,
  },
};

/** The pass must be bought again each week. */
export const offers: OfferKinds = {
  [RechargeType.cityPoint]: {
    // `week` returns milliseconds, while a round is given in seconds.
    round(player) {
      const { start, end } = week(player);
      return { round: 1, start: start / 1000, end: end / 1000 };
    },
    info(player) {
      const bought = offersOfKind(player, RechargeType.cityPoint).bought();
      return { buyInfo: bought.map(offer => ({ ...offer, endTime: week(player).end })) };
    },
  },
};

export const taskProgress: TaskProgress = { cityPassLevel: levelOf };

export const afterRequest = updatePass;

export default handlers({
  /** Sells fewer levels than requested if the pass would exceed the highest one. */
  CmdCityPointLevelBuyReqMsg(player, { level }) {
    if (!isWarOpen(player)) refuse('功能未开启');
    // With a highest level of 50, a player at level 48 who asks for 5 gets 2. At level 50, the
    // result is 0 and the request is refused below.
    const number = Math.min(level, highestLevel() - levelOf(player));
    if (number < 1) refuse('战令已满级');
    // Charges for the reduced number, so the player pays only for levels that are gained.
    player.pay(warSetting('cityPointLevelConsume'), number);
    player.gain({ refId: warGoods.passLevel, number });
  },
});
