/*
 * Merges goods for coins and packs for money into one sorted list. `initAsync` has to determine
 * the coin before `init` loads its icon. Offers start the main path: an update calls `refresh`,
 * which fetches the purchase state of the goods, combines both kinds and sorts them. A purchase
 * answer shows the reward and then calls the `reload` that `followOffers` returned. `isPack`
 * decides how a cell is drawn.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showGoods } from '#app/widgets/goods/show-goods';
import { type OfferList, offersOfEvent } from '#app/widgets/offers/offer-source';
import { followOffers, isSoldOut, type Pack, packOf, showPack } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { priceOf, type ShopItem, type ShopItemRow } from '#app/widgets/trade/shop-item';
import { showLock } from '#app/widgets/trade/show-shop-item';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { carnival, carnivalTables } from './table-names';

/** The event's shop, with goods for coins and packs for money in one list. */
export class MergeCarnivalShop extends GameTabProxy {
  override getUIClass = () => TabMergeCarnivalShop;
  override getUrl = () => 'ui://合服/组件_合服狂欢_合服商店';
}

const { wares, packs } = carnivalTables;

type Shown = ShopItem | Pack;

/**
 * A `ShopItem` holds `refShop` and `cmdShopVO` but no `row`, so this key is enough to tell the two
 * apart.
 */
const isPack = (shown: Shown): shown is Pack => 'row' in shown;

class TabMergeCarnivalShop extends GameTab<MergeCarnivalShop> {
  private readonly source = offersOfEvent(carnival, packs);
  /** Currency of most goods. */
  private coin = 0;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const rows = await DI.ModelMgr.ModelAct.tableOf<ShopItemRow>(carnival, wares);
    // The first ware's price decides which balance the page shows. Cells still take the icon from
    // their own price, so a ware may cost something else.
    this.coin = rows?.[0]?.price[0].refId ?? 0;
  }

  override init(): void {
    DI.ModelMgr.ModelBag.setResIcon(this.com.tm('loader_coin'), this.coin, false);
    this.com.tm('list_goods', List).initVirtualList(this, (_index, cell: Component, shown: Shown) => {
      if (isPack(shown)) this.showPack(cell, shown);
      else this.showShopItem(cell, shown);
    });
  }

  override enter(): void {
    const reload = followOffers(this, this.source, offers => offers && void this.refresh(offers));
    showTimeLeft(this, this.com.tm('lb_time'), DI.ModelMgr.ModelMergeCarnival.endTime);
    this.listen(
      DI.DIEvent,
      DIEventType.BACK_SERVER_SHOP_PURCHASE_INFO,
      (_answer, { shopRefId, jsonName }) => {
        // The event also carries the table's name, and answers for other tables don't concern this
        // list.
        if (jsonName !== wares) return;
        const shown = this.com.tm('list_goods', List).getItemDatas<Shown>();
        // The bought goods are looked up by id in the list on screen. Packs have no `refShop` and
        // must be ruled out first.
        const ware = shown.find(
          (each): each is ShopItem => !isPack(each) && each.refShop.shopRefId === shopRefId,
        );
        if (ware) DI.CtrlMgr.CtrlTip.showRewardGet(ware.refShop.item);
        reload();
      },
    );
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCoins);
    this.showCoins();
  }

  private showCoins(): void {
    this.com.tm('lb_coin').text = BigNum.shortNumNew(DI.ModelMgr.ModelBag.getBagItemNum(this.coin));
  }

  private async refresh({ rows: offers, info }: OfferList): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    const rows = await ModelAct.tableOf<ShopItemRow>(carnival, wares);
    const answer = rows && (await ModelAct.cmdActivityShopInfoReqMsg(rows.actId, wares));
    // The player may have left the tab during the two requests, so the list is updated only while
    // it is entered.
    if (!answer || !this.isEnter) return;
    const goods = rows.map((refShop): ShopItem => {
      const { shopRefId, discount = 100 } = refShop;
      const known = answer.shops.find(ware => ware.shopRefId === shopRefId);
      // A ware that the answer doesn't mention counts as unsold, so an amount of 5 shows 5 left.
      return { refShop, cmdShopVO: known ?? { shopRefId, discount, soldNum: 0, sellOut: false } };
    });
    const sort = ({ refShop }: ShopItem) => refShop.sort ?? 0;
    // Goods are ordered by `sort`, with packs behind them. The second sort is stable, so this
    // order survives among equal keys: keys 0, 4, 0, 7 become 0, 0, 4, 7, with the two zeros in
    // their earlier order.
    const shown = [...goods.toSorted((a, b) => sort(a) - sort(b)), ...offers.map(row => packOf(row, info))];
    this.com.tm('list_goods', List).update(shown.toSorted((a, b) => shelfOf(a) - shelfOf(b)));
  }

  private showPack(cell: Component, pack: Pack): void {
    // A pack without a purchase limit has no `left` and shows the infinity sign.
    showPack(cell, pack, this.source, { limit: ({ left }) => (left === undefined ? '∞' : String(left)) });
    // Cells are reused for both kinds, so whatever is hidden here must be made visible again in
    // `showShopItem`.
    for (const name of ['loader_res', 'lb_price']) cell.tm(name).visible = false;
    cell.setSelectedPage('限购', isSoldOut(pack));
    cell.setSelectedPage('vip限制', '否');
  }

  private showShopItem(cell: Component, ware: ShopItem): void {
    const { refShop, cmdShopVO } = ware;
    showGoods(cell.tm('list_reward', List), refShop.item);
    const price = priceOf(ware);
    DI.ModelMgr.ModelBag.setResIcon(cell.tm('loader_res'), price.refId, false);
    cell.tm('lb_price').text = BigNum.shortNumNew(price.number);
    for (const name of ['loader_res', 'lb_price']) cell.tm(name).visible = true;
    // With an amount of 5 and one sold, 4 are left. The lower bound keeps the number from going
    // negative if more were sold than the table allows.
    const left = Math.max(refShop.amount - cmdShopVO.soldNum, 0);
    cell.tm('lb_delay').text = String(left);
    cell.setSelectedPage('限购', !left);
    showLock(cell, ware, '无黑底');
    const key = cell.tm('btn_buy');
    // The cell may have shown a pack before, so text, state and click handler of the key are all
    // set anew. The price of goods stands in `lb_price` instead.
    key.text = '';
    key.enabled = true;
    key.setClick(() => this.buy(refShop));
  }

  private buy({ shopRefId }: ShopItemRow): void {
    const { ModelAct, ModelMergeCarnival } = DI.ModelMgr;
    // `decideOnce` keeps a double tap from buying two pieces.
    void this.decideOnce(() =>
      ModelAct.cmdActivityShopPurchaseReqMsg(ModelMergeCarnival.actId, wares, shopRefId, 1),
    );
  }
}

/** Sort key: available goods, then those that need a higher VIP level, then sold-out ones. */
function shelfOf(shown: Shown): number {
  const isGone = isPack(shown) ? isSoldOut(shown) : shown.cmdShopVO.sellOut;
  // Larger than a VIP level can be, so sold-out entries end up behind the locked ones.
  if (isGone) return Number.MAX_SAFE_INTEGER;
  if (isPack(shown)) return 0;
  const needed = DI.ModelMgr.ModelShop.getNeedVip(shown.refShop, shown.cmdShopVO);
  // At VIP level 4, a ware that needs 4 gets key 0 and one that needs 7 gets key 7. Locked goods
  // are thereby sorted by the level they need.
  return needed > (DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0) ? needed : 0;
}
