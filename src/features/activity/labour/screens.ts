/*
 * Binds the screens that festivals share to one festival. Each class extends a base from
 * ../festival and overrides only what differs: the layout URL, where needed the honorableLabor
 * object, and for two of them the classes of their tabs. The logic stays in the base classes. The
 * default export hands the map of screens to CtrlActivity, and the module declaration at the end
 * gives the controller the matching properties.
 */
import type { Screens } from '#app/controller/added-screens';
import { FestivalCooking } from '../festival/cooking';
import { FestivalExchange, FestivalStall } from '../festival/exchange';
import { FestivalGift, FestivalGiftList } from '../festival/gifts';
import { FestivalKitchen, FestivalMaterials } from '../festival/kitchen';
import { FestivalLogin, FestivalRecharge } from '../festival/lists';
import { FestivalMain } from '../festival/main';
import { FestivalPreview } from '../festival/preview';
import { honorableLabor } from './festival';

/**
 * Tab of the gift screen. It is passed on as a class through the list field below and is not
 * registered with the controller, so it has no key in screens.
 */
class ProxyTabActivityHonorableLaborGiftList extends FestivalGiftList {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_礼包_列表';
}

class ProxyTabActivityHonorableLaborJiaoZiMake extends FestivalCooking {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子_制作';
}

class ProxyTabActivityHonorableLaborJiaoZiGet extends FestivalMaterials {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子_获取材料';
}

class ActivityHonorableLaborMain extends FestivalMain {
  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_主界面';
}

class ActivityHonorableLaborLogin extends FestivalLogin {
  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_登录';
}

class ActivityHonorableLaborExchange extends FestivalExchange {
  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_兑换';
}

class ActivityHonorableLaborExchangeShop extends FestivalStall {
  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣兑换_兑换商店';
}

class ActivityHonorableLaborGift extends FestivalGift {
  override readonly festival = honorableLabor;
  override readonly list = ProxyTabActivityHonorableLaborGiftList;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_礼包';
}

class ActivityHonorableLaborJiaoZi extends FestivalKitchen {
  override readonly festival = honorableLabor;
  override readonly cooking = ProxyTabActivityHonorableLaborJiaoZiMake;
  override readonly materials = ProxyTabActivityHonorableLaborJiaoZiGet;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子';
}

class ActivityHonorableLaborRecharge extends FestivalRecharge {
  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_累充';
}

class ActivitHonorableLaborRewardPreview extends FestivalPreview {
  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣包子_奖励预览';
}

/**
 * The keys become properties of CtrlActivity. Its showLayerActivityHonorableLabor looks a screen
 * up by the string of the page, so a key that serves as a page has to equal that string.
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

/**
 * Types only: merges the keys above into CtrlActivity, so that calls such as
 * activityHonorableLaborMain.load are checked.
 */
declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
