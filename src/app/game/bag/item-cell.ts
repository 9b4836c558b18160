import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { DI } from '../../controller/di';
import type { GoodsFacts } from './goods-facts';

/** Shows goods in the cell of a component, which takes on their quality. A single one has no number. */
export function showCell(component: Component, refId: number, { quality }: GoodsFacts, number = 1): void {
  const cell = component.tm('item');
  cell.tm('icon').icon = DI.ModelMgr.ModelBag.getResIconById(refId);
  cell.tm('lb_num').text = number > 1 ? BigNum.shortNumNew(number) : '';
  showQuality(component, quality);
}

/** Selects the page of a quality from 1 on. Those above the highest page have that one. */
export function showQuality(component: Component, quality: number): void {
  const last = component.tmc('品质').pages.length - 1;
  component.setSelectedIndex('品质', Math.min(Math.max(quality - 1, 0), last));
}
