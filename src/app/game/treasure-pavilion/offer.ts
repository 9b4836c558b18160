/*
 * Prices one or ten offerings and sends them as draws through `ModelSummon`. Free offerings, and
 * those fully covered by vouchers, go out at once. Otherwise the bag must hold the substitute, and
 * a dialog asks first; only its confirmation sends the draw.
 */
import { DI } from '#app/controller/di';
import { altarPoolId } from '#app/enum/summon';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';

export type DrawCount = 1 | 10;

/** So many offerings take vouchers, or so much of something else in place of all of them. */
export function priceOfOffering(count: DrawCount): { voucher: Goods; price: Goods } {
  const { callVoucher, oncePrice, tenPrice } = DI.Ref.RefMgrpoolInfoRef.getRef('refId', altarPoolId)!;
  const [{ refId, number }] = callVoucher;
  // The table gives vouchers for one offering, hence the multiplication, but has a separate price
  // for ten.
  return { voucher: { refId, number: number * count }, price: (count === 1 ? oncePrice : tenPrice!)[0] };
}

/** Makes offerings. Where vouchers are missing the player is asked whether he pays for those. */
export function offer(count: DrawCount, isFree: boolean): void {
  const { ModelBag } = DI.ModelMgr;
  const { voucher, price } = priceOfOffering(count);
  const missing = voucher.number - ModelBag.getBagItemNum(voucher.refId);
  if (isFree || missing <= 0) {
    send(count);
    return;
  }
  // The bag must hold the price of all offerings, even if vouchers cover some of them.
  if (!ModelBag.checkGoodsEnough([price])) {
    DI.showTipFW('资源不足');
    return;
  }
  // Only the missing offerings are charged. With a price of 1800 for ten and 3 vouchers in the
  // bag, the dialog names 180 * 7 = 1260.
  const cost = BigNum.shortNum(Math.floor(price.number / count) * missing);
  const name = FW.G_W(DI.Ref.getItemNameById(price.refId));
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: `${FW.G_W('是否消耗')}${cost}${name}${FW.G_W('祭祀')}${count}${FW.G_W('次')}`,
    isDouble: true,
    showCheckBox: true,
    checkBoxText: FW.G_W('本次登录不提示'),
    checkBoxKey: 'dragonSoul',
    rightCallback: () => send(count),
  });
}

function send(count: DrawCount): void {
  const { ModelSummon } = DI.ModelMgr;
  if (count === 1) void ModelSummon.CmdSummonOnceReqMsgById(altarPoolId);
  else void ModelSummon.CmdSummonTenTimesReqMsgById(altarPoolId);
}
