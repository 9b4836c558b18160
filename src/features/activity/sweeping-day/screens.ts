import type { Screens } from '#app/controller/added-screens';
import { FestivalCooking } from '../festival/cooking';
import { FestivalExchange, FestivalStall } from '../festival/exchange';
import { FestivalGift, FestivalGiftList } from '../festival/gifts';
import { FestivalKitchen, FestivalMaterials } from '../festival/kitchen';
import { FestivalLogin, FestivalRecharge } from '../festival/lists';
import { FestivalMain } from '../festival/main';
import { FestivalPreview } from '../festival/preview';
import { sweepingDay } from './festival';

class ProxyTabActivitySweepingDayGiftList extends FestivalGiftList {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春礼包_列表';
}

class ProxyTabActivitySweepingDayJiaoZiMake extends FestivalCooking {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春饺子_制作';
}

class ProxyTabActivitySweepingDayJiaoZiGet extends FestivalMaterials {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春饺子_获取材料';
}

class ActivitySweepingDayMain extends FestivalMain {
  override readonly festival = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_主界面';
}

class ActivitySweepingDayLogin extends FestivalLogin {
  override readonly festival = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春登录';
}

class ActivitySweepingDayExchange extends FestivalExchange {
  override readonly festival = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春兑换';
}

class ActivitySweepingDayExchangeShop extends FestivalStall {
  override readonly festival = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青兑换_兑换商店';
}

class ActivitySweepingDayGift extends FestivalGift {
  override readonly festival = sweepingDay;
  override readonly list = ProxyTabActivitySweepingDayGiftList;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春礼包';
}

class ActivitySweepingDayJiaoZi extends FestivalKitchen {
  override readonly festival = sweepingDay;
  override readonly cooking = ProxyTabActivitySweepingDayJiaoZiMake;
  override readonly materials = ProxyTabActivitySweepingDayJiaoZiGet;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春饺子';
}

class ActivitySweepingDayRecharge extends FestivalRecharge {
  override readonly festival = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春累充';
}

class ActivitSweepingDayRewardPreview extends FestivalPreview {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青饺子_奖励预览';
}

const screens = {
  activitySweepingDayMain: ActivitySweepingDayMain,
  activitySweepingDayLogin: ActivitySweepingDayLogin,
  activitySweepingDayExchange: ActivitySweepingDayExchange,
  activitySweepingDayExchangeShop: ActivitySweepingDayExchangeShop,
  activitySweepingDayGift: ActivitySweepingDayGift,
  activitySweepingDayJiaoZi: ActivitySweepingDayJiaoZi,
  activitySweepingDayRecharge: ActivitySweepingDayRecharge,
  activitySweepingDayRewardPreview: ActivitSweepingDayRewardPreview,
};

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
