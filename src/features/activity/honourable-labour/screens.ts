/*
 * Dresses the shared fair screens for Labour Day. Behaviour comes from the base classes in
 * `../fair`; a class here adds its layout and, in most cases, the `fair` description or the
 * classes of its parts. The map at the end puts the screens on CtrlActivity, where
 * `honourableLabour` finds them by name.
 */
import type { Screens } from '#app/controller/added-screens';
import { FairCooking } from '../fair/cooking';
import { FairExchange, FairStall } from '../fair/exchange';
import { FairGift, FairGiftList } from '../fair/gifts';
import { FairKitchen, FairMaterials } from '../fair/kitchen';
import { FairLogin, FairRecharge } from '../fair/lists';
import { FairMain } from '../fair/main';
import { FairPreview } from '../fair/preview';
import { honourableLabour } from './fair';

/**
 * Part of the gift screen, which names this class in `list`. It is not in `screens`, so
 * CtrlActivity gets no member for it.
 */
class ProxyTabActivityHonorableLaborGiftList extends FairGiftList {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_礼包_列表';
}

class ProxyTabActivityHonorableLaborJiaoZiMake extends FairCooking {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子_制作';
}

class ProxyTabActivityHonorableLaborJiaoZiGet extends FairMaterials {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子_获取材料';
}

class ActivityHonorableLaborMain extends FairMain {
  /**
   * Class fields are set after the base constructor has run, so FairMain can read `fair` only
   * later than that. The same holds for the fields of the classes below.
   */
  override readonly fair = honourableLabour;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_主界面';
}

class ActivityHonorableLaborLogin extends FairLogin {
  override readonly fair = honourableLabour;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_登录';
}

class ActivityHonorableLaborExchange extends FairExchange {
  override readonly fair = honourableLabour;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_兑换';
}

class ActivityHonorableLaborExchangeShop extends FairStall {
  override readonly fair = honourableLabour;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣兑换_兑换商店';
}

class ActivityHonorableLaborGift extends FairGift {
  override readonly fair = honourableLabour;
  override readonly list = ProxyTabActivityHonorableLaborGiftList;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_礼包';
}

class ActivityHonorableLaborJiaoZi extends FairKitchen {
  override readonly fair = honourableLabour;
  /**
   * Hands over the classes of the two tabs, not instances of them. Like the gift list, they are
   * missing from `screens`.
   */
  override readonly cooking = ProxyTabActivityHonorableLaborJiaoZiMake;
  override readonly materials = ProxyTabActivityHonorableLaborJiaoZiGet;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子';
}

class ActivityHonorableLaborRecharge extends FairRecharge {
  override readonly fair = honourableLabour;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_累充';
}

/**
 * Sets no `fair`, unlike the other screens in the map: `honourableLabour` passes the content in
 * when it calls `load(preview)`.
 */
class ActivitHonorableLaborRewardPreview extends FairPreview {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣包子_奖励预览';
}

/**
 * Callers depend on the keys, not on the class names: `honourableLabour` uses
 * activityHonorableLaborExchangeShop and activityHonorableLaborRewardPreview directly.
 */
const screens = {
  activityHonorableLaborMain: ActivityHonorableLaborMain,
  activityHonorableLaborLogin: ActivityHonorableLaborLogin,
  activityHonorableLaborExchange: ActivityHonorableLaborExchange,
  activityHonorableLaborExchangeShop: ActivityHonorableLaborExchangeShop,
  activityHonorableLaborGift: ActivityHonorableLaborGift,
  activityHonorableLaborJiaoZi: ActivityHonorableLaborJiaoZi,
  activityHonorableLaborRecharge: ActivityHonorableLaborRecharge,
  activityHonorableLaborRewardPreview: ActivitHonorableLaborRewardPreview,
};

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
