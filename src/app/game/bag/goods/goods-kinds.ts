import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE, BAG_ITEM_TYPE_CLICK, ITEM_EFFECT_TYPE, ITEM_TYPE } from '#app/enum/goods';
import { rangeOfGoods } from '#app/ref/goods-ranges';
import { FW } from '#framework/fw';

/** What a tap opens whose goods are no kind of their own, by what using the item does. */
const tapKindsOfItems: { readonly [Effect in ITEM_EFFECT_TYPE]?: BAG_ITEM_TYPE_CLICK } = {
  [ITEM_EFFECT_TYPE.SELE_OPTION]: BAG_ITEM_TYPE_CLICK.ITEM_GIT_BAG_SELECTED,
  [ITEM_EFFECT_TYPE.BOX]: BAG_ITEM_TYPE_CLICK.ITEM_RANDOM,
  [ITEM_EFFECT_TYPE.RUNE]: BAG_ITEM_TYPE_CLICK.RUNE_ATTR_SELECT,
  [ITEM_EFFECT_TYPE.BATTLE_HORSE_SKILL]: BAG_ITEM_TYPE_CLICK.BATTLE_BAG_SKILL_CUSTOMIZATION,
};

/** The other kinds whose tap kind has another name. */
const tapKinds: { readonly [Kind in BAG_ITEM_TYPE]?: BAG_ITEM_TYPE_CLICK } = {
  [BAG_ITEM_TYPE.TITLE]: BAG_ITEM_TYPE_CLICK.ITEM_TITLE,
  [BAG_ITEM_TYPE.EQUIP]: BAG_ITEM_TYPE_CLICK.EQUIP_NORMAL,
  [BAG_ITEM_TYPE.HERO_DEBRIS_RANDOM]: BAG_ITEM_TYPE_CLICK.HERO_RANDOM_DEBRIS,
};

const debris: ReadonlySet<BAG_ITEM_TYPE | undefined> = new Set([
  BAG_ITEM_TYPE.EQUIP_DEBRIS,
  BAG_ITEM_TYPE.HERO_DEBRIS,
  BAG_ITEM_TYPE.PET_MAGIC_DEBRIS,
  BAG_ITEM_TYPE.GEM_DEBRIS,
  BAG_ITEM_TYPE.ASSISTANTMONSTER_DEBRIS,
  BAG_ITEM_TYPE.BEAUTY_DEBRIS,
]);

/** The kind of some goods; nothing for an id that belongs to none. Among items the type of the row decides. */
export function kindOfGoods(refId: number): BAG_ITEM_TYPE | undefined {
  const kind = rangeOfGoods(refId)?.kind;
  if (kind !== BAG_ITEM_TYPE.ITEM) return kind;
  const row = DI.Ref.getItemRefById(refId);
  if (!row) FW.Log.error('itemRef 不存在id配置', refId);
  // The types that are kinds of their own have the names of these kinds.
  return namesake(ITEM_TYPE[row?.type ?? ITEM_TYPE.ITEM], BAG_ITEM_TYPE) ?? BAG_ITEM_TYPE.ITEM;
}

/** What a tap on some goods opens. */
export function tapKindOfGoods(refId: number): BAG_ITEM_TYPE_CLICK {
  const kind = kindOfGoods(refId);
  if (kind === undefined) return BAG_ITEM_TYPE_CLICK.ITEM_NORMAL;
  const found = kind === BAG_ITEM_TYPE.ITEM ? tapKindOfItem(refId) : tapKinds[kind];
  return found ?? namesake(BAG_ITEM_TYPE[kind], BAG_ITEM_TYPE_CLICK) ?? BAG_ITEM_TYPE_CLICK.ITEM_NORMAL;
}

export function isDebris(refId: number): boolean {
  return debris.has(kindOfGoods(refId));
}

function tapKindOfItem(refId: number): BAG_ITEM_TYPE_CLICK | undefined {
  const { type, effectType } = DI.Ref.getItemRefById(refId) ?? {};
  return type === ITEM_TYPE.ITEM ? tapKindsOfItems[effectType as ITEM_EFFECT_TYPE] : undefined;
}

/** The member of another enumeration that has the same name. */
function namesake<Value>(name: string, values: Readonly<Record<string, Value | string>>): Value | undefined {
  return values[name] as Value | undefined;
}
