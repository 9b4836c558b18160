/*
 * Loads the reward rows of one pack, lists them, and requests the use of the pack with the chosen
 * reward. `initAsync` gathers the rows and the facts of each reward before `init` fills the list
 * from `choices`. The `number` of the pack decides how taps work: above 0 they select a row for
 * `open`, otherwise they show the tips of the reward.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { AmountSetter } from '#app/widgets/choices/amount-setter';
import { factsOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { ItemActionParams } from './amount-panel';

/** One of the rewards that a pack offers. */
interface Choice {
  /** `id` of the row in `itemRewardRef`. */
  id: number;
  rewardId: number;
  number?: number;
}

/**
 * Popup with the contents of a pack, from which the player chooses one reward. With a `number` of 0 it is a preview.
 */
export class ItemsGiftBag1 extends GameLayerProxy<ItemActionParams> {
  override getUIClass = () => PanelItemsGiftBag;
  override getUrl = () => 'ui://背包/组件_道具_自选';
}

/** A second instance, which can open on top of the first. */
export class ItemsGiftBag2 extends ItemsGiftBag1 {}

class PanelItemsGiftBag extends GameLayer<ItemsGiftBag1> {
  override readonly tables = ['itemRewardRef'] as const;

  private choices: readonly Choice[] = [];
  private setter!: AmountSetter;

  override async initAsync(params: ItemActionParams): Promise<void> {
    await super.initAsync(params);
    const { refId } = params.cmdItem;
    await loadFacts(refId);
    this.choices = DI.Ref.RefMgritemRewardRef.getTlRef('itemRefId', refId);
    await Promise.all(this.choices.map(({ rewardId }) => loadFacts(rewardId)));
  }

  override init({ cmdItem: { refId, number } }: ItemActionParams): void {
    const { com, choices } = this;
    com.tm('title').text = FW.G_W(factsOf(refId).name);
    com.setSelectedPage('可选', number > 0);
    com.tm('btn_ok').setClick(this.open, this);
    this.setter = new AmountSetter(com);
    this.setter.begin(number);
    const list = com.tm('list', List);
    // The tap handler is passed for a preview only. With a `number` of 3, say, taps merely move
    // the selection that `open` reads later.
    list.init(this, this.showChoice, number > 0 ? undefined : this.showTips);
    list.update(choices);
  }

  private showChoice(_index: number, row: Component, { rewardId, number = 1 }: Choice): void {
    row.tm('item', ViewGoods).updateByRefId(rewardId, number);
  }

  private showTips(_index: number, _row: Component, { rewardId }: Choice): void {
    this.com.tm('list', List).clearSelection();
    DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: rewardId }, '简略');
  }

  private open(): void {
    // Without a selected row the index matches no element, so `choice` is undefined and the popup
    // stays open with a tip.
    const choice = this.choices[this.com.tm('list', List).selectedIndex];
    if (!choice) {
      DI.showTipFW('请选择奖励');
      return;
    }
    this.unload();
    // Runs after `unload`, so the amount and the parameters must still be readable then. The
    // server gets the row's `id`, not its `rewardId`.
    DI.ModelMgr.ModelBag.requestUseItem(this.proxy.initParams.cmdItem.refId, this.setter.amount, choice.id);
  }
}
