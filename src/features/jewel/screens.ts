import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { eachAlone } from '#app/game/bag/split-requests';
import { splitResult } from '#app/game/bag/split-result';
import { RequestPreciousBeadResolve } from '#app/generated/requests';
import { BagJewelDetails, type JewelDetailParams } from './bag-jewel-details';
import { type GiftBagParams, JewelGiftBagSelect } from './gift-bag-select';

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
  override readonly kind = beads;
}

const screens = {
  BagJewelResolve,
  BagJewelResolveInfo: splitResult,
  BagJewelDetails,
  JewelGiftBagSelect,
  showJewelDetail: (params: JewelDetailParams) => DI.CtrlMgr.CtrlBag.BagJewelDetails.load(params),
  showPanelJewelGiftBag3: (params: GiftBagParams) => DI.CtrlMgr.CtrlBag.JewelGiftBagSelect.load(params),
};

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}
