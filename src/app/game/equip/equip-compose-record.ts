/*
 * Requests the history of composed equipment when the popup opens and lists it. The answer isn't
 * taken from the request but from the `EQUIP_COMPOSE_RECORD` event, whose payload `show` sorts and
 * passes to the list. The list then calls `showRecord` to fill its rows.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdEquipmentForgeRecord, CmdEquipmentForgeRecordRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Popup with the history of composed equipment, latest first. */
export class EquipComposeRecord extends GameLayerProxy {
  override getUIClass = () => LayerEquipComposeRecord;
  override getUrl = () => 'ui://装备天命工坊/组件_装备合成记录';
}

class LayerEquipComposeRecord extends GameLayer<EquipComposeRecord> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list_mid', List).initVirtualList(this, this.showRecord);
    // Listens before the request goes out, so that the event can't be missed.
    this.listen(DI.DIEvent, DIEventType.EQUIP_COMPOSE_RECORD, this.show);
    void DI.ModelMgr.ModelEquip.CmdEquipmentForgeRecordReqMsg();
  }

  private show({ cmdEquipmentForgeRecord: records }: CmdEquipmentForgeRecordRspMsg): void {
    // Sorts a copy by descending time. Records without a time count as 0 and end up last.
    this.com.tm('list_mid', List).update(records.toSorted((a, b) => (b.time ?? 0) - (a.time ?? 0)));
    this.com.setSelectedPage('状态', records.length > 0);
  }

  private showRecord(_index: number, row: Component, record: CmdEquipmentForgeRecord): void {
    row.tm('lb_time').text = TimeUtil.time2String2_((record.time ?? 0) * 1000);
    // Shows the amount of the first consumed item only, or 0 if nothing is recorded.
    row.tm('lb_cost').text = `${record.consume?.tlCmdGoods[0]?.number ?? 0}`;
    showGoods(row.tm('list_prop', List), record.rewards?.tlCmdGoods);
  }
}
