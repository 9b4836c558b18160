/*
 * Works out the energy limit and sells energy one point at a time. The price depends on how many
 * purchases were already made, and a day change during the question leads to fresh data and a new
 * question.
 */
import { DI } from '#app/controller/di';
import { eActivityCopyPrice } from '#app/enum/shop';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import { askToPay } from '#app/widgets/trade/ask-to-pay';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { mineSetting } from './settings';

/** Maximum energy, including privileges. */
export async function maxEnergy(): Promise<number> {
  const privilege = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey('mineEnergyLimit');
  return mineSetting('energyInit') + (privilege?.effect[0]?.number ?? 0);
}

/** Offers the player another point of energy, or shows that the daily limit is reached. */
export function askToBuyEnergy(bought?: () => void): void {
  const { ModelMine } = DI.ModelMgr;
  // Prices are looked up per purchase: after 3 purchases, this asks for the price of number 4. No
  // price means that the limit is reached.
  const next = (ModelMine.myInfo?.energyBuyTimes ?? 0) + 1;
  const prices = ActivityCopyPriceRefManager.getInstance();
  const price = prices.getActivityCopyPrice(eActivityCopyPrice.MINE_ENERGY, next)?.cost[0];
  if (!price) {
    DI.showTipFW('今天精力购买次数已达上限');
    return;
  }
  askToPay({
    price,
    question: ['是否消耗', '购买1点精力？'],
    pay: unlessDayChanged(
      () => {
        void ModelMine.CmdMineEnergyBuyReqMsg();
        // Runs once the request is sent, without waiting for the answer.
        bought?.();
      },
      async () => {
        await ModelMine.CmdMineInfoReqMsg();
        askToBuyEnergy(bought);
      },
    ),
  });
}
