/*
 * Sells the items of the guild war in two tabs, one with weekly and one with permanent limits.
 * `init` prepares the lists, `enter` starts the first load, and a tab click, a purchase or the
 * reset time leads to another. Each load asks the server for the label of the current tab, stores
 * the shop level from the answer and then fills the shelves. Drawing and buying both ask
 * `isLocked`, which reads that stored level, so an item that looks locked is also treated as
 * locked when tapped.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { ShopNeedType } from '#app/enum/shop';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdShopListRspMsg } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { refreshAt } from '#app/widgets/refresh-at';
import { buyEarnedItem, lockText, showEarnedItem } from '#app/widgets/trade/earned-item';
import { fillShelves, shelfFor } from '#app/widgets/trade/shelves';
import { listedItems, type ShopTableItem } from '#app/widgets/trade/shop-item';
import { whenBought } from '#app/widgets/trade/when-bought';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';

/**
 * The numbers double as tab positions: `clickTab` takes the tapped index as the page, `showTab`
 * compares them, and `label` uses them as an index into `pages`.
 */
export enum GuildWarShopPage {
  week,
  forever,
}

/** Shop of the guild war, with a currency of its own. Its level, which is the player's own, unlocks more items. */
export class GuildWarShop extends GameLayerProxy<GuildWarShopPage | undefined> {
  override getUIClass = () => LayerGuildWarShop;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_商店';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

interface WarShopItem extends ShopTableItem {
  /** Shop level that unlocks the item. */
  level: number;
}

/** In the order of `GuildWarShopPage`. */
const pages = [
  { title: '每周限购', key: 'Guildwar_1' },
  { title: '永久限购', key: 'Guildwar_2' },
];

class LayerGuildWarShop extends GameLayer<GuildWarShop> {
  override readonly closesForOthers = true;
  override readonly tables = [
    'shopRef',
    'shopLabelRef',
    'playerResRef',
    'guildwarShopLevelRef',
    ...goodsTables(),
  ] as const;

  private page = GuildWarShopPage.week;
  /** The player's level in this shop. */
  private level = 0;

  /**
   * Needs `shopLabelRef` to be loaded and to hold both keys of `pages`, as the result is used
   * without a check.
   */
  private get label(): ShopLabelRow {
    return DI.Ref.RefMgrshopLabelRef.getRef('key', pages[this.page].key)!;
  }

  override init(page = GuildWarShopPage.week): void {
    const { com } = this;
    this.page = page;
    com.tm('com_list.list', List).initVirtualList(this, this.showShopItem, this.onclickItem, shelfFor);
    com.tm('list_tab', List).init(this, this.showTab, this.clickTab);
    com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengzhengbashangdian));
    // Blanks the texts of the layout, which would otherwise show until the first answer arrives.
    for (const name of ['lb_lv', 'lb_pb', 'lb_num']) com.tm2(`com_list.${name}`).text = '';
  }

  override enter(): void {
    whenBought(this, () => this.load());
    // `showTab` reads the badge state itself, so updating the tabs is enough to redraw the red
    // dot.
    watchBadges(this, [RedDotType.RDGuildWarShop], () => this.com.tm('list_tab', List).update(pages));
    void this.load();
  }

  private showTab(index: number, tab: Component, { title }: (typeof pages)[number]): void {
    tab.tm('title').text = FW.G_W(title);
    tab.setSelectedPage('button', index === this.page ? 'down' : 'up');
    const isLit = DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDGuildWarShop]);
    // Only the weekly tab can show the dot; the permanent one stays dark even while the badge is
    // active.
    tab.setSelectedPage('红点', index === GuildWarShopPage.week && isLit);
  }

  private clickTab(page: GuildWarShopPage): void {
    this.page = page;
    this.com.tm('list_tab', List).update(pages);
    void this.load();
  }

  private async load(): Promise<void> {
    const { page } = this;
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList([this.label.id]);
    // Drops an answer that comes too late. If the player switches from the weekly to the permanent
    // tab while the first request is pending, its answer would otherwise put weekly items under
    // the permanent tab.
    if (!answer || !this.isEnter || page !== this.page) return;
    // Must be set before the shelves are filled, because the cells read it through `isLocked`.
    this.level = answer.level;
    this.showLevel(answer);
    const currency = this.label.shopLabelRef;
    const { ModelBag } = DI.ModelMgr;
    ModelBag.setResIcon(this.com.tm('com_list.ld_icon'), currency, false);
    this.com.tm('com_list.lb_num').text = BigNum.shortNumNew(ModelBag.getBagItemNum(currency));
    const wares = arranged(listedItems(answer.shops).map(withLevel), answer.level);
    fillShelves(this.com.tm('com_list.list', List), wares);
    refreshAt(this, [answer.nextResetTime], () => this.load());
  }

  /**
   * The bar runs towards the experience in the row of the next level. At level 3 with 40 points
   * and 100 in the row of level 4, it shows "40/100". Without a next row the level is the highest,
   * so the bar is full and says "MAX". The fallback of 1 keeps the bar's maximum above zero if
   * neither row exists.
   */
  private showLevel({ level, levelExp }: CmdShopListRspMsg): void {
    const { com } = this;
    const rowOf = (level: number) => DI.Ref.RefMgrguildwarShopLevelRef.getRef('level', level);
    const next = rowOf(level + 1);
    const { exp } = next ?? rowOf(level) ?? { exp: 1 };
    const bar = com.tm('com_list.pb', ProgressBar);
    bar.max = exp;
    bar.value = next ? levelExp : exp;
    com.tm('com_list.lb_pb').text = next ? `${levelExp}/${exp}` : 'MAX';
    com.tm('com_list.lb_lv').text = StringUtil.format(FW.G_W('当前等级：{0}'), level);
  }

  private showShopItem(_index: number, cell: Component, ware: WarShopItem | undefined): void {
    if (!ware) return;
    // A reason from `lockText` takes precedence over the one about the shop level.
    const need = lockText(ware.refShop) ?? StringUtil.format(FW.G_W('商店{0}级解锁'), ware.level);
    showEarnedItem(cell, ware, this.isLocked(ware), need);
    // A tap on the icon shows the item's details instead of selling it.
    cell.tm('com_icon', ViewGoods).showTips = true;
  }

  private isLocked({ level, refShop }: WarShopItem): boolean {
    return level > this.level || !!lockText(refShop);
  }

  private onclickItem(_index: number, _cell: Component, ware: WarShopItem | undefined): void {
    if (!ware) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    buyEarnedItem(ware, this.isLocked(ware));
  }
}

/**
 * Only items with the guild war condition get a level from their parameter, so "3" becomes 3.
 * Others get 0 and are never held back by the shop level.
 */
function withLevel(ware: ShopTableItem): WarShopItem {
  const { purchaseAuthority, parameter = '' } = ware.refShop;
  const level = purchaseAuthority === ShopNeedType.GUILD_WAR_LV ? Number.parseInt(parameter, 10) : 0;
  return { ...ware, level };
}

/** Sorts available items first, then locked ones, and sold-out ones last. */
function arranged(wares: readonly WarShopItem[], level: number): WarShopItem[] {
  // At shop level 3, an unsold item of level 2 gets place 0 and one of level 4 gets 1. A sold-out
  // item gets 2, whatever its level. Items with the same place keep the order of the `sort`
  // column.
  const placeOf = (ware: WarShopItem) => (ware.cmdShopVO.sellOut ? 2 : Number(ware.level > level));
  return wares.toSorted(
    (one, other) => placeOf(one) - placeOf(other) || one.refShop.sort - other.refShop.sort,
  );
}
