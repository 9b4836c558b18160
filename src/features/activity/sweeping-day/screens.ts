/*
 * Gives the shared fair screens their Sweeping Day form. The subclasses add a component URL and,
 * where the base needs them, the `fair` description and the classes of nested tabs; the behaviour
 * stays in the base classes. `screens` then registers the pages under `CtrlActivity`.
 */
import type { Screens } from '#app/controller/added-screens';
import { FairCooking } from '../fair/cooking';
import { FairExchange, FairStall } from '../fair/exchange';
import { FairGift, FairGiftList } from '../fair/gifts';
import { FairKitchen, FairMaterials } from '../fair/kitchen';
import { FairLogin, FairRecharge } from '../fair/lists';
import { FairMain } from '../fair/main';
import { FairPreview } from '../fair/preview';
import { sweepingDay } from './fair';

/**
 * This class and the next two are nested tabs. They aren't registered in `screens`; the gift and
 * dumpling pages refer to them through `list`, `cooking` and `materials`.
 */
class ProxyTabActivitySweepingDayGiftList extends FairGiftList {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春礼包_列表';
}

class ProxyTabActivitySweepingDayJiaoZiMake extends FairCooking {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春饺子_制作';
}

class ProxyTabActivitySweepingDayJiaoZiGet extends FairMaterials {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春饺子_获取材料';
}

class ActivitySweepingDayMain extends FairMain {
  /**
   * The pages with a `fair` share this one object, so they agree on tables, badges and openers.
   */
  override readonly fair = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_主界面';
}

class ActivitySweepingDayLogin extends FairLogin {
  override readonly fair = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春登录';
}

class ActivitySweepingDayExchange extends FairExchange {
  override readonly fair = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春兑换';
}

/**
 * Opened by `openStall` of the fair.
 */
class ActivitySweepingDayExchangeShop extends FairStall {
  override readonly fair = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青兑换_兑换商店';
}

class ActivitySweepingDayGift extends FairGift {
  override readonly fair = sweepingDay;
  /**
   * Holds the class, not an instance.
   */
  override readonly list = ProxyTabActivitySweepingDayGiftList;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春礼包';
}

class ActivitySweepingDayJiaoZi extends FairKitchen {
  override readonly fair = sweepingDay;
  /**
   * The two halves of the dumpling page: making them, and getting the materials for it.
   */
  override readonly cooking = ProxyTabActivitySweepingDayJiaoZiMake;
  override readonly materials = ProxyTabActivitySweepingDayJiaoZiGet;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春饺子';
}

class ActivitySweepingDayRecharge extends FairRecharge {
  override readonly fair = sweepingDay;

  override getUrl = () => 'ui://清明踏青/组件_清明踏青_新春累充';
}

/**
 * What it previews is passed to `load` by `openPreview` of the fair, and it gets no `fair` of its
 * own here.
 */
class ActivitSweepingDayRewardPreview extends FairPreview {
  override getUrl = () => 'ui://清明踏青/组件_清明踏青饺子_奖励预览';
}

/**
 * The keys become the property names on `CtrlActivity`. The fair loads
 * `activitySweepingDayExchangeShop` and `activitySweepingDayRewardPreview` by these names, so a
 * key has to be renamed there, too.
 */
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

/**
 * Derived from `typeof screens`, so a page added above gets its type on `CtrlActivity` without a
 * change here.
 */
declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
