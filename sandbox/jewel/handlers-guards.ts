/*
 * Puts beads into a hero's guard slots and changes beads by enhancing, smelting or inheriting.
 * Each bead records the hero and slot it is in, and the guard stored on the hero is computed from
 * that, except that slots once unlocked are carried over. Handlers therefore change beads first
 * and then call `saveGuard`, which recomputes the guard and refreshes the hero. Work on a bead
 * itself ends in `changed`, which rates it and saves the guard if the bead sits in a slot.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdPreciousBeadAttributeState, CmdPreciousBeadOperateType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { Aptitude, attributesFor, guardConditions } from '#features/jewel/bead-effects';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow } from '#sandbox/core/tables';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';
import { type Attribute, type Bead, isSpare, kindOf, rate, setting } from './handlers';

type Guard = NonNullable<Hero['beadGuard']>;

export default handlers({
  CmdPreciousBeadGuardInfoReqMsg: (player, { monsterUniqueId }) => ({
    guardInfo: guardOf(player, player.records.CmdMonsterVO.get(monsterUniqueId)),
  }),

  /** Puts a bead into a slot, replacing the previous one, or takes it out. */
  CmdPreciousBeadOperateReqMsg(player, { type, monsterUniqueId, slot, beadUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const place = guardOf(player, hero).slot.find(each => each.slot === slot);
    if (!place?.unlock) refuse('该宝珠位尚未解锁');
    if (type === CmdPreciousBeadOperateType.BEAD_LOAD) {
      const bead = player.records.CmdPreciousBeadVO.get(beadUniqueId);
      // Applies to a bead in any slot of any hero, so moving one takes two requests: out, then in.
      // Checked before the old bead is removed, so that a refusal leaves the slot as it was.
      if (bead.slot) refuse('该宝珠已被使用');
      takeOutBead(player, place.beadUniqueId);
      Object.assign(bead, { monsterUniqueId, slot, newInfo: false });
    } else if (place.beadUniqueId) {
      takeOutBead(player, place.beadUniqueId);
    } else {
      refuse('该宝珠位没有宝珠');
    }
    return { guardInfo: saveGuard(player, hero) };
  },

  CmdPreciousBeadEnhanceReqMsg(player, { beadUniqueId, beadCost }) {
    const bead = player.records.CmdPreciousBeadVO.get(beadUniqueId);
    const { type, beadCost: needs, itemCost, enhanceNextRefId, enhanceAddFixedVal } = kindOf(bead);
    if (!enhanceNextRefId) refuse('已经到达最高等级');
    // Repeated ids collapse here, so a bead sent twice can't fill two needs.
    const given = [...new Set(beadCost)].map(id => player.records.CmdPreciousBeadVO.get(id));
    // The materials are in the order of the needs.
    const asked = needs.flatMap(need => Array.from({ length: need.num }, () => need));
    // Needs of 2 and 1 beads give three entries, and `given[at]` must fit the entry at the same
    // index. A missing material leaves `kind` undefined and fails.
    const isRight = asked.every(({ order, sameType }, at) => {
      const kind = given[at] && kindOf(given[at]);
      return kind?.beadOrder === order && (!sameType || kind.type === type);
    });
    // The bead itself may be spare and of the right order, so it has to be ruled out, or it would
    // be deleted as its own material.
    if (given.length !== asked.length || !isRight || !given.every(isSpare) || given.includes(bead)) {
      refuse('强化材料错误');
    }
    player.pay(itemCost);
    for (const material of given) player.records.CmdPreciousBeadVO.delete(material.beadUniqueId);
    bead.beadRefId = enhanceNextRefId;
    fixedOf(bead).attributeValue += enhanceAddFixedVal;
    changed(player, bead);
  },

  CmdPreciousBeadSmeltReqMsg(player, { beadUniqueId }) {
    const bead = player.records.CmdPreciousBeadVO.get(beadUniqueId);
    const { smeltNextRefId } = kindOf(bead);
    if (!smeltNextRefId) refuse('当前宝珠无法神炼');
    player.pay(setting('smeltCost'));
    bead.beadRefId = smeltNextRefId;
    const fixed = fixedOf(bead);
    // Read from the new kind, as `beadRefId` has just changed.
    fixed.attributeRefId = kindOf(bead).fixedAttributeRefId;
    // Rounded down: a value of 250 with 15 percent gains 37, not 37.5, and becomes 287.
    fixed.attributeValue += Math.floor(0.01 * fixed.attributeValue * setting('smeltFixedAddPercent'));
    changed(player, bead);
  },

  /** Moves an attribute to another bead. The bead that it comes from is used up. */
  CmdPreciousBeadInheritReqMsg(player, request) {
    const { inheritBeadUniqueId, inheritAttributeRefId, acceptBeadUniqueId, acceptAttributeRefId } = request;
    const { CmdPreciousBeadVO: beads } = player.records;
    const [from, to] = [inheritBeadUniqueId, acceptBeadUniqueId].map(id => beads.get(id));
    // Only the source has to be out of its slot and unlocked. The accepting bead may be in use,
    // and `changed` then updates its hero.
    if (from === to || from.slot) refuse('该宝珠已被使用');
    if (from.lock) refuse('该宝珠已锁定');
    const given = extraOf(from, inheritAttributeRefId);
    const replaced = extraOf(to, acceptAttributeRefId);
    if (given.attributeState === CmdPreciousBeadAttributeState.BEAD_NULL) refuse('空属性无法继承');
    // The attribute about to be overwritten doesn't count, so a bead can take the same attribute
    // again with another value.
    const isTwice = to.attribute.some(
      each => each !== replaced && each.attributeRefId === given.attributeRefId,
    );
    if (isTwice) refuse('该宝珠已有此资质');
    player.pay(getRow('preciousBeadAttributeRef', given.attributeRefId).inheritCost);
    const { attributeRefId, attributeValue } = given;
    Object.assign(replaced, {
      attributeRefId,
      attributeValue,
      attributeState: CmdPreciousBeadAttributeState.BEAD_ACCEPT,
    });
    beads.delete(inheritBeadUniqueId);
    changed(player, to);
  },
});

/**
 * Empties all slots without the checks of `guardOf`. The hero isn't refreshed here, so that is
 * left to the caller.
 */
export function unequip(player: Player, hero: Hero): undefined {
  if (!hero.beadGuard) return;
  for (const { beadUniqueId } of hero.beadGuard.slot) takeOutBead(player, beadUniqueId);
  hero.beadGuard = countGuard(player, hero);
}

// ---- A hero's guard: its slots for beads

/** Returns the updated guard. Refuses heroes without one: it requires a class, a star and a player level. */
function guardOf(player: Player, hero: Hero): Guard {
  const hasLevel = player.role.level >= setting('openPlayerLevel');
  const hasGuard =
    setting('guardActiveType').includes(classOf(hero)) && hero.star >= setting('openMonsterStar');
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.sixiangbaozhu) || !hasLevel || !hasGuard) {
    refuse('四象守护尚未解锁');
  }
  return saveGuard(player, hero);
}

/** Computes the guard from the hero's beads. Unlocked slots stay unlocked when beads are taken out. */
function countGuard({ records }: Player, hero: Hero): Guard {
  const beads = records.CmdPreciousBeadVO.all().filter(
    ({ monsterUniqueId, slot }) => slot && monsterUniqueId === hero.monsterUniqueId,
  );
  const totalEnhance = beads.reduce((sum, bead) => sum + kindOf(bead).enhanceStage, 0);
  return {
    totalEnhance,
    attribute: attributesFor(classOf(hero), beads, id => findRow('preciousBeadAttributeRef', id)),
    slot: guardConditions.map((key, at) => {
      const { beadRefId = 0, beadUniqueId = 0 } = beads.find(({ slot }) => slot === at + 1) ?? {};
      // If a slot needs 6 stages, beads at 4 and 2 open it. Taking out the second leaves a total
      // of 4, but the flag from the stored guard keeps the slot open.
      const unlock = !!hero.beadGuard?.slot[at]?.unlock || totalEnhance >= setting(key).num;
      return { slot: at + 1, beadUniqueId, beadRefId, unlock };
    }),
  };
}

function saveGuard(player: Player, hero: Hero): Guard {
  hero.beadGuard = countGuard(player, hero);
  refreshHero(player, hero);
  return hero.beadGuard;
}

/**
 * To be called once the attributes are final, since the score is computed from them.
 */
function changed(player: Player, bead: Bead): void {
  rate(bead);
  if (bead.slot) saveGuard(player, player.records.CmdMonsterVO.get(bead.monsterUniqueId));
}

function classOf({ monsterRefId }: Hero): number {
  return getRow('monsterRef', monsterRefId).type;
}

/**
 * Clears only the bead's side; the hero's guard still names the bead until it is computed again.
 * An empty slot has id 0 and is skipped.
 */
function takeOutBead({ records }: Player, beadUniqueId: Guard['slot'][number]['beadUniqueId']): void {
  if (beadUniqueId) {
    Object.assign(records.CmdPreciousBeadVO.get(beadUniqueId), { monsterUniqueId: 0, slot: 0 });
  }
}

// ---- Attributes of a bead

const rowOf = ({ attributeRefId }: Attribute): RefRow<'preciousBeadAttributeRef'> =>
  getRow('preciousBeadAttributeRef', attributeRefId);

/**
 * Returns the bead's own object, so callers change the bead by writing to it.
 */
function fixedOf({ attribute }: Bead): Attribute {
  return attribute.find(each => rowOf(each).type === Aptitude.fixed) ?? refuse('配置不存在');
}

function extraOf({ attribute }: Bead, refId: number): Attribute {
  const found = attribute.find(each => each.attributeRefId === refId && rowOf(each).type === Aptitude.extra);
  return found ?? refuse('该资质不存在');
}
