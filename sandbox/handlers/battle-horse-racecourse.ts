/*
 * Runs the drawing of battle horses through one PoolWithBoxes. The list of pools, the two requests
 * for news and chests, and the badge all use this same object, so its settings are kept in one
 * place.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { racecoursePoolId } from '#app/enum/summon';
import { CmdRedPointType } from '#app/generated/enums';
import { setBadge } from '../badges';
import type { Player } from '../core/player';
import { handlers } from '../core/rules';
import { findRow } from '../core/tables';
import { isFunctionOpen } from '../open-functions';
import { PoolWithBoxes } from '../pool-with-boxes';
import type { Pools } from '../pools';
import { freeDrawsLeft } from './summon';

const racecourse = new PoolWithBoxes({
  poolRefId: racecoursePoolId,
  name: 'racecourse',
  dailyMost: 'battleHorseDayDrowMax',
  boxRewards: 'battleHorseBoxReward',
  refusal: '今日驯养次数不足',
  // A refId makes news only if it has a row in battleHorseRef; whatever else the pool gives is
  // passed over.
  isNews: refId => !!findRow('battleHorseRef', refId),
});

export const pools: Pools = { [racecoursePoolId]: racecourse };

export default handlers({
  CmdSummonBattleHorseFarmRecordReqMsg: player => ({ record: [...racecourse.news(player)] }),

  CmdSummonBattleHorseFarmTakeRewardReqMsg: (player, { count }) => ({
    reward: racecourse.open(player, count),
  }),
});

/** A free draw and full chests light the way to the racecourse, once it is open. */
export function afterRequest(player: Player): void {
  // While the racecourse is closed the badge is set to 0 rather than skipped, so a light from
  // before goes out.
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.battleHorseCardPool);
  const waiting = racecourse.waiting(player, freeDrawsLeft(player, racecoursePoolId));
  setBadge(player, CmdRedPointType.summon_battle_horse, isOpen ? waiting : 0);
}
