/*
 * Shows the tips window with the info from the gold example's server, a cost map for Lower and
 * Advanced, and a confirm callback that does nothing.
 */
import { PurchaseGoldType } from '#app/generated/enums';
import { screenExample } from '#design/example';
import { DianJinAllTips } from '#features/dianJin/dian-jin-all-tips';
import { goldInfo, prepareGold } from './example-gold';

const { Lower, Advanced, All } = PurchaseGoldType;

export default screenExample(DianJinAllTips, {
  prepare: prepareGold,
  typical: {
    cmdPlayerPurchaseGoldInfoRspMsg: goldInfo,
    tmCost: new Map([
      [Lower, 20],
      [Advanced, 50],
    ]),
    confirmCallBack: { callBack: () => {}, caller: undefined, params: [All, true] },
  },
});
