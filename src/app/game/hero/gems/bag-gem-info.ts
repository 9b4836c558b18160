/*
 * Shows the popup for one gem and starts the actions offered for it. Name, description and
 * attributes are looked up from the kind's refId, whereas splitting needs the gem's unique id.
 * Converting and splitting open further dialogs on top, and the popup closes when a split is
 * reported. The conversion dialog also accepts the gem shape declared here as its material.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { showCell } from '#app/game/bag/item-cell';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { showAttribute } from '#app/game/bag/popups/show-attribute';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { closeIfOpen } from '#app/utils/close-if-open';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

export interface OwnedGem {
  gemRefId: number;
  gemUniqueId: Int64;
  /** Whether a hero wears the gem. */
  hadPutOn: boolean;
}

/** Details of a gem in the player's bag. */
export class BagGemInfo extends GameLayerProxy<OwnedGem> {
  override getUIClass = () => LayerBagGemInfo;
  override getUrl = () => 'ui://背包/组件_背包_宝石_一键分解浮窗';
}

class LayerBagGemInfo extends GoodsPopup<OwnedGem> {
  protected override refIdOf({ gemRefId }: OwnedGem): number {
    return gemRefId;
  }

  protected override show(): void {
    const { com } = this;
    const { gemRefId } = this.shown;
    const facts = factsOf(gemRefId);
    showCell(com, gemRefId, facts, { cell: 'com_icon' });
    com.tm('lb_name').text = FW.G_W(facts.name);
    com.tm('lb_type').text = FW.G_W('类型：宝石');
    com.tm('lb_desc').text = FW.G_W(facts.desc);
    const attributes = com.tm('list_prop', List);
    attributes.init(this, this.renderListItem);
    // The attributes come from the gem's table row, not from the facts used above. A kind without
    // a row passes undefined to the list.
    attributes.update(DI.Ref.RefMgrgemstoneRef.getRef('refId', gemRefId)?.extraEffect);
    com.tm('btn_convert').setClick(this.onclickConvert, this);
    com.tm('btn_split').setClick(this.onclickSplit, this);
    com.tm('btn_put_on').setClick(this.onclickPutOn, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GEM_SPLIT_CB, this.unload);
  }

  private renderListItem(_index: number, row: Component, effect: AttributeEffect): void {
    showAttribute(row, effect);
  }

  private onclickConvert(): void {
    const { shown: gem } = this;
    // The popup stays open here. The conversion dialog closes it when GEM_CONVERT_CB arrives.
    DI.CtrlMgr.CtrlHero.HeroGemConvert.load({ hasPutOn: gem.hadPutOn, gem });
  }

  private onclickSplit(): void {
    DI.CtrlMgr.CtrlBag.BagGemSplit.load({ gemUid: this.shown.gemUniqueId });
  }

  private async onclickPutOn(): Promise<void> {
    // The popup and the bag close only if the gem feature could be opened. Otherwise both stay as
    // they are.
    if (!(await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.baoshixiangqian))) return;
    this.unload();
    closeIfOpen(DI.CtrlMgr.CtrlBag.BagMain);
  }
}
