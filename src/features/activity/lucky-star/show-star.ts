/*
 * Finds the star components of the lucky star wheel and fills one with its reward. `wheel.ts`
 * collects the stars once through `starsOf`, then calls `showStar` for each of them on every
 * redraw.
 */
import { DI } from '#app/controller/di';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { Component } from '#platform/ui/component';
import { starCount } from './rows';

/**
 * Children are numbered from 1, so index 0 is `item1`.
 */
export const starsOf = (com: Component): Component[] =>
  Array.from({ length: starCount }, (_star, at) => com.tm2(`item${at + 1}`, Component));

/** Shows the reward of a star, if any. Drawn rewards are greyed out. */
export function showStar(star: Component, refId: number | undefined, isDrawn = false): void {
  const award = refId === undefined ? undefined : DI.ModelMgr.ModelLuckStar.getLuckStarByRefId(refId);
  star.setSelectedPage('添加', !!award);
  if (!award) return;
  const icon = star.tm('com_icon', ViewGoodsItem);
  const [goods] = award.reward;
  icon.updateByRefId(goods.refId, goods.number);
  icon.grayed = isDrawn;
}
