import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';

interface Purchase {
  price: Goods;
  /** Texts before and after the price: 是否花费, 购买一次挑战次数？ */
  question: readonly [before: string, behind: string];
  title?: string;
  pay(): unknown;
}

/** Asks the player to confirm a payment. If he can't afford it, shows what is missing. */
export function askToPay({ price, question: [before, behind], title = '提示', pay }: Purchase): void {
  const name = FW.G_W(DI.Ref.getItemNameById(price.refId));
  if (!DI.ModelMgr.ModelBag.checkGoodsEnough([price])) {
    DI.showTip(name + FW.G_W('不足'));
    return;
  }
  DI.CtrlMgr.CtrlTip.showPanelTip({
    title: FW.G_W(title),
    tip: `${FW.G_W(before)}${BigNum.shortNumNew(price.number)}${name}${FW.G_W(behind)}`,
    isDouble: true,
    rightCallback: pay,
  });
}
