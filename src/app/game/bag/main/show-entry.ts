import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { ViewGoods } from '#app/widgets/view-goods';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { isBagRecord } from '../goods/seen-marks';
import type { BagEntry } from './bag-entry';
import { hasNewGoods } from './new-goods';

/** What stands on the picture of some goods. */
interface Figures {
  count?: number;
  star?: number;
  level?: number;
}

type ByKind<Value> = { readonly [Kind in BAG_ITEM_TYPE]?: Value };

const onlyCount = ({ count }: BagEntry): Figures => ({ count });

const figuresOf: ByKind<(entry: BagEntry) => Figures> = {
  [BAG_ITEM_TYPE.DECORATION]: () => ({}),
  [BAG_ITEM_TYPE.ASSISTANTMONSTER]: ({ goods: { level } }) => ({ level }),
  [BAG_ITEM_TYPE.SKYBOOKPLOY]: ({ count, goods: { star } }) => ({ count, star }),
  [BAG_ITEM_TYPE.CATILLA]: ({ goods: { data } }) => ({ count: 0, star: 0, level: data?.intensify }),
  [BAG_ITEM_TYPE.BATTLE_HORSE]: ({ goods: { level } }) => ({ count: 1, star: 0, level }),
  [BAG_ITEM_TYPE.HERO_WEAPON]: ({ goods: { star } }) => ({ count: 0, star }),
  // Their number stands on the bar below them.
  [BAG_ITEM_TYPE.HERO_DEBRIS]: () => ({ count: 0 }),
  [BAG_ITEM_TYPE.HERO_DEBRIS_RANDOM]: () => ({ count: 0 }),
};

/** Recipes for tallies and divine weapons. Their materials are no fragments that a bar could count. */
const needsNoBar = [7, 8];

/** Shows goods in a cell of the bag; an empty place without any. */
export function showEntry(cell: Component, entry: BagEntry | undefined): void {
  cell.setSelectedPage('新的', !!(entry && hasNewGoods(entry)));
  showProgress(cell, entry);
  const widget = cell.tm('com_item1', ViewGoods);
  widget.visible = !!entry;
  if (!entry) return;
  const { refId, goods } = entry;
  const { ModelBag } = DI.ModelMgr;
  const kind = ModelBag.checkTypeById(refId);
  if (kind === BAG_ITEM_TYPE.JEWEL) widget.updateByVO(goods);
  else {
    if (kind === BAG_ITEM_TYPE.HERO_WEAPON) widget.setVO(goods);
    const { count, star, level } = ((kind && figuresOf[kind]) || onlyCount)(entry);
    widget.updateByRefId(refId, count, star, level);
  }
  const isReady = isBagRecord(goods) && ModelBag.getCanComposeByVO({ itemRefId: refId, count: entry.count });
  widget.setRedPoint(isReady);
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
