/*
 * Shows the altar's draw records on two pages, the player's own and everybody's. Opening the layer
 * or changing the page first draws what the model already holds, then sends a request. The model
 * stores the answer and dispatches an event, on which the layer draws the list again. The layer
 * keeps no records itself and reads them from the model each time.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdSummonRecordVO } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { recordKinds } from './record-kind';

/** Records of the altar's rewards, for all players or only the player himself. */
export class DragonSoulRecord extends GameLayerProxy {
  override getUIClass = () => LayerDragonSoulRecord;
  override getUrl = () => 'ui://珍宝阁/组件_龙魂祭坛_记录';
}

class LayerDragonSoulRecord extends GameLayer<DragonSoulRecord> {
  override readonly tables = goodsTables();

  override init(): void {
    this.com.tm('list', List).initVirtualList(undefined, showRecord);
    this.com.tmc('分页').onChanged(this.load, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.DRAGONSOUL_RECORD_RETURN, () => this.showRecords(true));
    this.load();
  }

  private get kind() {
    // Every page other than '我的' counts as everybody's.
    return this.com.tmc('分页').selectedPage === '我的' ? recordKinds.own : recordKinds.everybodys;
  }

  private load(): void {
    this.showRecords(false);
    void DI.ModelMgr.ModelTreasurePavilion.CmdSummonDragonSoulRecordReqMsg(this.kind);
  }

  /** @param isAnswered - whether the server has answered. Before that, an empty list isn't shown as such */
  private showRecords(isAnswered: boolean): void {
    const { myRecord, serverRecord } = DI.ModelMgr.ModelTreasurePavilion;
    const records = this.kind === recordKinds.own ? myRecord : serverRecord;
    // The page for an empty list needs both an answer and zero records. While the request runs the
    // condition is true even for an empty list, so the notice doesn't flash up.
    this.com.setSelectedPage('有无', !isAnswered || records.length > 0);
    this.com.tm('list', List).update(records);
  }
}

function showRecord(_index: number, row: Component, { nickname, rewardRefId }: CmdSummonRecordVO): void {
  row.tm('lb_name').text = nickname;
  row.tm('lb_item').text = FW.G_W(factsOf(rewardRefId).name);
}
