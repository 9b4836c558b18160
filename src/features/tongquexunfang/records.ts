/*
 * Loads the records of rare draws once in `initAsync` and shows them in a virtual list, or the
 * `empty` element if there are none. Each record is drawn by `showRecord`, which looks up the
 * prize in the draw table.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdTongQueDrawRecordInfo } from '#app/generated/messages';
import { fillCell } from '#app/widgets/goods/show-goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Public list of rare prizes. */
export class TongQueXunFangRecord extends GamePanelProxy {
  override getUIClass = () => PanelTongQueXunFangRecord;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_抽奖记录';
}

class PanelTongQueXunFangRecord extends GamePanel<TongQueXunFangRecord> {
  override readonly tables = ['tongQueDrawRef'] as const;

  private records: readonly CmdTongQueDrawRecordInfo[] = [];

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // A failed request and an answer without a list both end as an empty array.
    this.records = (await DI.ModelMgr.ModelTongQueXunFang.requestRecords())?.recordInfo ?? [];
  }

  override init(): void {
    // `showRecord` is a plain function that doesn't use `this`, so the list gets no owner for it.
    this.com.tm('list', List).initVirtualList(undefined, showRecord);
    this.com.tm('list', List).update(this.records);
    this.com.tm('empty').visible = !this.records.length;
  }
}

function showRecord(
  _index: number,
  row: Component,
  { serverId, playerName, rewardRefId }: CmdTongQueDrawRecordInfo,
): void {
  row.tm('lb_server').text = `S${serverId}`;
  row.tm('lb_name').text = playerName;
  // A record carries just the prize's id. Its goods come from the table row, and without such a
  // row the icon isn't filled.
  const prize = DI.Ref.RefMgrtongQueDrawRef.getRef('refId', rewardRefId);
  if (prize) fillCell(row.tm('com_icon'), prize.reward[0]);
}
