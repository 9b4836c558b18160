/*
 * Sets up two of the event's pages on shared festival classes: one for packs on sale, one for
 * rewards by tier. The classes add no logic, just the tables and the names of the components to
 * fill.
 */
import { FestivalPackPage } from '#app/game/festival/pack-page';
import { FestivalTierPage } from '#app/game/festival/tier-page';
import { labourFestival, MayDayRefName } from './table-names';

export class MayDayGift extends FestivalPackPage {
  override readonly type = labourFestival;
  override readonly time = '文本_时间';
  /**
   * Both tables name the same `list` but have separate tab keys.
   */
  override readonly packs = [
    { table: MayDayRefName.labourDailyRechargeRef, key: '页签_每日限购', list: 'list' },
    { table: MayDayRefName.labourRechargeRef, key: '页签_活动限购', list: 'list' },
  ];

  override getUrl = () => 'ui://劳动光荣2/组件_劳动光荣2_辛勤礼包';
}

export class MayDayGlory extends FestivalTierPage {
  override readonly type = labourFestival;
  override readonly table = MayDayRefName.labourRechargeAccumRef;
  override readonly list = 'list';
  override readonly sum = ['文本_充值', 'num'] as const;
  override readonly time = '文本_时间';

  override getUrl = () => 'ui://劳动光荣2/组件_劳动光荣2_劳动光荣';
}
