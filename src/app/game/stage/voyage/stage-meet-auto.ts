/*
 * Lets the player choose which qualities of voyages are started automatically. Each row switches
 * one quality in the list kept by ModelStage, and the confirm button sends that list. If the
 * request succeeds, the automatic run of the meeting screen begins.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { autoQualities } from './voyages';

/** Screen for selecting the qualities of automatic voyages. */
export class StageMeetAuto extends GameLayerProxy {
  override getUIClass = () => LayerStageMeetAuto;
  override getUrl = () => 'ui://征战/组件_征战_自动领取列表';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerStageMeetAuto extends GameLayer<StageMeetAuto> {
  override readonly tables = ['voyageTaskRef', 'proudGiftTaskRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.init(this, this.renderTaskListItem);
    list.update(autoQualities);
    this.com.tm('btn_sure').setClick(this.onBtnSureClick, this);
  }

  private renderTaskListItem(index: number, row: Component, quality: number): void {
    const { ModelBag, ModelStage } = DI.ModelMgr;
    ModelBag.setResIcon(row.tm('loader_res'), Currency.intelligence, false);
    // The page is chosen by position, so the order of autoQualities has to match the pages of the
    // layout.
    row.setSelectedIndex('type', index);
    row.tm('lb_price').text = this.getLostByQuality(quality);
    const toggle = row.tm('tg', Toggle);
    toggle.selected = ModelStage.tlAutoTaskType.includes(quality);
    row.tm('btn_tg').setClick(() => {
      toggle.selected = !toggle.selected;
      // Changes the model at once; the confirm button only sends what is already stored there.
      if (toggle.selected) ModelStage.addAutoTaskType(quality);
      else ModelStage.popAutoTaskType(quality);
    });
  }

  private getLostByQuality(quality: number): string {
    // The first voyage of a quality provides the price for the whole row. The label stays empty if
    // there is no such voyage or it costs nothing.
    const [price] = DI.Ref.RefMgrvoyageTaskRef.getTlRef('precious', quality)[0]?.cost ?? [];
    return price ? String(DI.ModelMgr.ModelStage.taskMeetLostNum(price.number)) : '';
  }

  private async onBtnSureClick(): Promise<void> {
    const { ModelStage } = DI.ModelMgr;
    this.proxy.unload();
    const isTaken = await ModelStage.sendCmdVoyageAutoAcceptReqMsg(ModelStage.tlAutoTaskType);
    // The run belongs to the meeting screen's proxy, so it doesn't need this screen, which is
    // already unloaded.
    if (isTaken) void DI.CtrlMgr.CtrlStage._stageMeeting.autoAccept.run();
  }
}
