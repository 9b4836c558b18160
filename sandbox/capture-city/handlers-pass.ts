import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { TimeUtil } from '#app/utils/time-util';
import { warGoods } from '#ref/shared/capture-city-goods';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import { sendLapsed } from '#sandbox/task/lapsed';
import { everyDay, type TaskList, type TaskLists, type TaskProgress } from '#sandbox/task/progress';
import { isWarOpen } from './entrance';
import { warSetting } from './season';

const { points, passLevel } = warGoods;

const week: NonNullable<TaskList['cycle']> = ({ world: { now } }) => ({
  start: TimeUtil.getWeekDay(now, 1),
  end: TimeUtil.getNextWeekDay(now, 1),
});

export const taskLists: TaskLists = {
  [TaskShowType.CityTaskDay]: { isOpen: isWarOpen, cycle: everyDay },
  [TaskShowType.CityTaskWeek]: { isOpen: isWarOpen, cycle: week },
  [TaskShowType.CityBattlePass]: { isOpen: isWarOpen, cycle: week, pass: RechargeType.cityPoint },
};

/** The pass is over with its week. */
export const offers: OfferKinds = {
  [RechargeType.cityPoint]: {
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

const passWeek = playerState('city pass', () => ({ start: 0 }));

/** The level of the pass this week. Points that are enough for the next level have raised it by now. */
function levelOf(player: Player): number {
  const state = passWeek(player);
  const { start } = week(player);
  if (state.start !== start) {
    state.start = start;
    for (const refId of [points, passLevel]) {
      if (player.count(refId)) player.pay({ refId, number: player.count(refId) });
    }
  }
  for (;;) {
    const level = player.count(passLevel);
    const needed = getRow('cityPointLevelRef', level, 'level').point;
    if (level >= highestLevel() || player.count(points) < needed) return level;
    player.pay({ refId: points, number: needed });
    player.gain({ refId: passLevel, number: 1 });
  }
}

const highestLevel = (): number => rows('cityPointLevelRef').rows.at(-1)!.level;

export const taskProgress: TaskProgress = { cityPassLevel: levelOf };

/** On Monday the pass begins anew. What the player had reached and not taken comes in a letter. */
export function afterRequest(player: Player): void {
  if (!isWarOpen(player)) return;
  sendLapsed(player, TaskShowType.CityBattlePass, '本周攻城战令');
  levelOf(player);
}

export default handlers({
  /** Near the highest level fewer are sold than asked for. */
  CmdCityPointLevelBuyReqMsg(player, { level }) {
    if (!isWarOpen(player)) refuse('功能未开启');
    const number = Math.min(level, highestLevel() - levelOf(player));
    if (number < 1) refuse('战令已满级');
    player.pay(warSetting('cityPointLevelConsume'), number);
    player.gain({ refId: passLevel, number });
  },
});
