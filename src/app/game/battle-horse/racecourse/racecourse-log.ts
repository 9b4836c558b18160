/*
 * Fetches the draw records once and lists each as a nickname with the name of what was won. `init`
 * reads the records that `initAsync` stored, so the code needs that request to finish first.
 * Nothing here listens for changes, so an open panel keeps the records it started with.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdSummonRecordVO } from '#app/generated/messages';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Panel with the latest draws of all players. */
export class BattleHorseCardPoolLog extends GamePanelProxy {
  override getUIClass = () => PanelBattleHorseCardPoolLog;
  override getUrl = () => 'ui://战马系统/组件_战马_马场记录';
}

class PanelBattleHorseCardPoolLog extends GamePanel<BattleHorseCardPoolLog> {
  private records: readonly CmdSummonRecordVO[] = [];

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { ModelBattleHorse } = DI.ModelMgr;
    // A missing answer becomes an empty list, so `init` can read its length and passes `false` to
    // 有无 instead of failing.
    this.records = (await ModelBattleHorse.requestCmdSummonBattleHorseFarmRecordReqMsg()) ?? [];
  }

  override init(): void {
    const { com, records } = this;
    com.setSelectedPage('有无', records.length > 0);
    com.tm('list', List).initVirtualList(undefined, showRecord);
    com.tm('list', List).update(records);
  }
}

function showRecord(_index: number, row: Component, { nickname, rewardRefId }: CmdSummonRecordVO): void {
  row.tm('lb_name').text = nickname;
  row.tm('lb_goods').text = FW.G_W(factsOf(rewardRefId).name);
}
