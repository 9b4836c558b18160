/*
 * Lists the wares of one or more shops, sells them and shows the records of purchases and draws. A
 * list request counts as a visit to each requested shop, but the refresh, level and automatic
 * purchase data in the reply belong to the first one only.
 */
import { TimeUtil } from '#app/utils/time-util';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { shopLevelOf } from '#sandbox/economy/shop-levels';
import { refreshesOf, stockOf } from '#sandbox/economy/shop-stocks';
import { isShopOpen, recordsOf, sell, shopItemsOf, shopVisit } from '#sandbox/economy/shops';
import { countAction } from '#sandbox/task/actions';

/** Types of records. 0 requests all of them. */
const [draw, purchase] = [1, 2];

export default handlers({
  CmdShopListReqMsg(player, { type, typeList }) {
    // A filled typeList takes precedence over type.
    const labels = (typeList.length ? typeList : [type]).map(id => getRow('shopLabelRef', id, 'id'));
    const [label] = labels;
    for (const { key } of labels) countAction(player, shopVisit(key));
    const stock = stockOf(player, label);
    // Marks only the first shop as seen, which silences its badge for today.
    if (stock) stock.seenOn = player.world.today;
    return {
      ...refreshesOf(label, stock),
      ...shopLevelOf(player, label),
      type: label.id,
      typeList,
      shops: labels.flatMap(label => (isShopOpen(player, label) ? shopItemsOf(player, label) : [])),
      auto: stock?.isAuto,
      nextResetTime: TimeUtil.getNextDay12(player.world.now) / 1000,
    };
  },

  CmdShopPurchaseReqMsg(player, { type, shopRefId, number }) {
    const label = getRow('shopLabelRef', type, 'id');
    // A missing number or 0 buys one.
    sell(player, label, shopRefId, number || 1);
    // Read after the sale, so that sellOut already includes this purchase.
    const shops = shopItemsOf(player, label);
    const sellOut = shops.some(ware => ware.shopRefId === shopRefId && ware.sellOut);
    return { type, shopRefId, sellOut, shops };
  },

  CmdShopRecordListReqMsg(player, { shopType, type: wanted }) {
    const list = recordsOf(player, shopType).map(({ time, reward, isDrawn }) => {
      return { type: isDrawn ? draw : purchase, time, reward: { tlCmdGoods: reward } };
    });
    return { list: list.filter(({ type }) => !wanted || type === wanted) };
  },
});
