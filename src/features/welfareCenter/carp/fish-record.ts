/*
 * Lists who won what on the wheel, and when. The records arrive as the panel's parameter, so
 * opening it sends no request, and each row is formatted when the virtual list draws it.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import type { CmdWeekendCarpRecord } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import { TimeUtil } from '#app/utils/time-util';
import { fullNameOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Public list of the wheel's prizes. */
export class FishRecord extends GamePanelProxy<readonly CmdWeekendCarpRecord[]> {
  override getUIClass = () => PanelFishRecord;
  override getUrl = () => 'ui://福利中心/组件_周末锦鲤_记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class PanelFishRecord extends GamePanel<FishRecord> {
  override readonly tables = goodsTables();

  override init(records: readonly CmdWeekendCarpRecord[]): void {
    // With no records the page for an empty list is selected, and the list is updated with
    // nothing.
    this.com.setSelectedPage('有无', records.length > 0);
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showRecord);
    list.update(records);
  }

  private showRecord(_index: number, row: Component, { nickname, reward, time }: CmdWeekendCarpRecord): void {
    // Several prizes are joined into one text, each as name, "x" and number. A record without a
    // reward yields an empty text.
    const goods = reward?.tlCmdGoods.map(({ refId, number }) => `${fullNameOf(refId)}x${number}`) ?? [];
    row.tm('lb_record').text = StringUtil.format(FW.G_W('{0} 获得 {1}'), nickname, goods.join('、'));
    // The record's time is in seconds and is turned into milliseconds for both helpers.
    row.tm('lb_date').text =
      `${TimeUtil.time2StringNo(time * 1000)} ${TimeUtil.timeStringHourMin(time * 1000)}`;
  }
}
