/*
 * Binds each privilege card to its tablet and its page. The proxies differ in two things alone,
 * the design they load and the class that drives it, so several cards share one class. The order
 * of `pages` matters twice: the layer shows the tablets in it, and the first entry that passes the
 * filter opens when no card was asked for. `as const` keeps the literal types, from which the
 * layer derives its `Page` type.
 */
import { PrivilegeType } from '#app/enum/recharge';
import { TabDailyCard, TabDescribedCard } from './card-kinds';
import { ProxyTabActivityGloryPrivilegeBase } from './card-page';
import { TabSweepCard, TabTierCard } from './tier-page';

/**
 * First in `pages`, so it opens by default whenever its conditions are met.
 */
class ProxyTabActivityGloryPrivilegeZhiZunZhongShenKa extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_至尊终身卡';
}

class ProxyTabActivityGloryPrivilegeTianXuanTeQuan extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_天选特权';
}

/**
 * Uses the sweep variant of the tier page, which adds the amount from the player's VIP level. With
 * 1 from VIP and a first tier of 1, the line reads 1 with a green +1.
 */
class ActivityGloryPrivilegeSaoDangTeQuan extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabSweepCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_扫荡特权';
}

/**
 * Has tiers but counts no other source of their effects. A first tier that gives 10 therefore
 * shows a plain 10; if the next gives 25, the page then shows 10 with a green +15.
 */
class ProxyTabActivityGloryPrivilegeGuaJiTeQuan extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabTierCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_挂机特权';
}

class ProxyTabActivityGloryPrivilegeWuXianZhaoHuan extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_无限召唤';
}

class ProxyTabActivityGloryPrivilegeOre extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_矿脉特权';
}

class ProxyTabActivityGloryPrivilegeElementPlan extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_神魔特权';
}

class ProxyTabTabActivityGloryPrivilegeSilk extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_丝绸特权';
}

class ProxyTabActivityGloryPrivilegeSkyBook extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_奇策特权';
}

/**
 * Needs more than its own conditions: `isListed` in the layer also asks for the sweep card before
 * it shows this one.
 */
class ActivityGloryPrivilegeLevel extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDescribedCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_冲级特权';
}

class ActivityGloryPrivilegeGodBeast extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_神兽特权';
}

class ActivityGloryPrivilegeRefine extends ProxyTabActivityGloryPrivilegeBase {
  override getUIClass = () => TabDailyCard;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_精炼特权';
}

/** Cards in display order. `tablet` is the page of the tab's design. */
export const pages = [
  {
    card: PrivilegeType.ZhiZunZhongShenKa,
    tablet: '至尊终身卡',
    tab: ProxyTabActivityGloryPrivilegeZhiZunZhongShenKa,
  },
  {
    card: PrivilegeType.TianXuanTeQuan,
    tablet: '天选特权',
    tab: ProxyTabActivityGloryPrivilegeTianXuanTeQuan,
  },
  { card: PrivilegeType.SaoDangTeQuan, tablet: '扫荡特权', tab: ActivityGloryPrivilegeSaoDangTeQuan },
  { card: PrivilegeType.GuaJiTeQuan, tablet: '挂机特权', tab: ProxyTabActivityGloryPrivilegeGuaJiTeQuan },
  {
    card: PrivilegeType.WuXianZhaoHuan,
    tablet: '无限召唤',
    tab: ProxyTabActivityGloryPrivilegeWuXianZhaoHuan,
  },
  { card: PrivilegeType.Ore, tablet: '矿脉特权', tab: ProxyTabActivityGloryPrivilegeOre },
  { card: PrivilegeType.ElementPlan, tablet: '神魔特权', tab: ProxyTabActivityGloryPrivilegeElementPlan },
  { card: PrivilegeType.Silk, tablet: '丝绸特权', tab: ProxyTabTabActivityGloryPrivilegeSilk },
  { card: PrivilegeType.SKYBOOK, tablet: '奇策特权', tab: ProxyTabActivityGloryPrivilegeSkyBook },
  { card: PrivilegeType.Level, tablet: '冲级特权', tab: ActivityGloryPrivilegeLevel },
  { card: PrivilegeType.Godbeast, tablet: '神兽特权', tab: ActivityGloryPrivilegeGodBeast },
  { card: PrivilegeType.Refine, tablet: '精炼特权', tab: ActivityGloryPrivilegeRefine },
] as const;
