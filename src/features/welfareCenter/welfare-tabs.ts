/*
 * Lists the pages of the welfare centre and chooses those available today. The rows are numbered
 * once into welfareTabs, whose objects are then shared: the named tabs and the results of tabsOf
 * are the same objects, so they can be compared by identity. The list's order decides the tab
 * buttons, while sort decides the order in which available pages are offered.
 */
import { exchangeActType } from '#app/enum/shop';
import { TaskShowType } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { WelfareCenterFish } from './carp/welfare-center-fish';
import { WelfareCenterDaily } from './welfare-center-daily';
import {
  WelfareCenterExchange1,
  WelfareCenterExchange2,
  WelfareCenterExchange3,
  WelfareCenterExchange4,
} from './welfare-center-exchange';
import {
  WelfareCenterAdventure,
  WelfareCenterBattleStage,
  WelfareCenterDianJin,
  WelfareCenterExpedition,
} from './welfare-center-tasks';
import { WelfareCenterSuperiorWeekCard, WelfareCenterWeekCard } from './welfare-center-week-card';
import { WelfareCenterWeekend } from './welfare-center-weekend';
import type { WelfareTab } from './welfare-tab';

/**
 * All task pages share one sort value, as do the exchange pages below; normally one of each kind
 * is available at a time.
 */
const tasks = (tabName: string, taskRefId: TaskShowType) => ({ tabName, taskRefId, sort: 2 });
const exchange = (tabName: string, shopType: exchangeActType) => ({ tabName, shopType, sort: 4 });

/**
 * A row's position becomes its index and so its button: '周末锦鲤' is eleventh and gets index 11
 * although its sort is 3. Inserting a row in the middle shifts the buttons of all later ones.
 */
const rows: Omit<WelfareTab, 'index'>[] = [
  { tabName: '每日签到', sort: 1, cls: WelfareCenterDaily, badge: RedDotType.RDWelfareCenterDailyAll },
  {
    ...tasks('天缘奇遇', TaskShowType.Adventure),
    cls: WelfareCenterAdventure,
    badge: RedDotType.RDWelfareCenterAdventure,
  },
  { tabName: '周末福利', sort: 3, cls: WelfareCenterWeekend, badge: RedDotType.RDWelfareCenterWeekend },
  {
    ...tasks('点金好礼', TaskShowType.DianJin),
    cls: WelfareCenterDianJin,
    badge: RedDotType.RDWelfareCenterDianJin,
  },
  {
    ...tasks('千里单骑', TaskShowType.Expedition),
    cls: WelfareCenterExpedition,
    badge: RedDotType.RDWelfareCenterExpedition,
  },
  {
    ...tasks('征战先锋', TaskShowType.BattleStage),
    cls: WelfareCenterBattleStage,
    badge: RedDotType.RDWelfareCenterBattleStage,
  },
  {
    ...exchange('河北庭柱', exchangeActType.exchangeHebei),
    cls: WelfareCenterExchange1,
    badge: RedDotType.RDWelfareCenterExchange1,
  },
  {
    ...exchange('玉颜娇媚', exchangeActType.exchangeYuyan),
    cls: WelfareCenterExchange2,
    badge: RedDotType.RDWelfareCenterExchange2,
  },
  {
    ...exchange('五子良将', exchangeActType.exchangeWuzi),
    cls: WelfareCenterExchange3,
    badge: RedDotType.RDWelfareCenterExchange3,
  },
  {
    ...exchange('勇冠三军', exchangeActType.exchangeYonguan),
    cls: WelfareCenterExchange4,
    badge: RedDotType.RDWelfareCenterExchange4,
  },
  { tabName: '周末锦鲤', sort: 3, cls: WelfareCenterFish, badge: RedDotType.RDJinLi },
  { tabName: '周卡', sort: 5, cls: WelfareCenterWeekCard, badge: RedDotType.RDACWeekCard },
  {
    tabName: '至尊周卡',
    sort: 5,
    cls: WelfareCenterSuperiorWeekCard,
    badge: RedDotType.RDACSuperiorWeekCard,
  },
];

/** All pages, in the order of their tab buttons. */
export const welfareTabs: readonly WelfareTab[] = rows.map((row, at) => ({ index: at + 1, ...row }));

/**
 * The name must match a row exactly; the assertion hides a miss, which would leave the constant
 * undefined.
 */
const named = (name: string) => welfareTabs.find(({ tabName }) => tabName === name)!;

export const dailyTab = named('每日签到');
const weekendTab = named('周末福利');
export const carpTab = named('周末锦鲤');

interface Today {
  taskType: number;
  shopType: number;
  isWeekend: boolean;
  /** Whether the sign-in for draws replaces the monthly one. It has its own button on the home screen. */
  isDrawSignIn: boolean;
  /** Whether the player used that button. */
  openedByDrawButton: boolean;
}

/** Returns the available pages. The first one opens. */
export function tabsOf({
  taskType,
  shopType,
  isWeekend,
  isDrawSignIn,
  openedByDrawButton,
}: Today): WelfareTab[] {
  const isGiven = (tab: WelfareTab): boolean => {
    // While the sign-in for draws runs, its button opens the daily tab alone, and any other way in
    // shows the other pages without that tab.
    if (isDrawSignIn && openedByDrawButton !== (tab === dailyTab)) return false;
    // Task pages need the current type and are left out when the draw button was used; the same
    // goes for shops.
    if (tab.taskRefId) return tab.taskRefId === taskType && !openedByDrawButton;
    if (tab.shopType) return tab.shopType === shopType && !openedByDrawButton;
    // What remains are the daily, weekend, carp and card tabs, of which only the weekend tab
    // depends on the day.
    return tab !== weekendTab || isWeekend;
  };
  // filter makes a new array, so sorting leaves welfareTabs untouched. The sort is stable: with
  // equal values, '周末福利' stays before '周末锦鲤', as in the list.
  return welfareTabs.filter(isGiven).sort((a, b) => a.sort - b.sort);
}
