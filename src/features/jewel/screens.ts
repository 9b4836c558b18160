/*
 * Adds the bead screens and two functions that load them to CtrlBag, and merges their types into
 * that class so that callers can use them as its members.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { splitResult } from '#app/game/bag/split-result';
import { BagJewelDetails, type JewelDetailParams } from './bag/bag-jewel-details';
import { BagJewelResolve } from './bag/bag-jewel-resolve';
import { type GiftBagParams, JewelGiftBagSelect } from './bag/gift-bag-select';

const screens = {
  BagJewelResolve,
  BagJewelResolveInfo: splitResult,
  BagJewelDetails,
  JewelGiftBagSelect,
  // Looks the screen up on CtrlBag at the time of the call, not when this module loads.
  showJewelDetail: (params: JewelDetailParams) => DI.CtrlMgr.CtrlBag.BagJewelDetails.load(params),
  showPanelJewelGiftBag3: (params: GiftBagParams) => DI.CtrlMgr.CtrlBag.JewelGiftBagSelect.load(params),
};

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}
