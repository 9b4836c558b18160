/*
 * Sends one or ten draws at the altar through `ModelSummon`, at once if free, otherwise only after
 * `confirmDrawCost` agrees. The requests aren't awaited, so the promise resolves before the server
 * has answered.
 */
import { DI } from '#app/controller/di';
import { altarPoolId } from '#app/enum/summon';
import { confirmDrawCost, type DrawCount } from '#app/widgets/trade/pay-for-draws';

/** Draws from the altar, after the player has confirmed the cost. */
export async function drawFromAltar(count: DrawCount, isFree: boolean): Promise<void> {
  const wish = { poolId: altarPoolId, count, verb: '祭祀', reminder: 'dragonSoul' };
  if (!isFree && !(await confirmDrawCost(wish))) return;
  const { ModelSummon } = DI.ModelMgr;
  if (count === 1) void ModelSummon.CmdSummonOnceReqMsgById(altarPoolId);
  else void ModelSummon.CmdSummonTenTimesReqMsgById(altarPoolId);
}
