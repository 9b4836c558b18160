/*
 * Builds the New Year fair's screens from the shared fair classes, adding little more than a
 * layout address. Most of them also get the `newYear` description as `fair`. The classes in
 * `screens` are exported for `CtrlActivity` under the names used to load them, while the three tab
 * classes at the top are reached through their parent screens.
 */
import type { Screens } from '#app/controller/added-screens';
import { FairCooking } from '../fair/cooking';
import { FairExchange, FairStall } from '../fair/exchange';
import { FairGift, FairGiftList } from '../fair/gifts';
import { FairKitchen, FairMaterials } from '../fair/kitchen';
import { FairLogin } from '../fair/lists';
import { FairMain } from '../fair/main';
import { FairPreview } from '../fair/preview';
import { newYear } from './fair';

class ProxyTabActivityNewYearGiftList extends FairGiftList {
  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春礼包_列表';
}

class ProxyTabActivityNewYearJiaoZiMake extends FairCooking {
  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春饺子_制作';
}

class ProxyTabActivityNewYearJiaoZiGet extends FairMaterials {
  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春饺子_获取材料';
}

class ActivityNewYearMain extends FairMain {
  override readonly fair = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_主界面';
}

class ActivityNewYearLogin extends FairLogin {
  override readonly fair = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春登录';
}

class ActivityNewYearExchange extends FairExchange {
  override readonly fair = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春兑换';
}

class ActivityNewYearExchangeShop extends FairStall {
  override readonly fair = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春兑换_兑换商店';
}

class ActivityNewYearGift extends FairGift {
  override readonly fair = newYear;
  /**
   * The shared gift page takes its list tab from here, so the list gets this event's layout.
   */
  override readonly list = ProxyTabActivityNewYearGiftList;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春礼包';
}

class ActivityNewYearJiaoZi extends FairKitchen {
  override readonly fair = newYear;
  /**
   * Like the gift list, both inner tabs are given as classes and are not entries of `screens`.
   */
  override readonly cooking = ProxyTabActivityNewYearJiaoZiMake;
  override readonly materials = ProxyTabActivityNewYearJiaoZiGet;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春饺子';
}

/**
 * Has no `fair`: what to preview comes with `load`, called from `openPreview`.
 */
class ActivityNewYearRewardPreview extends FairPreview {
  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜饺子_奖励预览';
}

const screens = {
  activityNewYearMain: ActivityNewYearMain,
  activityNewYearLogin: ActivityNewYearLogin,
  activityNewYearExchange: ActivityNewYearExchange,
  activityNewYearExchangeShop: ActivityNewYearExchangeShop,
  activityNewYearGift: ActivityNewYearGift,
  activityNewYearJiaoZi: ActivityNewYearJiaoZi,
  activityNewYearRewardPreview: ActivityNewYearRewardPreview,
};

export default { CtrlActivity: screens };

/**
 * Gives `CtrlActivity` the types of the added screens. It has no effect at run time, so the export
 * above is needed as well.
 */
declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
