import { DI } from '#app/controller/di';
import { eActivityCopyPrice } from '#app/enum/shop';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';

// biome-ignore lint/suspicious/noExplicitAny: settings are of any kind
export const mineSetting = (key: string): any => DI.Ref.RefMgrmineConfigRef.getRef('key', key)?.value;

/** How much energy the player has at most, with his privileges. */
export async function mostEnergy(): Promise<number> {
  const privilege = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey('mineEnergyLimit');
  return mineSetting('energyInit') + (privilege?.effect[0]?.number ?? 0);
}

/** Asks whether the player wants another point of energy, if there is one for him. */
export function askToBuyEnergy(bought?: () => void): void {
  const { ModelBag, ModelMine } = DI.ModelMgr;
  const next = (ModelMine.myInfo?.energyBuyTimes ?? 0) + 1;
  const prices = ActivityCopyPriceRefManager.getInstance();
  const price = prices.getActivityCopyPrice(eActivityCopyPrice.MINE_ENERGY, next)?.cost[0];
  if (!price) {
    DI.showTipFW('今天精力购买次数已达上限');
    return;
  }
  const name = FW.G_W(DI.Ref.getItemNameById(price.refId));
  if (ModelBag.getBagItemNum(price.refId) < price.number) {
    DI.showTip(name + FW.G_W('不足'));
    return;
  }
  DI.CtrlMgr.CtrlTip.showPanelTip({
    title: FW.G_W('提示'),
    tip: `${FW.G_W('是否消耗')}${BigNum.shortNumNew(price.number)}${name}${FW.G_W('购买1点精力？')}`,
    isDouble: true,
    rightCallback: () => {
      void ModelMine.CmdMineEnergyBuyReqMsg();
      bought?.();
    },
  });
}
