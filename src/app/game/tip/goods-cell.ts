import { ResourceMgr } from '#engine/resource-mgr';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { DI } from '../../controller/di';
import { rangeOfGoods } from '../../ref/goods-ranges';
import type { Goods } from '../../ref/row-shapes';

/** The pages of a cell's controller 品质 reach from white to red. */
const highestQuality = 6;

/** Loads the tables that tell what goods look like. */
export async function loadGoods(goods: readonly Goods[]): Promise<void> {
  const tables = new Set(goods.flatMap(({ refId }) => rangeOfGoods(refId)?.tables ?? []));
  await Promise.all([...tables].map(name => DI.Ref[`RefMgr${name}`].preloadRef()));
}

/** Fills a cell with so many of some goods, whose tables are loaded. */
export function showGoods(cell: Component, { refId, number }: Goods): void {
  const { name = '', icon = '' } = DI.Ref.getGoodsRef(refId) ?? {};
  cell.tm('text_name').text = name;
  cell.tm('com_cell.icon').icon = ResourceMgr.handlePath(icon);
  cell.tm('com_cell.text_count').text = BigNum.shortNumNew(number);
  cell.setSelectedIndex('品质', Math.min(Math.max(qualityOf(refId), 1), highestQuality) - 1);
}

/** From 1 for white on. Each kind of goods calls it by another name. */
export function qualityOf(refId: number): number {
  const row: { quality?: number; precious?: number; order?: number; initialStar?: number } | undefined =
    DI.Ref.getGoodsRef(refId);
  return row?.quality ?? row?.precious ?? row?.order ?? row?.initialStar ?? 1;
}
