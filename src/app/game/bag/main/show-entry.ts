import { DI } from '#app/controller/di';
import { isBagRecord } from '#app/widgets/goods/goods-identity';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { BagEntry } from './bag-entry';
import type { BagPage } from './bag-page';
import { hasNewGoods } from './new-goods';

/** Recipes for tallies and divine weapons. Their materials are no fragments that a bar could count. */
const needsNoBar = [7, 8];

/** Shows goods in a cell of a page of the bag; an empty place without any. */
export function showEntry(cell: Component, page: BagPage, entry: BagEntry | undefined): void {
  cell.setSelectedPage('新的', !!(entry && hasNewGoods(entry, page)));
  showProgress(cell, entry);
  const widget = cell.tm('com_item1', ViewGoods);
  widget.visible = !!entry;
  if (!entry) return;
  const { refId, goods, count } = entry;
  const { show } = aboutGoods(refId);
  if (show) show(widget, entry);
  else widget.updateByRefId(refId, count);
  widget.setRedPoint(
    isBagRecord(goods) && DI.ModelMgr.ModelBag.getCanComposeByVO({ itemRefId: refId, count }),
  );
}

/** Shows how many fragments there are of those that it takes to make something. */
function showProgress(cell: Component, entry: BagEntry | undefined): void {
  const needed = entry && isBagRecord(entry.goods) ? neededOf(entry.refId) : 0;
  cell.setSelectedPage('进度条', !!needed);
  if (!entry || !needed) return;
  const bar = cell.tm('pro', ProgressBar);
  bar.max = needed;
  bar.value = entry.count;
  cell.tm('text').text = `${entry.count}/${needed}`;
}

function neededOf(refId: number): number {
  const { composeRef, debrisComposeData } = DI.ModelMgr.ModelBag.getComposeInfo(refId);
  return composeRef && !needsNoBar.includes(composeRef.type) ? (debrisComposeData?.number ?? 0) : 0;
}
