import type { Screens } from '#app/controller/added-screens';
import { FestivalCooking } from '../festival/cooking';
import { FestivalExchange, FestivalStall } from '../festival/exchange';
import { FestivalGift, FestivalGiftList } from '../festival/gifts';
import { FestivalKitchen, FestivalMaterials } from '../festival/kitchen';
import { FestivalLogin, FestivalRecharge } from '../festival/lists';
import { FestivalMain } from '../festival/main';
import { FestivalPreview } from '../festival/preview';
import { honorableLabor } from './festival';

class ProxyTabActivityHonorableLaborGiftList extends FestivalGiftList {
  static override __cname = 'ProxyTabActivityHonorableLaborGiftList';

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_礼包_列表';
}

class ProxyTabActivityHonorableLaborJiaoZiMake extends FestivalCooking {
  static override __cname = 'ProxyTabActivityHonorableLaborJiaoZiMake';

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子_制作';
}

class ProxyTabActivityHonorableLaborJiaoZiGet extends FestivalMaterials {
  static override __cname = 'ProxyTabActivityHonorableLaborJiaoZiGet';

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子_获取材料';
}

class ActivityHonorableLaborMain extends FestivalMain {
  static override __cname = 'ActivityHonorableLaborMain';

  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_主界面';
}

class ActivityHonorableLaborLogin extends FestivalLogin {
  static override __cname = 'ActivityHonorableLaborLogin';

  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_登录';
}

class ActivityHonorableLaborExchange extends FestivalExchange {
  static override __cname = 'ActivityHonorableLaborExchange';

  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_兑换';
}

class ActivityHonorableLaborExchangeShop extends FestivalStall {
  static override __cname = 'ActivityHonorableLaborExchangeShop';

  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣兑换_兑换商店';
}

class ActivityHonorableLaborGift extends FestivalGift {
  static override __cname = 'ActivityHonorableLaborGift';

  override readonly festival = honorableLabor;
  override readonly list = ProxyTabActivityHonorableLaborGiftList;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_礼包';
}

class ActivityHonorableLaborJiaoZi extends FestivalKitchen {
  static override __cname = 'ActivityHonorableLaborJiaoZi';

  override readonly festival = honorableLabor;
  override readonly cooking = ProxyTabActivityHonorableLaborJiaoZiMake;
  override readonly materials = ProxyTabActivityHonorableLaborJiaoZiGet;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_包子';
}

class ActivityHonorableLaborRecharge extends FestivalRecharge {
  static override __cname = 'ActivityHonorableLaborRecharge';

  override readonly festival = honorableLabor;

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣_累充';
}

class ActivitHonorableLaborRewardPreview extends FestivalPreview {
  static override __cname = 'ActivitHonorableLaborRewardPreview';

  override getUrl = () => 'ui://劳动光荣/组件_劳动光荣包子_奖励预览';
}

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
