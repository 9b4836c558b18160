/*
 * Decides whether a draw may start: there must be room, then a free draw or enough currency, and
 * only then is the request handed to ModelSummon.
 */
import { DI } from '#app/controller/di';
import { SUMMON_TYPE_NORMAL, SUMMON_TYPE_SUPER } from '#app/enum/summon';
import { LayerSummonTips } from './summon-tips';

/** Draws once or ten times. If the player can't pay, shows a tip or where to get the currency. */
export function startDraw(poolId: number, count: 1 | 10, lackText = '资源不足'): void {
  const { ModelSummon } = DI.ModelMgr;
  if (!ModelSummon.hasRoomForHeroes(1)) return;
  // Free draws apply to single draws only, so ten draws are paid in full.
  const isFree = count === 1 && freeDrawsLeft(poolId) > 0;
  if (!isFree && !canPay(poolId, count, lackText)) return;
  if (count === 1) void ModelSummon.CmdSummonOnceReqMsg(poolId);
  else void ModelSummon.CmdSummonTenTimesReqMsg(poolId);
}

export function freeDrawsLeft(poolId: number): number {
  const { freeTime0, freeTime1 } = DI.ModelMgr.ModelSummon;
  // Pools other than these two have no free draws here.
  return { [SUMMON_TYPE_NORMAL]: freeTime0, [SUMMON_TYPE_SUPER]: freeTime1 }[poolId] ?? 0;
}

function canPay(poolId: number, count: 1 | 10, lackText: string): boolean {
  const { ModelBag, ModelSummon } = DI.ModelMgr;
  const { refId, number } = ModelSummon.priceOfDraws(poolId, count);
  // With a price of 10 and 7 in the bag, 3 are missing, and the confirmation is loaded with that
  // 3.
  const missing = number - ModelBag.getBagItemNum(refId);
  if (missing <= 0) return true;
  if (poolId === SUMMON_TYPE_SUPER) {
    // Diamonds replace missing vouchers, after a confirmation.
    if (LayerSummonTips.showKey) return true;
    DI.CtrlMgr.CtrlSummon!.tips.load([missing, count]);
  } else if (poolId === SUMMON_TYPE_NORMAL) {
    DI.CtrlMgr.CtrlBag.showItemFrom(refId);
  } else {
    DI.showTipFW(lackText);
  }
  // The draw stops here even when the confirmation has opened.
  return false;
}
