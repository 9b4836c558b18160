/*
 * Entry that opens the customer service popup through `CtrlTip`, shown while the server
 * configuration's `csOpen` is truthy.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  CustomerService: {
    open: () => DI.CtrlMgr.CtrlTip.openCustomerService(),
    isShown: () => !!DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig.csOpen,
  },
} satisfies Entries;
