/*
 * Restocks shops on request and then buys the wares that the player has chosen for automatic
 * purchase. The stock of each shop holds the refreshes left and used, the switch for automatic
 * purchases and the chosen wares. The smaller requests set or read these, and a refresh acts on
 * them. Shops without a stock are refused.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { refreshPrice } from '#features/shop/refresh-price';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { systemEffect } from '#sandbox/economy/privileges';
import { refreshesOf, restock, stockOf } from '#sandbox/economy/shop-stocks';
import { priceOf, sell, shopItemsOf } from '#sandbox/economy/shops';
import { setBadge } from '#sandbox/red-dot/badges';

type Label = RefRow<'shopLabelRef'>;

const getLabel = (id: number) => getRow('shopLabelRef', id, 'id');

export default handlers({
  /** Restocks the shop. Free refreshes are used before paid ones. */
  CmdShopRefreshReqMsg(player, { type }) {
    const label = getLabel(type);
    const stock = getStock(player, label);
    if (stock.free > 0) {
      stock.free--;
    } else {
      // The shop's own maximum takes precedence, even if it is 0. The player's privileges count
      // only if the shop has none.
      const max = label.refreshTimesBuyMax ?? systemEffect(player, 'shopRefreshCountBuff');
      if (stock.paid >= max) refuse('今日刷新次数已达上限');
      // The price depends on how many refreshes were paid before, so the count is raised only
      // after paying. For the third paid refresh, it is 2 here. A missing price costs nothing.
      player.pay(refreshPrice(label, stock.paid) ?? []);
      stock.paid++;
    }
    restock(player, label, stock);
    // Must follow the restocking, to buy from the new wares, and precede the reply, whose list of
    // items is read after the purchases.
    const { tlCmdGoods, canNotAutoBuyRefId } = buyChosen(player, label);
    return {
      ...refreshesOf(label, stock),
      shops: shopItemsOf(player, label),
      rewardList: { tlCmdGoods },
      canNotAutoBuyRefId,
    };
  },

  CmdShopBuyAutoStatusReqMsg(player, { shopType, auto }) {
    getStock(player, getLabel(shopType)).isAuto = auto;
    return { auto };
  },

  CmdShopBuyAutoListReqMsg: (player, { shopType }) => ({
    refIdList: getStock(player, getLabel(shopType)).chosen,
  }),

  CmdShopBuyAutoSelectReqMsg(player, { shopType, refIdList }) {
    const wares = rows('shopRef').where('shopType', shopType)?.where('buyAuto', 1)?.rows ?? [];
    // Keeps only wares of this shop that allow automatic purchase, in the table's order. Other ids
    // in the request are dropped without a refusal, and the reply shows what was kept.
    const chosen = wares.map(({ shopRefId }) => shopRefId).filter(id => refIdList.includes(id));
    getStock(player, getLabel(shopType)).chosen = chosen;
    return { refIdList: chosen };
  },
});

/** Lights the badge if all free refreshes are available and the player hasn't opened the shop today. */
export function afterRequest(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.SHENMISHANGDIAN)) return;
  const label = getRow('shopLabelRef', 'bazaar', 'key');
  const { free, seenOn } = getStock(player, label);
  // The request for the shop's list sets seenOn, which turns the badge off for the rest of the
  // day.
  const isCalling = free === label.refreshParam.recoverMaxTimes && seenOn !== player.world.today;
  setBadge(player, CmdRedPointType.shop, Number(isCalling));
}

function getStock(player: Player, label: Label) {
  return stockOf(player, label) ?? refuse('该商店不可刷新');
}

/** Automatically buys the new items that the player has selected and can pay for. */
function buyChosen(player: Player, label: Label) {
  const { isAuto, chosen, wares } = getStock(player, label);
  const tlCmdGoods: Goods[] = [];
  const canNotAutoBuyRefId: number[] = [];
  for (const { shopRefId } of isAuto ? wares : []) {
    if (!chosen.includes(shopRefId)) continue;
    const { refId, number } = priceOf(player, label, shopRefId);
    // Counted anew for each ware, since earlier purchases may have spent the same goods. With 100
    // coins and two chosen wares at 60, the first is bought and the second is reported as not
    // bought.
    if (player.count(refId) < number) canNotAutoBuyRefId.push(shopRefId);
    else tlCmdGoods.push(...sell(player, label, shopRefId));
  }
  return { tlCmdGoods, canNotAutoBuyRefId };
}
