import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type Gear, gearTips } from '#app/game/bag/gear-tips';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { eachAlone } from '#app/game/bag/split-requests';
import { splitResult } from '#app/game/bag/split-result';
import { RequestPreciousBeadResolve } from '#app/generated/requests';

const beads: SplitKind = {
  action: '分解',
  name: '宝珠',
  pieces: () =>
    DI.CacheMgr.getTlCmdPreciousBeadVO()
      .filter(({ slot, lock }) => slot === 0 && !lock)
      .map(bead => ({ refId: bead.beadRefId, id: bead.beadUniqueId })),
  split: eachAlone(beadUniqueId => new RequestPreciousBeadResolve({ beadUniqueId })),
};

class BagJewelResolve extends SplitProxy {
  static override __cname = 'BagJewelResolve';
  override readonly kind = beads;
}

const tips = gearTips(
  ({ refId, uid = 0 }: Gear) => refId ?? DI.CacheMgr.getCmdPreciousBeadVO(uid)?.beadRefId,
);

const screens = { BagJewelResolve, BagJewelResolveInfo: splitResult, showJewelDetail: tips.load };

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}
