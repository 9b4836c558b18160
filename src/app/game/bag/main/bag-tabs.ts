import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { allGoods } from '#app/widgets/goods/goods-kinds';
import type { BagPage } from './bag-page';
import { BagPageName } from './bag-page-name';

export interface BagTab extends BagPage {
  readonly name: BagPageName;
  /** Sub-pages. If the page has goods of its own, they are the first sub-page. */
  readonly parts: readonly BagTab[];
}

/** Tabs of all unlocked pages, or of the sub-pages of one. */
export function tabsOf(whole?: BagPageName): BagTab[] {
  const pages = allGoods('pages');
  return Object.values(BagPageName).flatMap(name => {
    const page = pages[name];
    if (!page || page.partOf !== whole || page.isOpen?.() === false) return [];
    const parts = tabsOf(name);
    const { contents } = page;
    if (parts.length && contents) parts.unshift({ name, contents, parts: [] });
    return { ...page, name, parts };
  });
}

/** Badges that light the red dot of a tab, including those of its sub-pages. */
export function badgesOf({ readyBadge, parts }: BagTab): RedDotType[] {
  return [...(readyBadge ? [RedDotType[readyBadge.name]] : []), ...parts.flatMap(badgesOf)];
}

/** Badges that mark a tab as new, including those of its sub-pages. */
export function newBadgesOf({ newBadge, parts }: BagTab): RedDotType[] {
  return [...(newBadge ? [RedDotType[newBadge.name]] : []), ...parts.flatMap(newBadgesOf)];
}
