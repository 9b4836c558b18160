import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';

export type DrawCount = 1 | 10;

/** Returns the price of draws from a pool: vouchers or, instead of all of them, another currency. */
export function priceInPool(poolId: number, count: DrawCount): { voucher: Goods; price: Goods } {
  const { callVoucher, oncePrice, tenPrice } = DI.Ref.RefMgrpoolInfoRef.getRef('refId', poolId)!;
  const [{ refId, number }] = callVoucher;
  return { voucher: { refId, number: number * count }, price: (count === 1 ? oncePrice : tenPrice!)[0] };
}

/** Returns the possible results of a pool: the first goods of each class. */
export function prizesInPool(poolId: number): Goods[] {
  const { RefMgrpoolRef, RefMgrpoolItemRef } = DI.Ref;
  return RefMgrpoolRef.getTlRef('poolRefId', poolId).flatMap(
    ({ classRefId }) => RefMgrpoolItemRef.getRef('classRefId', classRefId)?.itemRefId[0] ?? [],
  );
}

interface DrawOptions {
  poolId: number;
  count: DrawCount;
  /** Name for drawing from this pool: 祭祀. */
  verb: string;
  /** Key for remembering that the player doesn't want to be asked again. */
  reminder: string;
}

/**
 * Returns whether the player can and wants to pay for draws. If he lacks vouchers, asks whether to replace them by
 * another currency.
 *
 * ```ts
 * const options = { poolId: altarPoolId, count: 10, verb: '祭祀', reminder: 'dragonSoul' } as const;
 * if (await confirmDrawCost(options)) void DI.ModelMgr.ModelSummon.CmdSummonTenTimesReqMsgById(altarPoolId);
 * ```
 */
export async function confirmDrawCost({ poolId, count, verb, reminder }: DrawOptions): Promise<boolean> {
  const { ModelBag } = DI.ModelMgr;
  const { voucher, price } = priceInPool(poolId, count);
  const missing = voucher.number - ModelBag.getBagItemNum(voucher.refId);
  if (missing <= 0) return true;
  if (!ModelBag.checkGoodsEnough([price])) {
    DI.showTipFW('资源不足');
    return false;
  }
  const cost = BigNum.shortNumNew(Math.floor(price.number / count) * missing);
  const name = FW.G_W(DI.Ref.getItemNameById(price.refId));
  return new Promise(resolve =>
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: `${FW.G_W('是否消耗')}${cost}${name}${FW.G_W(verb)}${count}${FW.G_W('次')}`,
      isDouble: true,
      showCheckBox: true,
      checkBoxText: FW.G_W('本次登录不提示'),
      checkBoxKey: reminder,
      rightCallback: () => resolve(true),
      leftCallback: () => resolve(false),
      closeCallback: () => resolve(false),
    }),
  );
}
