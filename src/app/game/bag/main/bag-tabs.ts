import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { allGoods } from '#app/widgets/goods/goods-kinds';
import type { BagPage } from './bag-page';
import { BagPageName } from './bag-page-name';

/** A tab of the bag. */
export interface BagTab extends BagPage {
  readonly name: BagPageName;
  /** Tabs for the parts of the page. Where something lies on the page itself, that is the first part. */
  readonly parts: readonly BagTab[];
}

/** The tabs of the pages that the player has, or of the parts of one. */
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

/** What lights the red dot of a tab or of its parts. */
export function badgesOf({ readyBadge, parts }: BagTab): RedDotType[] {
  return [...(readyBadge ? [RedDotType[readyBadge.name]] : []), ...parts.flatMap(badgesOf)];
}

/** What marks it as new. */
export function newBadgesOf({ newBadge, parts }: BagTab): RedDotType[] {
  return [...(newBadge ? [RedDotType[newBadge.name]] : []), ...parts.flatMap(newBadgesOf)];
}
