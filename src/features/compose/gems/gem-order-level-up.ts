/*
 * Shows one gem beside its next level, with the added attributes and the costs, and requests the
 * refinement. `choose` is the one place that changes the selected id, and it redraws the window
 * through `show`. The id comes from the opener or from the selection window, whose answer arrives
 * as an event. Gem, costs and next level are derived from that id whenever they are needed.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { Gem } from '#app/game/hero/gems/gem';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { showOrHide } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Refines a gem to its next level. Without a parameter, the player selects the gem here. */
export class GemOrderLevelUp extends GameLayerProxy<Int64 | undefined> {
  override getUIClass = () => LayerGemOrderLevelUp;
  override getUrl = () => 'ui://装备天命工坊/组件_宝石精炼';
}

class LayerGemOrderLevelUp extends GameLayer<GemOrderLevelUp> {
  override readonly closesForOthers = true;
  override readonly tables = ['gemstoneConfigRef', 'gemstoneRef'] as const;

  private _chooseUId: Int64 | undefined;

  override init(gemUniqueId?: Int64): void {
    const { com } = this;
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.baoshijinglian));
    com.tm('btn_pos_before').setClick(this.chooseGem, this);
    com.tm('btn_ok').setClick(this.refine, this);
    com.tm('com_pos_after', ViewGoods).showTips = true;
    com.tm('list_add', List).init(this, (_index, row: Component, text: string) => {
      row.tm('title').text = text;
    });
    com.tm('list_cost', List).init(this, (_index, row: Component, cost: Goods) => {
      showNeed(row.tm('icon'), row.tm('title'), cost);
    });
    this.choose(gemUniqueId);
  }

  override enter(): void {
    const { CacheMgr, DIEvent } = DI;
    // The event carries a list, but one gem is refined at a time, so the first id is taken. An
    // empty list gives `undefined` and clears the selection.
    this.listen(DIEvent, DIEventType.GEM_CHOOSE_ORDERLEVEL_CB, ([chosen]) => this.choose(chosen));
    // The arrow function keeps the event's payload away from `choose`, which would take it for an
    // id.
    this.listen(DIEvent, DIEventType.GEM_ORDERLEVELUP_CB, () => this.choose());
    // Items can be part of the costs, so a change of them redraws the window but keeps the gem.
    this.listen(CacheMgr.changed, 'CmdItemVO', this.show);
  }

  // ---- Gem

  private get gem(): Gem | undefined {
    // An id can be 0, which `&&` would pass on as the result. The `||` turns that, and an id
    // without a gem, into `undefined`.
    return (this._chooseUId && DI.ModelMgr.ModelGem.getGemVo(this._chooseUId)) || undefined;
  }

  private get prices(): Readonly<Record<number, readonly Goods[]>> {
    // Costs by gem level. The keys also tell `chooseGem` which levels can be refined.
    return DI.ModelMgr.ModelGem.setting('refineCost');
  }

  private get costs(): readonly Goods[] {
    return this.prices[this.gem?.gemstoneRef.level ?? 0] ?? [];
  }

  private chooseGem(): void {
    // Object keys are strings, and `includes` in the selection window compares strictly: '3' would
    // never match level 3. Hence the conversion to numbers.
    DI.CtrlMgr.CtrlCompose!.openChooseGem({
      chooseUniqueIds: this._chooseUId ? [this._chooseUId] : [],
      totalNum: 1,
      level: Object.keys(this.prices).map(Number),
      OrderLevel: true,
    });
  }

  private choose(gemUniqueId?: Int64): void {
    this._chooseUId = gemUniqueId;
    this.show();
  }

  private show(): void {
    const { com, gem } = this;
    const next = gem && nextLevelOf(gem);
    showOrHide(com.tm('com_pos_before', ViewGoods), gem?.gemRefId);
    showOrHide(com.tm('com_pos_after', ViewGoods), next?.refId);
    // Without a next level the list receives `undefined` instead of a row. A next level without a
    // text still gets one row, which is empty.
    com.tm('list_add', List).update(next && [FW.G_W(next.tips ?? '')]);
    com.tm('list_cost', List).update(this.costs);
  }

  // ---- Refining

  private refine(): void {
    const { gem, costs } = this;
    const { ModelBag, ModelGem } = DI.ModelMgr;
    // If several items are short, the message names the last one.
    const short = costs.findLast(cost => !ModelBag.checkGoodsEnough([cost]));
    // Tested before the costs, so that a missing gem is reported as such and `gem` is defined for
    // the request below.
    if (!gem) {
      DI.showTipFW('请选择一个宝石');
    } else if (short) {
      const name = FW.G_W(DI.Ref.getItemNameById(short.refId));
      DI.showTip(StringUtil.format(FW.G_W('所需资源{0}不足'), name));
    } else {
      // The selection stays until the event about the refinement arrives and clears it.
      void ModelGem.CmdGemstoneRefineReqMsg(gem.gemUniqueId);
    }
  }
}

/** Returns the next level of a gem. `undefined` for the highest one. */
function nextLevelOf({ gemstoneRef }: Gem): RefRow<'gemstoneRef'> | undefined {
  const { subType, gemstoneType, type, level } = gemstoneRef;
  // The columns have to be in the same order as the values passed below. The first three keep the
  // kind of gem, so a gem of level 5 finds the row of its own kind with level 6.
  const columns = ['subType', 'gemstoneType', 'type', 'level'] as const;
  return DI.Ref.RefMgrgemstoneRef.getRef(columns, subType, gemstoneType, type, level + 1);
}
