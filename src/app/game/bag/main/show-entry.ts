import { DI } from '#app/controller/di';
import { isBagRecord } from '#app/widgets/goods/goods-identity';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { BagEntry } from './bag-entry';
import type { BagPage } from './bag-page';
import { hasNewGoods } from './new-goods';

/** Recipe types without a progress bar: tallies and divine weapons, which need more than fragments. */
const needsNoBar = [7, 8];

/** Shows goods in a cell of the bag, or an empty cell if `entry` is undefined. */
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

/** Shows a progress bar with the owned and the needed number of fragments. */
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
