import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { AnyView } from '#framework/ui/ui-base';
import type { List } from '#platform/ui/list';
import type { ActivityShopData, ShopItemRow } from '../trade/shop-item';
import { buyItem, showLock, showShopItem } from '../trade/show-shop-item';

/**
 * Shows the shop of the running event in a list, until the screen or tab closes. A tap on an item opens the purchase
 * dialog. Call it in `enter`.
 *
 * ```ts
 * showEventItems(this, this.com.tm('list', List), CmdActivityTypeEnum.newYear, 'newYearShopExchangeRef');
 * ```
 *
 * @param names - names of an item's parts in the design, if they differ from the usual ones: see `showShopItem`
 */
export function showEventItems(
  view: AnyView,
  list: List,
  type: CmdActivityTypeEnum,
  refName: string,
  names?: Parameters<typeof showShopItem>[2],
): void {
  const { ModelAct } = DI.ModelMgr;
  const load = async () => {
    const rows = await ModelAct.tableOf<ShopItemRow>(type, refName);
    const answer = rows && (await ModelAct.cmdActivityShopInfoReqMsg(rows.actId, refName));
    if (!answer || !view.isValid) return;
    const items = rows.map((refShop): ActivityShopData => {
      const { shopRefId, discount = 100 } = refShop;
      const known = answer.shops.find(item => item.shopRefId === shopRefId);
      const cmdShopVO = known ?? { shopRefId, discount, soldNum: 0, sellOut: false };
      return { actId: rows.actId, refName, cmdShopVO, refShop };
    });
    const sort = ({ refShop }: ActivityShopData) => refShop.sort ?? 0;
    list.update(items.toSorted((a, b) => availabilityOrder(a) - availabilityOrder(b) || sort(a) - sort(b)));
  };
  list.initVirtualList(
    view,
    (_index, cell, item: ActivityShopData) => {
      showShopItem(cell, item, names);
      if (cell.controllers.has('vip限制')) showLock(cell, item);
    },
    (_index, _cell, item: ActivityShopData) => buyItem(item),
  );
  view.listen(DI.DIEvent, DIEventType.BACK_SERVER_SHOP_PURCHASE_INFO, (_answer, bought) => {
    if (bought.jsonName !== refName) return;
    const items = list.getItemDatas<ActivityShopData>();
    const { item = [] } = items.find(({ refShop }) => refShop.shopRefId === bought.shopRefId)?.refShop ?? {};
    DI.CtrlMgr.CtrlTip.showRewardGet(
      item.map(({ refId, number }) => ({ refId, number: number * bought.number })),
    );
    void load();
  });
  view.whenDayBegins(() => void load(), 2000);
  void load();
}

/** Sort key: first available items, then those that need a higher VIP level, at the end sold out ones. */
function availabilityOrder({ cmdShopVO, refShop }: ActivityShopData): number {
  if (cmdShopVO.sellOut) return Number.MAX_SAFE_INTEGER;
  const needed = DI.ModelMgr.ModelShop.getNeedVip(refShop, cmdShopVO);
  return needed > (DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0) ? needed : 0;
}
