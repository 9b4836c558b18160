import { DI } from '#app/controller/di';
import { rangeOfGoods } from '#app/ref/goods-ranges';
import { FW } from '#framework/fw';
import { aboutGoods } from './goods-kinds';

/** Texts and looks of goods. */
export interface GoodsFacts {
  name: string;
  icon: string;
  /** Short text on their purpose. */
  actsOn: string;
  desc: string;
  /** From 1 for white. */
  quality: number;
}

/** Loads the tables that describe the goods. */
export async function loadFacts(refId: number): Promise<void> {
  await Promise.all(tablesOf(refId).map(table => table.preloadRef()));
}

export function areFactsLoaded(refId: number): boolean {
  return tablesOf(refId).every(table => table.isLoaded);
}

/** Returns the texts and looks of goods. Their tables must be loaded. For unknown goods the texts are empty. */
export function factsOf(refId: number): GoodsFacts {
  const { facts } = aboutGoods(refId);
  const row = facts?.row ? facts.row(refId) : DI.Ref.getGoodsRef(refId);
  if (!row) {
    FW.Log.log(rangeOfGoods(refId) ? '找不到ref' : '品物类型为空 ID不符合规则', refId);
    return { name: '', icon: '', actsOn: '', desc: '', quality: 1 };
  }
  const { name, icon = DI.Ref.getGoodsRef(refId)?.icon ?? '', tips = '', desc = '' } = row;
  const quality = row.order ?? row.precious ?? row.quality ?? row.initialStar ?? 1;
  return { name, icon, actsOn: tips, desc, quality, ...facts?.more?.(row) };
}

/**
 * Returns the name, with 碎片 for fragments whose name is that of the whole goods. Use it where no picture marks
 * fragments.
 */
export function fullNameOf(refId: number): string {
  const { name } = factsOf(refId);
  const isNamedAfterWhole = DI.ModelMgr.ModelBag.checkItemIsDebris(refId) && !/[碎残]片$/.test(name);
  return FW.G_W(name) + (isNamedAfterWhole ? FW.G_W('碎片') : '');
}

function tablesOf(refId: number) {
  const names = [...(rangeOfGoods(refId)?.tables ?? []), ...(aboutGoods(refId).facts?.tables ?? [])];
  return names.map(name => DI.Ref[`RefMgr${name}`]);
}
