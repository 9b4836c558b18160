/*
 * Shows the latest assist records in a panel. `init` sets up an empty list, `enter` requests the
 * records without making the panel wait, and the answer fills the list. `showRecord` then turns
 * each record into a sentence and a time.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdCompomentRecord } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { nameInRecord } from '#app/widgets/show-records';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { escapeMarkup } from '#platform/text/markup';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { LordRecordType } from './lord-assist';

/** What the adviser has brought lately. */
export class LordHelpRecord extends GamePanelProxy {
  static override __cname = 'LordHelpRecord';

  override getUIClass = () => PanelLordHelpRecord;
  override getUrl = () => 'ui://城主府/组件_城主府_助力记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelLordHelpRecord extends GamePanel<LordHelpRecord> {
  static override __cname = 'PanelLordHelpRecord';

  override async preloadRefs(): Promise<void> {
    await DI.ModelMgr.ModelBag.preloadBagRefs();
  }

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, showRecord);
    // Shows an empty list until the answer arrives.
    this.com.tm('list', List).update([]);
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelLord.reqRecord(LordRecordType.assist);
    // A failed request leaves the list empty. The panel may also have closed in the meantime, in
    // which case its components mustn't be touched.
    if (answer && this.isValid) this.com.tm('list', List).update(answer.record);
  }
}

function showRecord(_index: number, row: Component, { nickname, reward, time }: CmdCompomentRecord): void {
  // A record without a reward gives an empty list, so its sentence ends after 获得.
  const goods = (reward?.tlCmdGoods ?? []).map(({ refId, number }) => `${nameInRecord(refId)}×${number}`);
  row.tm('lb_desc').text = `${escapeMarkup(nickname)}${FW.G_W('获得')}${goods.join('、')}`;
  // Record times are in seconds, while the formatter is given milliseconds.
  row.tm('lb_time').text = TimeUtil.timeStringHourMin(time * 1000);
}
