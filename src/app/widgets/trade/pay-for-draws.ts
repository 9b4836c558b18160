import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';

export type DrawCount = 1 | 10;

/** So many draws from a pool take vouchers, or so much of something else in place of all of them. */
export function priceInPool(poolId: number, count: DrawCount): { voucher: Goods; price: Goods } {
  const { callVoucher, oncePrice, tenPrice } = DI.Ref.RefMgrpoolInfoRef.getRef('refId', poolId)!;
  const [{ refId, number }] = callVoucher;
  return { voucher: { refId, number: number * count }, price: (count === 1 ? oncePrice : tenPrice!)[0] };
}

/** What can be drawn from a pool: the first thing of each class. */
export function prizesInPool(poolId: number): Goods[] {
  const { RefMgrpoolRef, RefMgrpoolItemRef } = DI.Ref;
  return RefMgrpoolRef.getTlRef('poolRefId', poolId).flatMap(
    ({ classRefId }) => RefMgrpoolItemRef.getRef('classRefId', classRefId)?.itemRefId[0] ?? [],
  );
}

interface DrawWish {
  poolId: number;
  count: DrawCount;
  /** What drawing is called there: 祭祀. */
  verb: string;
  /** Under which name it is remembered that the player does not want to be asked again. */
  reminder: string;
}

/**
 * Whether a player can pay for draws, and wants to. Where vouchers are missing he is asked whether he pays for those.
 *
 * ```ts
 * const wish = { poolId: altarPoolId, count: 10, verb: '祭祀', reminder: 'dragonSoul' } as const;
 * if (await paysForDraws(wish)) void DI.ModelMgr.ModelSummon.CmdSummonTenTimesReqMsgById(altarPoolId);
 * ```
 */
export async function paysForDraws({ poolId, count, verb, reminder }: DrawWish): Promise<boolean> {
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
