/*
 * Answers the requests of the shop screens: it lists the wares of one or more shop labels, sells a
 * ware and lists past sales. Stock, wares and sales come from the shop modules, so nothing is
 * stored here.
 */
import { TimeUtil } from '#app/utils/time-util';
import { handlers } from '../rules';
import { refreshesOf, stockOf } from '../shop-stocks';
import { salesTo, sell, waresOf } from '../shops';
import { getRow } from '../tables';

/** In a list of records; draws in the same place have 1. */
const purchase = 2;

export default handlers({
  CmdShopListReqMsg(player, { type, typeList }) {
    // An empty `typeList` falls back to the single `type`. The wares of all labels are joined, but
    // refreshes, `type` and `auto` come from the first label alone.
    const labels = (typeList.length ? typeList : [type]).map(id => getRow('shopLabelRef', id, 'id'));
    const [label] = labels;
    const stock = stockOf(player, label);
    return {
      ...refreshesOf(label, stock),
      type: label.id,
      typeList,
      shops: labels.flatMap(label => waresOf(player, label)),
      auto: stock?.isAuto,
      nextResetTime: TimeUtil.getNextDay12(player.world.now) / 1000,
    };
  },

  CmdShopPurchaseReqMsg(player, { type, shopRefId, number }) {
    const label = getRow('shopLabelRef', type, 'id');
    // A missing or zero `number` buys one. The wares are read after the sale, so that `sellOut`
    // reflects it.
    sell(player, label, shopRefId, number || 1);
    const shops = waresOf(player, label);
    const sellOut = shops.some(ware => ware.shopRefId === shopRefId && ware.sellOut);
    return { type, shopRefId, sellOut, shops };
  },

  CmdShopRecordListReqMsg: (player, { shopType }) => ({
    list: salesTo(player, shopType).map(({ time, reward }) => {
      return { type: purchase, time, reward: { tlCmdGoods: reward } };
    }),
  }),
});
