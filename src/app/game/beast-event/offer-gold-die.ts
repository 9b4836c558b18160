import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

/** Offers a golden die. A `price` of `undefined` means that the purchase limit is reached. */
export function offerGoldDie(price: Goods | undefined, buy: () => Promise<void>): void {
  if (!price) {
    DI.showTipFW('购买次数已达上限');
    return;
  }
  const question = FW.G_W('是否花费{0}{1}购买一颗金骰子');
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: StringUtil.format(question, price.number, DI.Ref.getItemNameById(price.refId)),
    isRich: true,
    isDouble: true,
    rightCallback: buy,
  });
}
