/*
 * Describes beads for shared code that handles gear and materials, so that code needs no knowledge
 * of beads. Both objects hold no state and read the cache and tables on each call. Putting on and
 * taking off go through `ask` to the server, while `heroWith` merely works out a guard for
 * comparison.
 */
import { DI } from '#app/controller/di';
import type { GearKind, HeroSlot } from '#app/game/hero/gear/gear-kind';
import { CmdPreciousBeadOperateType } from '#app/generated/enums';
import type { CmdMonsterVO, CmdPreciousBeadVO } from '#app/generated/messages';
import type { MaterialKind } from '#app/widgets/choices/material-picker';
import { FW } from '#framework/fw';
import { attributesFor } from './bead-effects';

const { BEAD_LOAD, BEAD_UNLOAD } = CmdPreciousBeadOperateType;

/** Beads as gear. Every bead fits into any of a hero's four slots. */
export const beads: GearKind<CmdPreciousBeadVO> = {
  piecesFor: () => DI.CacheMgr.getTlCmdPreciousBeadVO(),
  refIdOf: ({ beadRefId }) => beadRefId,
  isFree: ({ slot }) => !slot,
  wornAt: ({ hero, slot }) => beadsOf(hero).find(bead => bead.slot === slot),
  // Order counts before score: a bead of order 4 with score 10 comes before one of order 3 with
  // score 900.
  order: (left, right) => orderOf(right) - orderOf(left) || right.score - left.score,
  heroWith: ({ hero, slot }, bead) => ({ beadGuard: guardWith(hero, slot, bead) }),
  putOn: (place, bead) => ask(BEAD_LOAD, place, bead),
  takeOff: (place, bead) => ask(BEAD_UNLOAD, place, bead),
};

/** Beads as materials that are used up. */
export const beadMaterials: MaterialKind<CmdPreciousBeadVO> = {
  idOf: ({ beadUniqueId }) => beadUniqueId,
  nameOf(bead) {
    const name = FW.G_W(DI.ModelMgr.ModelJewel.kindOf(bead)?.name ?? '');
    return bead.excellent ? `${FW.G_W('极品')} ${name}` : name;
  },
  // Being worn is checked first, so a bead that is both worn and locked is reported as worn.
  obstacle({ lock, slot }) {
    if (slot) return '该宝珠已被使用';
    return lock ? '该宝珠已锁定' : undefined;
  },
  // Keeps the order of the list, since beads of one kind are worth the same.
  order: () => 0,
};

function ask(
  operation: CmdPreciousBeadOperateType,
  { hero, slot }: HeroSlot,
  { beadUniqueId }: CmdPreciousBeadVO,
) {
  const { ModelJewel } = DI.ModelMgr;
  return ModelJewel.requestSwitchOrUnloadJewel(operation, hero.monsterUniqueId, slot, beadUniqueId);
}

function orderOf(bead: CmdPreciousBeadVO): number {
  return DI.ModelMgr.ModelJewel.kindOf(bead)?.beadOrder ?? 0;
}

function beadsOf({ monsterUniqueId }: CmdMonsterVO): CmdPreciousBeadVO[] {
  // The hero's id alone isn't enough: a bead counts as worn when it also has a slot other than 0.
  return DI.CacheMgr.getTlCmdPreciousBeadVO().filter(
    bead => bead.slot && bead.monsterUniqueId === monsterUniqueId,
  );
}

/** Returns what the hero's guard would be with another bead, or with none, in a slot. */
function guardWith(hero: CmdMonsterVO, slot: number, bead?: CmdPreciousBeadVO): CmdMonsterVO['beadGuard'] {
  // The bead now in the slot makes way for the new one. With slots 1, 2 and 3 filled and a bead
  // tried in slot 2, the beads from 1 and 3 and the new one count. Nothing in the cache changes.
  const worn = [...beadsOf(hero).filter(each => each.slot !== slot), ...(bead ? [bead] : [])];
  const { RefMgrmonsterRef, RefMgrpreciousBeadAttributeRef } = DI.Ref;
  const heroClass = RefMgrmonsterRef.getRef('refId', hero.monsterRefId)?.type;
  // Beads of an unknown kind add 0, so stages 2, 0 and 1 give a total of 3.
  const stages = worn.map(each => DI.ModelMgr.ModelJewel.kindOf(each)?.enhanceStage ?? 0);
  return {
    slot: hero.beadGuard?.slot ?? [],
    attribute: attributesFor(heroClass, worn, refId => RefMgrpreciousBeadAttributeRef.getRef('refId', refId)),
    totalEnhance: stages.reduce((sum, stage) => sum + stage, 0),
  };
}
