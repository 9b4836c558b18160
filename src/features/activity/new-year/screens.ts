import type { Screens } from '#app/controller/added-screens';
import { FestivalCooking } from '../festival/cooking';
import { FestivalExchange, FestivalStall } from '../festival/exchange';
import { FestivalGift, FestivalGiftList } from '../festival/gifts';
import { FestivalKitchen, FestivalMaterials } from '../festival/kitchen';
import { FestivalLogin } from '../festival/lists';
import { FestivalMain } from '../festival/main';
import { FestivalPreview } from '../festival/preview';
import { newYear } from './festival';

class ProxyTabActivityNewYearGiftList extends FestivalGiftList {
  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春礼包_列表';
}

class ProxyTabActivityNewYearJiaoZiMake extends FestivalCooking {
  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春饺子_制作';
}

class ProxyTabActivityNewYearJiaoZiGet extends FestivalMaterials {
  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春饺子_获取材料';
}

class ActivityNewYearMain extends FestivalMain {
  override readonly festival = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_主界面';
}

class ActivityNewYearLogin extends FestivalLogin {
  override readonly festival = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春登录';
}

class ActivityNewYearExchange extends FestivalExchange {
  override readonly festival = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春兑换';
}

class ActivityNewYearExchangeShop extends FestivalStall {
  override readonly festival = newYear;

  override getUrl = () => 'ui://新春贺喜/组件_新春兑换_兑换商店';
}

class ActivityNewYearGift extends FestivalGift {
  override readonly festival = newYear;
  override readonly list = ProxyTabActivityNewYearGiftList;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春礼包';
}

class ActivityNewYearJiaoZi extends FestivalKitchen {
  override readonly festival = newYear;
  override readonly cooking = ProxyTabActivityNewYearJiaoZiMake;
  override readonly materials = ProxyTabActivityNewYearJiaoZiGet;

  override getUrl = () => 'ui://新春贺喜/组件_新春贺喜_新春饺子';
}

class ActivityNewYearRewardPreview extends FestivalPreview {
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

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
