import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type Gear, gearTips } from '#app/game/bag/gear-tips';
import { BagImmortalsDebrisDetailsts } from './bag-immortals-debris-details';
import { BagImmortalsSplit } from './bag-immortals-split';

const screens = {
  BagImmortalsDetails: gearTips(({ refId }: Gear) => refId),
  BagImmortalsDebrisDetailsts,
  BagImmortalsSplit,

  showImmortalsDetails: (weapon: Gear) => DI.CtrlMgr.CtrlBag.BagImmortalsDetails.load(weapon),
  showImmortalsDebrisDetails: (refId: number) => DI.CtrlMgr.CtrlBag.BagImmortalsDebrisDetailsts.load(refId),
  showBagImmortalsSplit({ refId }: { refId: number }): void {
    const number = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    DI.CtrlMgr.CtrlBag.BagImmortalsSplit.load({ cmdItem: { refId, number } });
  },
};

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}
