/*
 * Lets the player choose a charm and shares the choice through the static `EquipRefine.opt`. A tap
 * on a row changes only `chosen`, and the shared value is written when one of the two buttons
 * calls `take`. An event then tells listeners about the new choice.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { EquipRefine } from './equip-refine';
import { LuckyOption } from './lucky-option';
import { canLose } from './refine-step';

/** Popup to choose a charm for the next refining. The parameter is the slot's level. */
export class EquipRefineLuck extends GameLayerProxy<number> {
  override getUIClass = () => LayerEquipRefineLuck;
  override getUrl = () => 'ui://装备精炼/组件_幸运精炼';
}

class LayerEquipRefineLuck extends GameLayer<EquipRefineLuck> {
  override readonly closesForOthers = true;

  private chosen = LuckyOption.none;

  override init(level: number): void {
    const { com } = this;
    const list = com.tm('list', List);
    list.init(this, this.showCharm, this.choose);
    // Starts from the shared choice, so confirming at once keeps it. It must be set before the
    // list is filled, because `showCharm` compares each row with it.
    this.chosen = EquipRefine.opt;
    // The charm against lost levels is only offered where a failure costs levels.
    const guards = canLose(level) ? [LuckyOption.guarded] : [];
    list.update([LuckyOption.certain, LuckyOption.better, ...guards]);
    // Cancelling also clears a charm that was chosen earlier.
    com.tm('btn_cancel').setClick(() => this.take(LuckyOption.none));
    com.tm('btn_sure').setClick(() => this.take(this.chosen));
  }

  private showCharm(_index: number, row: Component, option: LuckyOption): void {
    // Only the first item of an option is used, so every option listed needs at least one.
    const [{ refId }] = DI.ModelMgr.ModelHero.getRefineItemByType(option);
    const { name, desc } = factsOf(refId);
    row.tm('com_icon', ViewGoods).updateByRefId(refId, DI.ModelMgr.ModelBag.getBagItemNum(refId));
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_desc').text = FW.G_W(desc);
    row.setSelectedPage('选中', option === this.chosen);
  }

  private choose(_index: number, _row: Component, option: LuckyOption): void {
    const [{ refId }] = DI.ModelMgr.ModelHero.getRefineItemByType(option);
    // A charm the player doesn't own can't be chosen. The tap shows where to get it instead, and
    // the earlier choice stays.
    if (DI.ModelMgr.ModelBag.getBagItemNum(refId) > 0) this.chosen = option;
    else DI.CtrlMgr.CtrlBag.showItemFrom(refId);
    // Redraws the rows, since both the old and the new choice change their mark.
    this.com.tm('list', List).refreshVirtualList();
  }

  private take(option: LuckyOption): void {
    // Stored before the event is sent, so that listeners already read the new value.
    EquipRefine.opt = option;
    this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.SELECT_REFINE_LUCK_ITEM);
  }
}
