/*
 * Connects the altar's draw pool to the rest of the game. The single `altar` object handles draws,
 * records and boxes; the pool entry, the request handlers and the badge all go through it and pass
 * the player each time.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { altarPoolId } from '#app/enum/summon';
import { CmdRedPointType } from '#app/generated/enums';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { drawsFrom } from '#sandbox/economy/draws';
import { PoolWithBoxes } from '#sandbox/economy/pool-with-boxes';
import type { Pools } from '#sandbox/economy/pools';
import { setBadge } from '#sandbox/red-dot/badges';
import { freeDrawsLeft } from '#sandbox/summon/handlers';

const ownRecords = 1;
/** Prizes of this quality or above are announced to all players. */
const precious = 5;

const altar = new PoolWithBoxes({
  poolRefId: altarPoolId,
  name: 'altar',
  dailyLimitKey: 'dragonGlobalMax',
  boxRewardsKey: 'dragonBoxReward',
  refusal: '今日祭祀次数不足',
  isNews: refId => getRow('itemRef_2', refId).precious! >= precious,
});

export const pools: Pools = {
  [altarPoolId]: {
    check: (player, count) => altar.check(player, count),
    drawn: (player, goods) => altar.drawn(player, goods),

    info(player) {
      const { since } = drawsFrom(player, altarPoolId);
      // Takes the pool's first row with a nonzero guarantee. The pool must have one, or the next
      // line throws.
      const special = rows('poolRef')
        .where('poolRefId', altarPoolId)!
        .rows.find(({ guarantee }) => guarantee)!;
      // With a guarantee of 50 and a count of 12, 38 remain. A class without a count yet starts at
      // the full guarantee.
      const remainSpecialTimes = special.guarantee! - (since[special.classRefId] ?? 0);
      return { ...altar.info(player), remainSpecialTimes };
    },
  },
};

export default handlers({
  // Every `type` other than 1 gets the news.
  CmdSummonDragonSoulRecordReqMsg: (player, { type }) => ({
    record: [...(type === ownRecords ? altar.recordsOf(player) : altar.news(player))],
  }),

  CmdSummonDragonSoulTakeRewardReqMsg: (player, { count }) => ({ reward: altar.open(player, count) }),
});

/** Counts free draws and claimable boxes on the badge. */
export function afterRequest(player: Player): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.longhun);
  const waiting = altar.claimableCount(player, freeDrawsLeft(player, altarPoolId));
  // Zero is set explicitly, so a closed function clears the badge.
  setBadge(player, CmdRedPointType.dragon_soul, isOpen ? waiting : 0);
}
