import { DI } from '#app/controller/di';
import { CmdEquipmentType, CmdLeftOrRightVO } from '#app/generated/enums';
import type { CmdEquipmentVO, CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { isUnlocked, unlocks } from '../gear/unlocks';
import { notReady, type Readiness, ready } from './readiness';

// These functions return whether the player has better gear than a hero wears. Each checks all free pieces.

/** Types of equipment in the order of a hero's slots. */
export const equipmentTypes = [
  CmdEquipmentType.Weapon,
  CmdEquipmentType.Helmet,
  CmdEquipmentType.Clothes,
  CmdEquipmentType.Ring,
] as const;

const ornamentTypes = [1, 2, 3, 4];

// ---- Equipment

export function equipmentRow({ equipmentRefId }: CmdEquipmentVO): RefRow<'equipmentRef'> | undefined {
  return DI.Ref.RefMgrequipmentRef.getRef('refId', equipmentRefId);
}

/** Returns all equipment that no hero wears. */
export function freeEquipment(): CmdEquipmentVO[] {
  return DI.CacheMgr.getTlCmdEquipmentVO().filter(({ monsterUniqueId }) => !monsterUniqueId);
}

/** Returns whether there is a better piece for one of the hero's slots. */
export function getHeroCanEquip(hero: CmdMonsterVO): Readiness {
  return betterEquipment(hero, equipmentTypes) ? ready() : notReady('缺少可更换或穿戴的装备');
}

export function getHeroCanEquipByType(hero: CmdMonsterVO, type: CmdEquipmentType): Readiness {
  return betterEquipment(hero, [type]) ? ready() : notReady(`部位${type}缺少可更换或穿戴的装备`);
}

function betterEquipment({ equipments }: CmdMonsterVO, types: readonly CmdEquipmentType[]): boolean {
  const worn = new Map(equipments.map(equipmentRow).map(row => [row?.type, row?.score]));
  return freeEquipment().some(piece => {
    const row = equipmentRow(piece);
    return !!row && types.includes(row.type) && row.score > (worn.get(row.type) ?? Number.NEGATIVE_INFINITY);
  });
}

// ---- Ornaments

export function isOpenDecoration(hero: CmdMonsterVO): boolean {
  return isUnlocked(hero, unlocks.ornaments());
}

/** Returns whether there is an ornament for an empty slot. */
export function getHeroDecorationCanPutOn(hero: CmdMonsterVO): boolean {
  return isOpenDecoration(hero) && hasFreeOrnament(emptyOrnamentTypes(hero));
}

export function getHeroDecorationCanPutOnBuType(hero: CmdMonsterVO, type: number): boolean {
  return emptyOrnamentTypes(hero).includes(type) && hasFreeOrnament([type]);
}

function emptyOrnamentTypes({ decoration }: CmdMonsterVO): number[] {
  return ornamentTypes.filter(type => !decoration.some(worn => worn.type === type && worn.decorationId));
}

function hasFreeOrnament(types: readonly number[]): boolean {
  return (
    types.length > 0 &&
    DI.CacheMgr.getTlCmdDecorationVO().some(({ monsterUniqueId, refId }) => {
      const row = monsterUniqueId ? undefined : DI.Ref.RefMgrdecorationRef.getRef('refId', refId);
      return !!row && types.includes(row.type);
    })
  );
}

// ---- Gems

/** Returns whether the hero's gem mount can be unlocked or upgraded. */
export function getHeroGemCanUnlockOrUp(hero: CmdMonsterVO): boolean {
  if (!isUnlocked(hero, unlocks.gems())) return false;
  const next = DI.ModelMgr.ModelGem.getGemstoneSystemRefByMvo(hero, (hero.gemstone?.level ?? 0) + 1);
  return !!next && DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost);
}

/** Returns whether the hero has a free slot, and the player a gem of a kind that the hero doesn't wear. */
export function getHeroGemCanPutOn(hero: CmdMonsterVO): boolean {
  const { level = 0, tlCmdGemstoneInfo = [] } = hero.gemstone ?? {};
  const wornIds = tlCmdGemstoneInfo.map(({ gemstoneUniqueId }) => gemstoneUniqueId).filter(id => id);
  const slots = DI.ModelMgr.ModelGem.getGemstoneSystemRefByMvo(hero, level)?.number ?? 0;
  if (wornIds.length >= slots) return false;
  const { CacheMgr } = DI;
  const wornKinds = wornIds.map(id => gemKind(CacheMgr.getCmdGemstoneVO(id)?.gemstoneRefId));
  return CacheMgr.getTlCmdGemstoneVO().some(
    ({ monsterUniqueId, gemstoneRefId }) => !monsterUniqueId && !wornKinds.includes(gemKind(gemstoneRefId)),
  );
}

function gemKind(gemstoneRefId: number | undefined): number | undefined {
  return DI.Ref.RefMgrgemstoneRef.getRef('refId', gemstoneRefId)?.subType;
}

// ---- Runes

export function getHeroCanRune(hero: CmdMonsterVO): Readiness {
  const left = getHeroCanRuneByType(hero, CmdLeftOrRightVO.left);
  return left.num ? left : getHeroCanRuneByType(hero, CmdLeftOrRightVO.right);
}

/** Returns whether there is a better rune for a slot of the hero. */
export function getHeroCanRuneByType(hero: CmdMonsterVO, side: CmdLeftOrRightVO): Readiness {
  const unlock = side === CmdLeftOrRightVO.left ? unlocks.leftRune() : unlocks.rightRune();
  if (!isUnlocked(hero, unlock)) return notReady();
  const worn = hero.rune.find(({ leftOrRightVO }) => leftOrRightVO === side);
  const wornOrder = worn ? runeOrder(worn.runeRefId) : Number.NEGATIVE_INFINITY;
  const hasBetter = DI.CacheMgr.getTlCmdRuneVO().some(
    ({ monsterUniqueId, runeRefId }) => !monsterUniqueId?.value && runeOrder(runeRefId) > wornOrder,
  );
  return hasBetter ? ready() : notReady(`部位${side}缺少可更换或穿戴的天命`);
}

function runeOrder(runeRefId: number): number {
  return DI.Ref.RefMgrruneRef.getRef('refId', runeRefId)?.order ?? 0;
}
