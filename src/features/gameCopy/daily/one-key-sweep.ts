import { DI } from '#app/controller/di';
import { askToPay, purchasesLeft, sweepQuestion } from '../sweep-offers';

/** Spends all sweeps of a copy on its hardest cleared stage, including those that the player can still buy. */
export async function spendAllSweeps(type: number): Promise<void> {
  const { ModelGameCopy } = DI.ModelMgr;
  const buyable = await purchasesLeft(type);
  const free = ModelGameCopy.getChallengeInfo(type)?.challengeLeftCount ?? 0;
  if (!free && !buyable) return;
  const stage = ModelGameCopy.getRecommendMopUpStage(type);
  if (!stage) {
    DI.showTipFW('没有副本可以扫荡');
    return;
  }
  if (!buyable) {
    void ModelGameCopy.sweepReqMsg(type, stage.refId, free);
    return;
  }
  const price = ModelGameCopy.priceOfSweeps(type, buyable);
  const pay = async () => {
    if (!(await ModelGameCopy.buySweeps(type, buyable))) return;
    await ModelGameCopy.sweepReqMsg(type, stage.refId, free + buyable);
  };
  askToPay(sweepQuestion(free, buyable, price), price, pay, () => spendAllSweeps(type));
}
