/*
 * Runs the altar's draw pool: it limits and records the draws, hands out the boxes that fill up
 * with them, and sets the red point. The pool hooks `check`, `drawn` and `info` serve a draw,
 * while the handlers list records and empty boxes. The total number of draws comes from
 * `drawsFrom`; the state here adds the count of the day, the boxes taken and two record lists.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { altarPoolId } from '#app/enum/summon';
import { CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { setBadge } from '../badges';
import { drawsFrom } from '../draws';
import { dailyState, playerState, sharedState } from '../feature-state';
import { isFunctionOpen } from '../open-functions';
import type { Player } from '../player';
import type { Pools } from '../pools';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { getRow, rows } from '../tables';
import { freeDrawsLeft } from './summon';

interface DrawRecord {
  nickname: string;
  rewardRefId: number;
}

/** The boxes begin anew after so many draws. */
const round = 100;
/**
 * Length of each record list; the oldest entries drop out.
 */
const recordsKept = 50;
const ownRecords = 1;
/** From this quality on everybody hears of it. */
const precious = 5;

const today = dailyState('altarDraws', () => ({ count: 0 }));
/**
 * How often each box was emptied, by its number of draws. This only ever grows, because
 * `claimable` subtracts it from all fillings so far.
 */
const boxes = playerState('altarBoxes', () => ({ taken: {} as Record<number, number> }));
const own = playerState('altarRecords', () => ({ list: [] as DrawRecord[] }));
const everybodys = sharedState('altarRecords', () => ({ list: [] as DrawRecord[] }));

export const pools: Pools = {
  [altarPoolId]: {
    check(player, count) {
      const most = getRow('poolConfigRef', 'dragonGlobalMax', 'key').value;
      // Counts the whole batch: with a limit of 100 and 95 draws made, 5 more pass and 10 are
      // refused.
      if (today(player).count + count > most) refuse('今日祭祀次数不足');
    },

    drawn(player, goods) {
      today(player).count += goods.length;
      const { nickname } = player.role;
      // Reversed because `keep` puts news in front, so the last draw of a batch heads the list.
      const drawn = goods.map(({ refId }) => ({ nickname, rewardRefId: refId })).reverse();
      keep(own(player), drawn);
      keep(
        everybodys(player.world),
        drawn.filter(({ rewardRefId }) => getRow('itemRef_2', rewardRefId).precious! >= precious),
      );
    },

    info(player) {
      const { count, since } = drawsFrom(player, altarPoolId);
      const special = rows('poolRef')
        .where('poolRefId', altarPoolId)!
        .rows.find(({ guarantee }) => guarantee)!;
      // `summonCount` runs from 1 to 100: 100 draws give 99 % 100 + 1 = 100, 101 give 1, and 0
      // stays 0. A class without an entry in `since` still has its full guarantee ahead.
      return {
        // The round that is full is shown until the next one begins.
        summonCount: count && ((count - 1) % round) + 1,
        summonCountDaily: today(player).count,
        remainSpecialTimes: special.guarantee! - (since[special.classRefId] ?? 0),
        boxReward: [...boxRewards().keys()].map(times => ({ times, count: claimable(player, times) })),
      };
    },
  },
};

export default handlers({
  CmdSummonDragonSoulRecordReqMsg: (player, { type }) => ({
    record: (type === ownRecords ? own(player) : everybodys(player.world)).list,
  }),

  CmdSummonDragonSoulTakeRewardReqMsg(player, { count: times }) {
    const reward = boxRewards().get(times) ?? refuse('配置不存在');
    if (!claimable(player, times)) refuse('没有可领取的奖励');
    const { taken } = boxes(player);
    // Each request empties one filling, so a box that was filled twice can be taken twice.
    taken[times] = (taken[times] ?? 0) + 1;
    return { reward: player.gain(reward) };
  },
});

/** A free draw and full boxes light the way to the altar, once it is open. */
export function afterRequest(player: Player): void {
  const waiting = [...boxRewards().keys()].reduce((sum, times) => sum + claimable(player, times), 0);
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.longhun);
  setBadge(player, CmdRedPointType.dragon_soul, isOpen ? waiting + freeDrawsLeft(player, altarPoolId) : 0);
}

export const enter = afterRequest;

function keep(records: { list: DrawRecord[] }, news: readonly DrawRecord[]): void {
  records.list = [...news, ...records.list].slice(0, recordsKept);
}

/** What the boxes hold, by the number of draws that opens each. */
function boxRewards(): Map<number, Goods[]> {
  const { value } = getRow('poolConfigRef', 'dragonBoxReward', 'key');
  // Object keys are strings; as numbers they match the `times` of a request.
  return new Map(Object.entries<Goods[]>(value).map(([times, reward]) => [Number(times), reward]));
}

/** How often a box has been filled and not emptied yet: once in every round. */
function claimable(player: Player, times: number): number {
  const { count } = drawsFrom(player, altarPoolId);
  // A box for 30 draws fills at 30, 130, 230 and so on. After 135 draws that is floor(105 / 100) +
  // 1 = 2 fillings; if one was taken, 1 remains.
  const filled = count < times ? 0 : Math.floor((count - times) / round) + 1;
  return filled - (boxes(player).taken[times] ?? 0);
}
