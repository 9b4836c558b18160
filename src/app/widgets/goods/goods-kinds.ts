import { DI } from '#app/controller/di';
import { mergeExports } from '#app/controller/found-files';
import { BAG_ITEM_TYPE, BAG_ITEM_TYPE_CLICK, ITEM_EFFECT_TYPE, ITEM_TYPE } from '#app/enum/goods';
import { type GoodsName, rangeOfGoods } from '#app/ref/goods-ranges';
import { FW } from '#framework/fw';
import type { GoodsFile, GoodsKind, GoodsTaps, ItemEffect, ItemEffects } from './goods-kind';

const files = import.meta.glob<GoodsFile>(['../../game/**/goods.ts', '../../../features/*/goods.ts'], {
  eager: true,
});

const joined: { [Part in keyof GoodsFile]: GoodsFile[Part] } = {};

/** Merges one export of all files `goods.ts`. */
export function allGoods<Part extends keyof GoodsFile>(part: Part): NonNullable<GoodsFile[Part]> {
  joined[part] ??= mergeExports(
    Object.fromEntries(Object.entries(files).map(([file, content]) => [file, content[part] ?? {}])),
  );
  return joined[part]!;
}

/** Returns the kind of goods; `undefined` for an unknown id. For items, the `type` of the row determines it. */
export function kindOfGoods(refId: number): BAG_ITEM_TYPE | undefined {
  const kind = rangeOfGoods(refId)?.kind;
  if (kind !== BAG_ITEM_TYPE.ITEM) return kind;
  const row = DI.Ref.getItemRefById(refId);
  if (!row) FW.Log.error('itemRef 不存在id配置', refId);
  // Item types that are kinds of their own have the same name in both enumerations.
  return namesake(ITEM_TYPE[row?.type ?? ITEM_TYPE.ITEM], BAG_ITEM_TYPE) ?? BAG_ITEM_TYPE.ITEM;
}

/** Returns the special behaviour of the goods' kind; an empty object if there is none. */
export function aboutGoods(refId: number): GoodsKind {
  const kind = kindOfGoods(refId);
  const name = kind === undefined ? rangeOfGoods(refId)?.name : (BAG_ITEM_TYPE[kind] as GoodsName);
  return (name && allGoods('kinds')[name]) ?? {};
}

/** Returns the reactions to taps. For items they may depend on the `effectType`. */
export function tapsOnGoods(refId: number): GoodsTaps {
  return { ...aboutGoods(refId), ...effectOf(refId) };
}

/** Returns which details or dialog a tap on the goods opens. */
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

/** Returns the member of another enumeration with the same name. */
function namesake<Value>(name: string, values: Readonly<Record<string, Value | string>>): Value | undefined {
  return values[name] as Value | undefined;
}
