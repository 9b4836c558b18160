import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { Currency } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Amount } from '#libutil/big-num';

type Stage = RefRow<'commonTrialRef'>;

/** Returns how many more sweeps of a copy the player can buy today. */
export async function purchasesLeft(type: number): Promise<number> {
  const { ModelGameCopy } = DI.ModelMgr;
  const allowed = (await ModelGameCopy.getPurchaseCount()) ?? 0;
  return Math.max(allowed - (ModelGameCopy.getChallengeInfo(type)?.chargeCount ?? 0), 0);
}

/** Offers a sweep of a stage for diamonds. */
export async function offerSweep(stage: Stage): Promise<void> {
  const { type, refId } = stage;
  if (!(await purchasesLeft(type))) {
    DI.showTipFW('提升VIP等级，可购买更多次数');
    return;
  }
  const { ModelGameCopy } = DI.ModelMgr;
  const price = ModelGameCopy.priceOfSweeps(type, 1);
  const isFree = () => !!ModelGameCopy.getChallengeInfo(type)?.challengeLeftCount;
  askToPay(
    StringUtil.format(FW.G_W('是否花费{0}元宝数量购买一次扫荡次数'), price),
    price,
    () => ModelGameCopy.chargeChallengeCountReqMsg(type, refId),
    () => (isFree() ? ModelGameCopy.sweepReqMsg(type, refId, 1) : offerSweep(stage)),
  );
}

/** Returns the question that names the number of free and paid sweeps, and their price. */
export function sweepQuestion(free: number, paid: number, price: Amount, between = ''): string {
  const question =
    '本次一键扫荡包含[color={0}] {1}次免费扫荡[/color]和{2}[color={0}]{3}次元宝扫荡，共花费[img]ui://公用0/公用_图标_元宝_小[/img]{4}[/color],是否扫荡？';
  return StringUtil.format(FW.G_W(question), textColor.Green, free, between, paid, price);
}

/** @param askAnew - called instead of `pay` if the player agrees only after midnight, when prices have changed */
export function askToPay(tip: string, price: number, pay: () => unknown, askAnew: () => unknown): void {
  const payIfRich = () => {
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(Currency.diamonds);
    if (owned < price) DI.showTipFW('元宝数量不足，请前往充值');
    else pay();
  };
  const rightCallback = unlessDayChanged(payIfRich, askAnew);
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip, isRich: true, isDouble: true, rightCallback });
}
