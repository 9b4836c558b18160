/*
 * Fills a fixed number of slots with gems, previews the result and its costs, and requests the
 * combination. Each change of the selection goes through `take`, whether it comes from the
 * selection window, from the button that fills the slots or from news about the gems. It stores
 * the ids and redraws slots, result and costs. The gems themselves are looked up from the ids on
 * every access, so the view follows the model.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { Gem } from '#app/game/hero/gems/gem';
import { gemMaterials } from '#app/game/hero/gems/gem-materials';
import type { Goods } from '#app/ref/row-shapes';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { ComposeMainParams } from '../compose-main';
import { WorkshopTab, WorkshopTabProxy } from '../workshop-tab';

/** From purple on, the player has to confirm that he loses his gems. */
const preciousOrder = 4;

/** Combines several gems into a better one. */
export class ComposeGem extends WorkshopTabProxy<ComposeMainParams> {
  override getUIClass = () => TabComposeGem;
  override getUrl = () => 'ui://装备天命工坊/组件_宝石合成';
}

class TabComposeGem extends WorkshopTab<ComposeGem> {
  override readonly tables = ['gemstoneRef', 'gemstoneConfigRef'] as const;
  protected override readonly help = NormalInfoType.baoshihecheng;

  private _composeNum = 0;
  /** Selected gems, in the order of the slots. */
  private chosen: readonly Int64[] = [];

  override init(params: ComposeMainParams): void {
    super.init(params);
    const { com } = this;
    // Has to be set before the loop below and before `take`, which both run over this number of
    // slots.
    this._composeNum = DI.ModelMgr.ModelGem.gemComposNum;
    for (let place = 1; place <= this._composeNum; place++) {
      com.tm2(`btn_icon${place}`).setClick(this.chooseGems, this);
    }
    com.tm('btn_one_add').setClick(this.addGems, this);
    com.tm('btn_compose').setClick(this.compose, this);
    com.tm('btn_fuse').setClick(() => DI.CtrlMgr.CtrlCompose!.openGemOrderLevelUp());
    com.tm('com_middel', ViewGoods).showTips = true;
    com.tm('costList', List).init(this, this.showCost);
    // Draws the empty state. It comes last because it updates the cost list, which has to be
    // initialized by then.
    this.take([]);
  }

  override enter(): void {
    const { CacheMgr, DIEvent } = DI;
    this.listen(DIEvent, DIEventType.GEM_CHOOSE_COMPOSE_CB, this.take);
    // After either event, selected gems may be gone, so the selection starts over.
    for (const change of [DIEventType.GEM_LIST, DIEventType.GEM_COMPOSE_CB] as const) {
      this.listen(DIEvent, change, () => this.take([]));
    }
    // Redraws just the costs, so the selection survives a change of the player's record.
    this.listen(CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  // ---- Selected gems

  private get gems(): Gem[] {
    // Ids without a gem are dropped, so this list can be shorter than `chosen`. `_composeTip` then
    // reports that gems are missing, and no request is sent.
    return this.chosen.flatMap(id => DI.ModelMgr.ModelGem.getGemVo(id) ?? []);
  }

  private chooseGems(): void {
    const { chosen: chooseUniqueIds, _composeNum: totalNum } = this;
    DI.CtrlMgr.CtrlCompose!.openChooseGem({ chooseUniqueIds, totalNum });
  }

  private addGems(): void {
    const { gemComposeList } = DI.ModelMgr.ModelGem;
    // It's all or nothing: with four slots and three gems in the list, the selection is cleared
    // and the player gets a message.
    const isEnough = gemComposeList.length >= this._composeNum;
    this.take(
      isEnough ? gemComposeList.slice(0, this._composeNum).map(({ gemUniqueId }) => gemUniqueId) : [],
    );
    if (!isEnough) DI.showTipFW('没有足够的同种宝石');
  }

  private take(ids: readonly Int64[]): void {
    const { com } = this;
    this.chosen = ids;
    const { gems } = this;
    for (let place = 1; place <= this._composeNum; place++) {
      // Slots count from 1, gems from 0. With two gems, `at(2)` is `undefined` for slot 3, which
      // switches that slot to its empty state.
      const gem = gems.at(place - 1);
      com.setSelectedPage(`显示${place}`, !!gem);
      if (gem) com.tm2(`com_icon${place}`, ViewGoods).updateByRefId(gem.gemRefId);
    }
    this.showResult();
    this.showCosts();
  }

  /** The result is only known if all gems are of the same kind. */
  private showResult(): void {
    const { com, gems } = this;
    const [first] = gems;
    // The comparison of lengths has to come first, because `every` is also true for an empty list,
    // where `first` doesn't exist.
    const isKnown =
      gems.length === this._composeNum && gems.every(({ gemRefId }) => gemRefId === first.gemRefId);
    // The next level is expected under the following id: 1_800_001 leads to 1_800_002. If there is
    // no such row, the middle stays hidden.
    const result = isKnown && DI.Ref.RefMgrgemstoneRef.getRef('refId', first.gemRefId + 1);
    com.setSelectedPage('显示中间', !!result);
    if (result) com.tm('com_middel', ViewGoods).updateByRefId(result.refId);
  }

  // ---- Combination

  private get costs(): readonly Goods[] {
    // The first gem sets the price. Without a gem the level is 0, and a level without an entry
    // costs nothing.
    const level = this.gems.at(0)?.gemstoneRef.level ?? 0;
    return DI.ModelMgr.ModelGem.gemComposeCost[level] ?? [];
  }

  private showCosts(): void {
    this.com.tm('costList', List).update(this.costs);
  }

  private showCost(_index: number, row: Component, goods: Goods): void {
    showNeed(row.tm('icon'), row.tm('title'), goods);
  }

  /** Reason why the gems can't be combined. Empty if they can. */
  private get _composeTip(): string {
    if (this.gems.length < this._composeNum) return FW.G_W('选择的宝石不足');
    const { ModelBag } = DI.ModelMgr;
    // Checks the costs one at a time, so that the message can name the first item that is short.
    const short = this.costs.find(cost => !ModelBag.checkGoodsEnough([cost]));
    return short ? FW.G_W(DI.Ref.getItemNameById(short.refId)) + FW.G_W('不足，无法合成') : '';
  }

  private compose(): void {
    // `chosen` is read once, so a confirmed question sends the ids it was asked about, even if
    // `take` has replaced the field since.
    const { _composeTip: tip, gems, chosen } = this;
    if (tip) {
      this.warn(tip);
      DI.showTip(tip);
    } else if (!gems.some(({ gemstoneRef }) => (gemstoneRef.order ?? 0) >= preciousOrder)) {
      // No gem reaches order 4, so no question is needed. A single one would be enough: orders 3,
      // 3, 3, 4 take the other branch. A gem without an order counts as 0.
      void DI.ModelMgr.ModelGem.CmdGemstoneComposeReqMsg(chosen);
    } else {
      // News about the gems clears the selection, even while the question is open.
      askBeforeLoss(gemMaterials, gems, () => void DI.ModelMgr.ModelGem.CmdGemstoneComposeReqMsg(chosen));
    }
  }
}
