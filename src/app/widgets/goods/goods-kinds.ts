import { DI } from '#app/controller/di';
import { joinFound } from '#app/controller/found-files';
import { BAG_ITEM_TYPE, BAG_ITEM_TYPE_CLICK, ITEM_EFFECT_TYPE, ITEM_TYPE } from '#app/enum/goods';
import { type GoodsName, rangeOfGoods } from '#app/ref/goods-ranges';
import { FW } from '#framework/fw';
import type { GoodsFile, GoodsKind, GoodsTaps, ItemEffect, ItemEffects } from './goods-kind';

const files = import.meta.glob<GoodsFile>(['../../game/**/goods.ts', '../../../features/*/goods.ts'], {
  eager: true,
});

const joined: { [Part in keyof GoodsFile]: GoodsFile[Part] } = {};

/** What all features say of one thing, by the names under which they do. */
export function allGoods<Part extends keyof GoodsFile>(part: Part): NonNullable<GoodsFile[Part]> {
  joined[part] ??= joinFound(
    Object.fromEntries(Object.entries(files).map(([file, content]) => [file, content[part] ?? {}])),
  );
  return joined[part]!;
}

/** The kind of some goods; nothing for an id that belongs to none. Among items the type of the row decides. */
export function kindOfGoods(refId: number): BAG_ITEM_TYPE | undefined {
  const kind = rangeOfGoods(refId)?.kind;
  if (kind !== BAG_ITEM_TYPE.ITEM) return kind;
  const row = DI.Ref.getItemRefById(refId);
  if (!row) FW.Log.error('itemRef 不存在id配置', refId);
  // The types that are kinds of their own have the names of these kinds.
  return namesake(ITEM_TYPE[row?.type ?? ITEM_TYPE.ITEM], BAG_ITEM_TYPE) ?? BAG_ITEM_TYPE.ITEM;
}

/** What there is to say about some goods beyond what all have in common. */
export function aboutGoods(refId: number): GoodsKind {
  const kind = kindOfGoods(refId);
  const name = kind === undefined ? rangeOfGoods(refId)?.name : (BAG_ITEM_TYPE[kind] as GoodsName);
  return (name && allGoods('kinds')[name]) ?? {};
}

/** What happens on a tap. With items it can depend on what using them does. */
export function tapsOnGoods(refId: number): GoodsTaps {
  return { ...aboutGoods(refId), ...effectOf(refId) };
}

/** What a tap on some goods opens. */
export function tapKindOfGoods(refId: number): BAG_ITEM_TYPE_CLICK {
  const { tapKind } = tapsOnGoods(refId);
  const kind = kindOfGoods(refId);
  const named = kind === undefined ? undefined : namesake(BAG_ITEM_TYPE[kind], BAG_ITEM_TYPE_CLICK);
  return tapKind ?? named ?? BAG_ITEM_TYPE_CLICK.ITEM_NORMAL;
}

function effectOf(refId: number): ItemEffect | undefined {
  if (rangeOfGoods(refId)?.name !== 'ITEM') return undefined;
  const { type, effectType = 0 } = DI.Ref.getItemRefById(refId) ?? {};
  const effect = allGoods('effects')[ITEM_EFFECT_TYPE[effectType] as keyof ItemEffects];
  return type === ITEM_TYPE.ITEM || effect?.isForAllItems ? effect : undefined;
}

/** The member of another enumeration that has the same name. */
function namesake<Value>(name: string, values: Readonly<Record<string, Value | string>>): Value | undefined {
  return values[name] as Value | undefined;
}
