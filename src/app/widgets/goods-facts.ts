import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { rangeOfGoods } from '#app/ref/goods-ranges';
import type { GoodsRow } from '#app/ref/row-shapes';
import type { TableName } from '#app/ref/table-names';
import { FW } from '#framework/fw';

/** What a player reads about some goods. */
export interface GoodsFacts {
  name: string;
  icon: string;
  /** What they are for, in a few words. */
  actsOn: string;
  desc: string;
  /** From 1 for white on. */
  quality: number;
}

const { PET_MAGIC, PET_MAGIC_DEBRIS, HERO_BADGE, BATTLE_HORSE, HERO_SKIN } = BAG_ITEM_TYPE;
type Kind = BAG_ITEM_TYPE | undefined;
type Row = Omit<GoodsRow, 'obtainMethod'>;

/** The quality of beasts and skins, which have none of their own. */
const rare = 5;

/** Loads the tables that tell about some goods. */
export async function loadFacts(refId: number): Promise<void> {
  await Promise.all(tablesOf(refId).map(table => table.preloadRef()));
}

export function areFactsLoaded(refId: number): boolean {
  return tablesOf(refId).every(table => table.isLoaded);
}

/** What there is to read about some goods whose tables are loaded. About those that no table has it is nothing. */
export function factsOf(refId: number): GoodsFacts {
  const kind = DI.ModelMgr.ModelBag.checkTypeById(refId);
  const row = rowOf(kind, refId);
  if (!row) {
    FW.Log.log(kind === undefined ? '品物类型为空 ID不符合规则' : '找不到ref', refId);
    return { name: '', icon: '', actsOn: '', desc: '', quality: 1 };
  }
  const { name, icon = DI.Ref.getGoodsRef(refId)?.icon ?? '', tips = '', desc = '' } = row;
  const quality = row.order ?? row.precious ?? row.quality ?? row.initialStar ?? 1;
  return { name, icon, actsOn: tips, desc, quality, ...ownFacts(kind, refId, row) };
}

function tablesOf(refId: number) {
  const { kind, tables = [] } = rangeOfGoods(refId) ?? {};
  return [...tables, ...furtherTables(kind)].map(name => DI.Ref[`RefMgr${name}`]);
}

function furtherTables(kind: Kind): readonly TableName[] {
  if (kind === undefined) return ['ornamentRef'];
  if (kind === HERO_SKIN) return ['skinRef'];
  return kind === HERO_BADGE ? ['badgeIconRef', 'badgeGrowUpRef'] : [];
}

function rowOf(kind: Kind, refId: number): Row | undefined {
  const { RefMgrornamentRef, RefMgrskinRef, RefMgrbadgeIconRef } = DI.Ref;
  if (kind === undefined) return RefMgrornamentRef.getRef('refId', refId);
  if (kind === HERO_SKIN) return RefMgrskinRef.getRef('refId', refId);
  if (kind === HERO_BADGE) return RefMgrbadgeIconRef.getRef(['refId', 'rank'], refId, 1);
  return DI.Ref.getGoodsRef(refId);
}

/** What only some kinds say of themselves. */
function ownFacts(kind: Kind, refId: number, row: Row): Partial<GoodsFacts> {
  switch (kind) {
    case undefined:
      return { actsOn: '作用于:玩家装饰' };
    case HERO_SKIN:
      return { actsOn: '作用于:武将皮肤', quality: rare };
    case HERO_BADGE: {
      const growth = DI.Ref.RefMgrbadgeGrowUpRef.getRef(['refId', 'level'], refId, 1);
      return { actsOn: '作用于:武将装备', desc: growth?.skillDesc ?? '' };
    }
    case PET_MAGIC:
      return { quality: rare };
    case PET_MAGIC_DEBRIS:
      return { actsOn: '作用于:神兽合成', quality: rare };
    case BATTLE_HORSE:
      return { actsOn: row.desc };
    default:
      return {};
  }
}
