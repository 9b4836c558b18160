/*
 * Shows the configured vice generals of one camp at a time, chosen by tabs. Selecting a tab reads
 * that camp's rows from the config table and fills the list, whose cells compare each row with the
 * vice generals the player owns. A click on a cell opens the details without buttons.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';
import { strangerPicture } from '../stranger';
import { ViewFuJiangItem } from './view-fu-jiang-item';

/**
 * The order matters: a tab's index plus 1 is the camp number in the config table, so 蜀 at index 1
 * selects camp 2.
 */
const camps = ['魏', '蜀', '吴', '神', '魔'];

/** Lists all existing vice generals by camp. Those that the player doesn't own are shown as silhouettes. */
export class AssistantMonsterBook extends GameLayerProxy {
  override getUIClass = () => LayerAssistantMonsterBook;
  override getUrl = () => 'ui://武将副将/组件_武将副将_图鉴';
}

class LayerAssistantMonsterBook extends GameLayer<AssistantMonsterBook> {
  override readonly closesForOthers = true;

  private campTabs!: GearTabs;

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, this.showGeneral);
    // The tabs must exist and be filled before `showCamp` reads the chosen index.
    this.campTabs = new GearTabs(com.tm('list_tab', List), () => this.showCamp());
    this.campTabs.show(camps);
    this.showCamp();
  }

  private showCamp(): void {
    // Higher `order` comes first, and a missing one counts as 0. `toSorted` returns a new array,
    // so the order of the looked-up rows stays as it is.
    const generals = DI.Ref.RefMgrassistantMonsterRef.getTlRef('camp', this.campTabs.chosen + 1);
    this.com
      .tm('list', List)
      .update(generals.toSorted((left, right) => (right.order ?? 0) - (left.order ?? 0)));
  }

  private showGeneral(_index: number, cell: Component, general: RefRow<'assistantMonsterRef'>): void {
    const { refId, name } = general;
    const isOwned = DI.ModelMgr.ModelAssistantMonster.tlAssistantMonster.some(own => own.refId === refId);
    const face = cell.tm('com_icon', ViewFuJiangItem);
    face.updateByRefId(refId);
    face.tm('lb_name').text = FW.G_W(name);
    // This replaces the picture that `updateByRefId` has set, so it must come after that call.
    if (!isOwned) face.setIcon(strangerPicture(general));
    cell
      .tm('按钮_长按点击')
      .setClick(() => DI.CtrlMgr.CtrlBag.AssistantMonsterInfo.load({ refId, hideBtn: true, level: 1 }));
  }
}
