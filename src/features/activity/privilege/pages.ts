import { PrivilegeType } from '#app/enum/recharge';
import { TabDailyCard, TabDescribedCard } from './card-kinds';
import { ProxyTabActivityGloryPrivilegeBase } from './card-page';
import { TabSweepCard, TabTierCard } from './tier-page';

class ProxyTabActivityGloryPrivilegeZhiZunZhongShenKa extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabActivityGloryPrivilegeZhiZunZhongShenKa';

  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_至尊终身卡';
}

class ProxyTabActivityGloryPrivilegeTianXuanTeQuan extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabActivityGloryPrivilegeTianXuanTeQuan';

  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_天选特权';
}

class ActivityGloryPrivilegeSaoDangTeQuan extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ActivityGloryPrivilegeSaoDangTeQuan';

  override getUIClass = () => TabSweepCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_扫荡特权';
}

class ProxyTabActivityGloryPrivilegeGuaJiTeQuan extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabActivityGloryPrivilegeGuaJiTeQuan';

  override getUIClass = () => TabTierCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_挂机特权';
}

class ProxyTabActivityGloryPrivilegeWuXianZhaoHuan extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabActivityGloryPrivilegeWuXianZhaoHuan';

  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_无限召唤';
}

class ProxyTabActivityGloryPrivilegeOre extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabActivityGloryPrivilegeOre';

  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_矿脉特权';
}

class ProxyTabActivityGloryPrivilegeElementPlan extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabActivityGloryPrivilegeElementPlan';

  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_神魔特权';
}

class ProxyTabTabActivityGloryPrivilegeSilk extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabTabActivityGloryPrivilegeSilk';

  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_丝绸特权';
}

class ProxyTabActivityGloryPrivilegeSkyBook extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ProxyTabActivityGloryPrivilegeSkyBook';

  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_奇策特权';
}

class ActivityGloryPrivilegeLevel extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ActivityGloryPrivilegeLevel';

  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_冲级特权';
}

class ActivityGloryPrivilegeGodBeast extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ActivityGloryPrivilegeGodBeast';

  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_神兽特权';
}

class ActivityGloryPrivilegeRefine extends ProxyTabActivityGloryPrivilegeBase {
  static override __cname = 'ActivityGloryPrivilegeRefine';

  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_精炼特权';
}

/** The cards in their order, each with its tablet and its page. */
export const pages = [
  [PrivilegeType.ZhiZunZhongShenKa, '至尊终身卡', ProxyTabActivityGloryPrivilegeZhiZunZhongShenKa],
  [PrivilegeType.TianXuanTeQuan, '天选特权', ProxyTabActivityGloryPrivilegeTianXuanTeQuan],
  [PrivilegeType.SaoDangTeQuan, '扫荡特权', ActivityGloryPrivilegeSaoDangTeQuan],
  [PrivilegeType.GuaJiTeQuan, '挂机特权', ProxyTabActivityGloryPrivilegeGuaJiTeQuan],
  [PrivilegeType.WuXianZhaoHuan, '无限召唤', ProxyTabActivityGloryPrivilegeWuXianZhaoHuan],
  [PrivilegeType.Ore, '矿脉特权', ProxyTabActivityGloryPrivilegeOre],
  [PrivilegeType.ElementPlan, '神魔特权', ProxyTabActivityGloryPrivilegeElementPlan],
  [PrivilegeType.Silk, '丝绸特权', ProxyTabTabActivityGloryPrivilegeSilk],
  [PrivilegeType.SKYBOOK, '奇策特权', ProxyTabActivityGloryPrivilegeSkyBook],
  [PrivilegeType.Level, '冲级特权', ActivityGloryPrivilegeLevel],
  [PrivilegeType.Godbeast, '神兽特权', ActivityGloryPrivilegeGodBeast],
  [PrivilegeType.Refine, '精炼特权', ActivityGloryPrivilegeRefine],
] as const;
