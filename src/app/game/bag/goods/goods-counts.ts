import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { kindOfGoods } from './goods-kinds';

type PerKind<Value> = { readonly [Kind in BAG_ITEM_TYPE]?: Value };

/** Kinds of which the player owns an amount that is kept outside the bag. */
const amounts: PerKind<(refId: number) => number | undefined> = {
  [BAG_ITEM_TYPE.PLAYER_RES]: amountOfResource,
  [BAG_ITEM_TYPE.NEW_RES]: refId => DI.CacheMgr.getCmdSundriesVO(refId)?.number,
  [BAG_ITEM_TYPE.TACTICS]: refId => DI.CacheMgr.getCmdTacticsVO(refId)?.number,
};

/** Kinds of which every piece has a record, whether a hero wears it or not: the ids of all that the player owns. */
const pieces: PerKind<() => number[]> = {
  [BAG_ITEM_TYPE.EQUIP]: () => DI.CacheMgr.getTlCmdEquipmentVO().map(piece => piece.equipmentRefId),
  [BAG_ITEM_TYPE.RUNE]: () => DI.CacheMgr.getTlCmdRuneVO().map(rune => rune.runeRefId),
  [BAG_ITEM_TYPE.GEM]: () => DI.CacheMgr.getTlCmdGemstoneVO().map(gem => gem.gemstoneRefId),
  [BAG_ITEM_TYPE.DECORATION]: () => DI.CacheMgr.getTlCmdDecorationVO().map(piece => piece.refId),
  [BAG_ITEM_TYPE.ASSISTANTMONSTER]: () =>
    DI.CacheMgr.getTlCmdAssistantMonsterVO().map(general => general.assistantMonsterRefId),
  [BAG_ITEM_TYPE.BATTLE_HORSE]: () => DI.CacheMgr.getTlCmdBattleHorseVO().map(horse => horse.refId),
};

/** How much of some goods the player owns. */
export function countGoods(refId: number): number {
  const kind = kindOfGoods(refId) ?? BAG_ITEM_TYPE.ITEM;
  const owned = pieces[kind]?.();
  if (owned) return owned.filter(id => id === refId).length;
  const amount = amounts[kind] ?? amountInBag;
  return amount(refId) ?? 0;
}

function amountInBag(refId: number): number | undefined {
  return DI.CacheMgr.getCmdItemVO(refId)?.count;
}

/** The table names the field of the player's record. What it doesn't list is kept with the sundries. */
function amountOfResource(refId: number): number | undefined {
  const row = DI.Ref.RefMgrplayerResRef.getRef('refId', refId);
  if (!row) return DI.CacheMgr.getCmdSundriesVO(refId)?.number;
  return Reflect.get(DI.CacheMgr.getCmdPlayer() ?? {}, row.key);
}
