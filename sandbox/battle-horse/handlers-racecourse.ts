/*
 * Connects one summon pool with boxes to its request handlers, to the pool registry and to the red
 * dot. All of them use the same `racecourse` object and pass in the player concerned, so limits,
 * box rewards and news follow a single set of rules.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { racecoursePoolId } from '#app/enum/summon';
import { CmdRedPointType } from '#app/generated/enums';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { findRow } from '#sandbox/core/tables';
import { PoolWithBoxes } from '#sandbox/economy/pool-with-boxes';
import type { Pools } from '#sandbox/economy/pools';
import { setBadge } from '#sandbox/red-dot/badges';
import { freeDrawsLeft } from '#sandbox/summon/handlers';

const racecourse = new PoolWithBoxes({
  poolRefId: racecoursePoolId,
  name: 'racecourse',
  dailyLimitKey: 'battleHorseDayDrowMax',
  boxRewardsKey: 'battleHorseBoxReward',
  refusal: '今日驯养次数不足',
  // Only a `refId` with a row in `battleHorseRef` counts as news, so other prizes stay out.
  isNews: refId => !!findRow('battleHorseRef', refId),
});

export const pools: Pools = { [racecoursePoolId]: racecourse };

export default handlers({
  CmdSummonBattleHorseFarmRecordReqMsg: player => ({ record: [...racecourse.news(player)] }),

  CmdSummonBattleHorseFarmTakeRewardReqMsg: (player, { count }) => ({
    reward: racecourse.open(player, count),
  }),
});

/** The badge counts free draws and full boxes. */
export function afterRequest(player: Player): void {
  // A closed function sets the badge to 0 instead of skipping the call, whatever the pool still
  // has waiting.
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.battleHorseCardPool);
  const waiting = racecourse.claimableCount(player, freeDrawsLeft(player, racecoursePoolId));
  setBadge(player, CmdRedPointType.summon_battle_horse, isOpen ? waiting : 0);
}
