/*
 * Lets the player fill a basket from the items of the sale and pay for it at once. `load` fetches
 * the items, the settings and the server's info, then draws them; a tap changes `chosen` and
 * redraws; `buy` settles the basket and loads again. Items and reductions are kept here, while the
 * items still for sale and the number of purchases left are read from ModelAct whenever they are
 * needed. The amount shown and the amount checked before paying both come from `price`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { goodsTables } from '#app/ref/goods-ranges';
import type { SettingRow } from '#app/ref/row-shapes';
import { settingsIn } from '#app/ref/settings';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { type Reduction, reducedSum, type SaleItem } from './price';

/** Sale with a reduction on the total: the more the player buys at once, the larger it is. */
export class ActivityTreasureFullReduce extends GameLayerProxy {
  override getUIClass = () => LayerActivityTreasureFullReduce;
  override getUrl = () => 'ui://元宝满减/组件_元宝满减';
}

const sale = CmdActivityTypeEnum.treasureFullReduce;

class LayerActivityTreasureFullReduce extends GameLayer<ActivityTreasureFullReduce> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  /**
   * Comes with the item table, and names the activity when the basket is settled.
   */
  private actId = '';
  private wares: readonly SaleItem[] = [];
  private reductions: readonly Reduction[] = [];
  /** Ids of the items in the basket. */
  private readonly chosen = new Set<number>();

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showSaleItem, this.onClickItem);
    com.tm('btn_buy').setClick(this.buy, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.yuanbaomanjian));
    DI.ModelMgr.ModelBag.setResIcon(com.tm('loader_res'), Currency.diamonds, false);
    // No items are known before the first load, so this shows a total of 0.
    this.showBasket();
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    const wares = await ModelAct.tableOf<SaleItem>(sale, 'treasureFullReduceRef');
    const settings = await ModelAct.tableOf<SettingRow>(sale, 'treasureFullReduceConfigRef');
    // If any part is missing, the screen stays as it was. The info request comes last because it
    // needs the activity id from the item table.
    if (!wares || !settings || !(await ModelAct.requestTreasureFullReduceInfo(wares.actId))) return;
    // Checked after the last wait: the screen may have closed meanwhile, and must not be filled or
    // given a countdown then.
    if (!this.isEnter) return;
    this.actId = wares.actId;
    this.wares = wares;
    this.reductions = settingsIn<{ reductions: Reduction[] }>(settings).reductions ?? [];
    // For example, `from` 1000 and `less` 100 give '满1000减100'.
    const words = this.reductions.map(({ from, less }) =>
      StringUtil.format(FW.G_W('满{0}减{1}'), from, less),
    );
    this.com.tm('text_rule').text = words.join('　');
    showTimeLeft(this, this.com.tm('text_time'), ModelAct.getActEndTime(sale), {
      onEnd: () => this.unload(),
    });
    this.showInfo();
  }

  private get info() {
    return DI.ModelMgr.ModelAct.getTreasureFullReduceInfo();
  }

  private showInfo(): void {
    this.com.tm('list', List).update(this.wares);
    this.showBasket();
  }

  private isOnSale({ refId }: SaleItem): boolean {
    // Until the first info has arrived, no item counts as for sale.
    return !!this.info?.selectableRefIds.includes(refId);
  }

  private showSaleItem(_index: number, row: Component, ware: SaleItem): void {
    const [{ refId, number }] = ware.item;
    row.tm('com_item', ViewGoodsItem).updateByRefId(refId, number);
    row.tm('text_name').text = FW.G_W(ware.name);
    row.tm('text_cost').text = String(ware.price);
    DI.ModelMgr.ModelBag.setResIcon(row.tm('loader_res'), Currency.diamonds, false);
    // Both pages are set on each call, also back to off, because a virtual list reuses its rows
    // for other items.
    row.setSelectedPage('选中', this.chosen.has(ware.refId));
    row.setSelectedPage('售完', !this.isOnSale(ware));
  }

  private onClickItem(_index: number, _row: Component, ware: SaleItem): void {
    if (!this.isOnSale(ware)) {
      DI.showTipFW('已售完');
      return;
    }
    // `delete` returns false if the id was not in the basket, and only then is it added. That
    // makes each tap a toggle.
    if (!this.chosen.delete(ware.refId)) this.chosen.add(ware.refId);
    // The list is redrawn too, since the mark on a row comes from `chosen`.
    this.showInfo();
  }

  // ---- Basket

  private price() {
    return reducedSum(
      this.wares.filter(({ refId }) => this.chosen.has(refId)),
      this.reductions,
    );
  }

  private showBasket(): void {
    const { com } = this;
    const { total, less } = this.price();
    const say = (name: string, num: number) => com.tm(name, Label).setVar('num', num).flushVars();
    say('text_total', total);
    say('text_reduce', less);
    say('text_surplus', this.info?.surplusBuyNum ?? 0);
    // Compares what is left after the reduction: a total of 5001 with 1200 off needs 3801
    // diamonds, not 5001.
    const isTooMuch = total - less > DI.ModelMgr.ModelBag.getBagItemNum(Currency.diamonds);
    UIExtendUtil.setText(com.tm('text_pay'), String(total - less), isTooMuch ? textColor.Red : '');
  }

  private async buy(): Promise<void> {
    const { ModelAct, ModelBag } = DI.ModelMgr;
    const { total, less } = this.price();
    // The first reason that holds is shown: an empty basket, then no purchases left, then too few
    // diamonds. If none holds, `reason` is false and the purchase goes on.
    const reason =
      (!this.chosen.size && '请选择商品') ||
      (!this.info?.surplusBuyNum && '结算次数已用完') ||
      (total - less > ModelBag.getBagItemNum(Currency.diamonds) && '元宝不足');
    if (reason) {
      DI.showTipFW(reason);
      return;
    }
    // Copied before the request, so that taps made while it is under way do not change what is
    // bought.
    const wares = [...this.chosen];
    await this.askOnce(async () => {
      const answer = await ModelAct.requestTreasureFullReduceSettle(this.actId, wares);
      // Without an answer the basket is kept, so the player can try again with the same items.
      if (!answer) return;
      DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
      // The basket is emptied even if the screen has closed; only the loading below needs it open.
      // That loading brings the new stock, since a settlement does not change the stored info.
      this.chosen.clear();
      if (this.isEnter) await this.load();
    });
  }
}
