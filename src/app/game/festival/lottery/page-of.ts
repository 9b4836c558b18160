/*
 * Builds a complete lottery page from one `FestivalLottery` object, for festivals whose designs
 * follow a common naming scheme. The classes made here add a name, a URL and the lottery to the
 * shared base classes, which hold the behaviour. The page and the popups that need the lottery get
 * the same object, so they ask for the same event and tables.
 */
import type { FestivalLottery } from './lottery';
import { LotteryPage } from './page';
import { ChanceWindow, PrizeWindow } from './prizes';
import { DrawTaskWindow } from './tasks';
import { WishWindow } from './wishes';

/**
 * Each value becomes the `__cname` of the class created for it.
 */
interface Names {
  page: string;
  wish: string;
  prizes: string;
  chances: string;
  tasks: string;
}

/**
 * Creates a lottery's page and popups. The URLs of the popups begin with that of the page.
 *
 * ```ts
 * export const PandaLottery = createLotteryPage(pandaLottery, 'ui://熊猫/组件_熊猫_熊猫庆典', {
 *   page: 'PandaLottery',
 *   wish: 'PandaLotteryChoose',
 *   …
 * });
 * ```
 */
export function createLotteryPage(lottery: FestivalLottery, address: string, names: Names) {
  class Wish extends WishWindow {
    static override __cname = names.wish;

    override readonly lottery = lottery;

    override getUrl = () => `${address}_选择心仪奖励`;
  }

  // This popup and `Chances` have no `lottery`, because the page hands them the prize rows as
  // their parameter.
  class Prizes extends PrizeWindow {
    static override __cname = names.prizes;

    override getUrl = () => `${address}_奖励预览`;
  }

  class Chances extends ChanceWindow {
    static override __cname = names.chances;

    override getUrl = () => `${address}_概率`;
  }

  class Tasks extends DrawTaskWindow {
    static override __cname = names.tasks;

    override readonly lottery = lottery;

    override getUrl = () => `${address}_累计抽奖`;
  }

  const windows = { wish: Wish, prizes: Prizes, chances: Chances, tasks: Tasks };

  return class Page extends LotteryPage {
    static override __cname = names.page;
    /**
     * The same classes as in the instance field, reachable without creating a page.
     */
    static readonly windows = windows;

    override readonly lottery = lottery;
    override readonly windows = windows;

    override getUrl = () => address;
  };
}
