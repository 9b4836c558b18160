/*
 * Shop that lists fragments as the heroes they belong to. `load` requests the items, joins each
 * with its hero's row and draws them; it runs on entering, after a purchase and at the shop's
 * reset time. The camp filter works on the `wares` already loaded and sends no request. A tap on a
 * letter goes to `buyItem`, a tap on the head inside it to the details of the goods.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RefRow } from '#app/ref/ref-rows';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import { showGoodsDetails } from '#app/widgets/goods/goods-details';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { refreshAt } from '#app/widgets/refresh-at';
import { listedItems, type ShopTableItem } from '#app/widgets/trade/shop-item';
import { buyItem, showShopItem } from '#app/widgets/trade/show-shop-item';
import { whenBought } from '#app/widgets/trade/when-bought';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Shop for hero fragments, paid with the hall's coins. Its parameter is the `key` of a row of `shopLabelRef`. */
export class SageShop extends GameLayerProxy<string> {
  override getUIClass = () => LayerSageShop;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_聚义商城';
}

/**
 * Shop item joined with the hero of its fragments, from which the filter takes the camp and the
 * letter its portrait.
 */
interface HeroShopItem extends ShopTableItem {
  hero: RefRow<'monsterRef'>;
}

/**
 * Names of the controls in a letter that `showShopItem` fills. `item` has none, because
 * `showLetter` fills the hero's head itself.
 */
const namesInLetter = {
  item: undefined,
  name: 'lb_name',
  currency: 'icon_cost',
  cost: 'lb_cost',
  discount: 'lb_discount',
  limit: 'lb_limitType',
  sold: 'lb_limit',
};

class LayerSageShop extends GameLayer<SageShop> {
  override readonly tables = [
    'shopRef',
    'shopLabelRef',
    'playerResRef',
    'monsterRef',
    ...goodsTables(),
  ] as const;
  override readonly closesForOthers = true;

  private label!: ShopLabelRow;
  private wares: readonly HeroShopItem[] = [];

  override init(key: string): void {
    const { com } = this;
    // Set before `enter` runs, since both `showMoney` and `load` read it. The `!` relies on the
    // key having a row in `shopLabelRef`.
    this.label = DI.Ref.RefMgrshopLabelRef.getRef('key', key)!;
    com.tm('list', List).initVirtualList(this, this.showLetter, this.onClickLetter);
    com.tmc('分类').onChanged(this.showShopItems, this);
    com.tm('btn_record').setClick(() => DI.CtrlMgr.CtrlSage!.SageSummonRecord.load());
  }

  override enter(): void {
    whenBought(this, () => this.load());
    // Shows the money at once, without waiting for the server; `load` shows it again once the
    // items have arrived.
    this.showMoney();
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(this.label.id);
    // The screen may have been left while the request was under way. Stopping here also keeps a
    // closed shop from arranging its next refresh.
    if (!answer || !this.isEnter) return;
    this.wares = listedItems(answer.shops).flatMap(withHero);
    this.showMoney();
    this.showShopItems();
    // Each answer brings the time of the next reset, so every load arranges the one that follows
    // it.
    refreshAt(this, [answer.nextResetTime], () => this.load());
  }

  private showMoney(): void {
    const { ModelBag } = DI.ModelMgr;
    // The first of the label's `consumeResources` is the currency shown. A label without any falls
    // back to its `shopLabelRef`.
    const currency = this.label.consumeResources?.[0] ?? this.label.shopLabelRef;
    ModelBag.setResIcon(this.com.tm('icon_money'), currency, false);
    this.com.tm('lb_money').text = BigNum.shortNum(ModelBag.getBagItemNum(currency));
  }

  /** Lists the items of the selected camp, or all. */
  private showShopItems(): void {
    // Index 0 shows all camps; index 3 keeps only the items whose hero has camp 3.
    const camp = this.com.tmc('分类').selectedIndex;
    this.com.tm('list', List).update(this.wares.filter(({ hero }) => !camp || hero.camp === camp));
  }

  private showLetter(_index: number, letter: Component, ware: HeroShopItem): void {
    showShopItem(letter, ware, namesInLetter);
    const [{ refId, number }] = ware.refShop.item;
    const head = letter.tm('com_hero', ViewHeroItem);
    // Shows the hero with his initial stars, while `number` is the count of fragments in one
    // purchase.
    head.updateByRefId(ware.hero.refId, ware.hero.initialStar, undefined, number);
    // The head shows the hero, but what is sold are his fragments, so the details are opened with
    // the fragments' id and count.
    head.setClick(() => showGoodsDetails({ refId, star: 0, count: number, isCounted: true }));
  }

  private onClickLetter(_index: number, _letter: Component, ware: HeroShopItem): void {
    // A letter that is sold out stays in the list but doesn't react to a tap.
    if (!ware.cmdShopVO.sellOut) buyItem(ware);
  }
}

/**
 * Returns a list of one or none, so that `flatMap` in `load` drops items without a matching hero.
 * Only the first of the goods counts: fragments with the id 31005 lead to hero 81005.
 */
function withHero(ware: ShopTableItem): HeroShopItem[] {
  const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', heroIdOf(ware.refShop.item[0].refId));
  return hero ? [{ ...ware, hero }] : [];
}

/** A hero's id is that of his fragments with 8 as the first digit. */
const heroIdOf = (fragments: number) => Number(`8${String(fragments).slice(1)}`);
