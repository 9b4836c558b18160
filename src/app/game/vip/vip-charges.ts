/*
 * Fills a virtual list with the products that the table marks as shown, and starts a payment order
 * from each row's button. The constructor binds `showProduct` as the row renderer, so it has to
 * run before `show` hands data to the list. `show` may be called repeatedly: a row reads the
 * purchase count from `ModelRecharge` when it is drawn, so a finished payment changes its bonus on
 * the next call.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import { priceText } from '#app/widgets/offers/price';
import { EngineMain } from '#engine/engine-main';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

type Product = RefRow<'payChannelRef'>;

/** List of top-ups, with the bonus for the next purchase of each. */
export class VipCharges {
  constructor(
    private readonly com: Component,
    private readonly caller: unknown,
  ) {
    com.tm('list', List).initVirtualList(this, this.showProduct);
  }

  show(): void {
    // Where paying isn't possible the list is updated with an empty array, so no products are
    // offered.
    const products = canCharge() ? DI.Ref.RefMgrpayChannelRef.getTlRef('show', 1) : [];
    // `toSorted` copies, so the table's own array keeps its order. Products without an `order`
    // count as 0.
    this.com.tm('list', List).update(products.toSorted((a, b) => (a.order ?? 0) - (b.order ?? 0)));
  }

  private showProduct(_index: number, row: Component, product: Product): void {
    const { ModelBag, ModelPublicData, ModelRecharge } = DI.ModelMgr;
    const { key, reward = [], timesReward = {}, tipsNum = {} } = product;
    /** Number of the next purchase of this product. */
    const time = (ModelRecharge.getInfoByKey(key)?.payTimes ?? 0) + 1;
    // Only entries 1 and 2 are read: purchases 1, 2, 3 and 4 use entries 1, 2, 2 and 2. A missing
    // entry shows as +0.
    const [more] = timesReward[Math.min(time, 2)] ?? [];
    // Not capped like the bonus above: a purchase number without its own entry falls back to '0',
    // which also drives the page of `倍数` below.
    const [multiple = '0'] = tipsNum[time] ?? [];
    row.tm('img_icon').icon = pictureOf(product);
    ModelBag.setResIcon(row.tm('icon'), Currency.diamonds, false);
    row.tm('lb_money').text = String(reward[0]?.number ?? 0);
    row
      .tm('lb_add', Label)
      .setVar('add', `+${more?.number ?? 0}`)
      .flushVars();
    row.tm('lb_tips', Label).setVar('num', multiple).flushVars();
    row.setSelectedPage('首充', time > 1);
    row.setSelectedPage('倍数', multiple === '0');
    row.setSelectedPage('折扣', ModelPublicData.isDiscount);
    const button = row.tm('btn_recharge');
    button.text = priceText(key);
    button.setClick(() => {
      void ModelPublicData.creatPayOrder(
        product,
        { id: String(product.id) },
        undefined,
        this.caller,
        true,
        true,
      );
    });
  }
}

/** Some hosts only allow payments on certain devices. */
function canCharge(): boolean {
  const { isMiniGameDouyin, isMiniGameWeiXin, isMiniMeiTuan } = EngineMain;
  const isRestricted = isMiniGameDouyin || isMiniGameWeiXin || isMiniMeiTuan;
  return !isRestricted || DI.SDKMgr.getSDK().isCanPayAndroid();
}

/** Prices in yuan above which the picture shows more diamonds. */
const pictureThresholds = [30, 60, 128, 198, 328];

/**
 * With a `vestCode` the picture depends on the price alone: 30 isn't above any threshold and gives
 * `ingots-1`, 68 is above two and gives `ingots-3`, anything over 328 gives `ingots-6`.
 */
function pictureOf({ path = '', price }: Product): string {
  if (!DI.ModelMgr.ModelPublicData.vestCode) return ResourceMgr.handlePath(path);
  return `offer/ingots-${1 + pictureThresholds.filter(least => price > least).length}`;
}
