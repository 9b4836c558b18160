/*
 * Smelts the equipment slots of a hero: a slot is unlocked by using up other heroes, then raised
 * level by level for goods, and can be reset for a refund. Each unlocked slot is an entry in
 * `equipmentCasting`, which belongs to the hero and not to the piece worn there. The piece only
 * limits what can be done, through `starOfPiece`. Prices come from the table by camp, type and
 * level, where level 0 holds the heroes needed to unlock.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { kindOf } from '#app/game/hero/growth/star-up-slots';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import { type Hero, marksOf, useUpHeroes } from '#sandbox/hero/heroes';
import { pickedHeroes } from '#sandbox/hero/material';

const setting = settingsOf('equipmentCastingConfigRef');

/** Values of `resetType`: one slot, or all of them. */
const [one, all] = [1, 2];

export default handlers({
  /** Unlocks a slot. Costs other heroes. */
  CmdMonsterEquipmentCastingUnlockReqMsg(player, { monsterUniqueId, type, stuff }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    checkHero(player, hero);
    if (hero.equipmentCasting.some(place => place.type === type)) refuse('该部位已解锁');
    if (!starOfPiece(hero, type)) refuse('请先穿戴红色装备');
    const [need] = levelRow(hero, type, 0)?.stuff ?? refuse('配置不存在');
    const ids = stuff.flatMap(picks => picks.monsterUniqueId);
    // The hero can't be used up as material for its own slot.
    if (ids.includes(monsterUniqueId)) refuse('材料不足');
    // All checks on the hero and slot come before this, since `useUpHeroes` takes the material.
    const used = pickedHeroes(player, { ...need, kind: kindOf(need, hero.monsterRefId) }, ids);
    const reward = useUpHeroes(player, used);
    hero.equipmentCasting.push({ type, level: 0 });
    refreshHero(player, hero);
    return { reward };
  },

  CmdMonsterEquipmentCastingLevelUpReqMsg(player, { monsterUniqueId, type }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    checkHero(player, hero);
    const place = hero.equipmentCasting.find(each => each.type === type) ?? refuse('该部位未解锁');
    const next = levelRow(hero, type, place.level + 1) ?? refuse('已熔炼至最高');
    // The level can't exceed the stars of the worn piece: with 3 stars, level 2 can rise to 3, but
    // level 3 is refused. A piece of too low quality counts as 0 stars.
    if (place.level >= starOfPiece(hero, type)) refuse('所穿装备的星级不足');
    player.pay(next.cost);
    place.level++;
    refreshHero(player, hero);
  },

  /** Resets levels and refunds their cost. The slots stay unlocked. */
  CmdMonsterEquipmentCastingResetReqMsg(player, { monsterUniqueId, resetType, type }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    // Slots of level 0 are left out, so a player doesn't pay for a reset without effect. An
    // unknown `resetType` matches nothing and is refused as well.
    const places = hero.equipmentCasting.filter(
      place => place.level > 0 && (resetType === all || (resetType === one && place.type === type)),
    );
    if (!places.length) refuse('该部位未熔炼');
    player.pay(setting(resetType === all ? 'allResetting' : 'oneResetting'));
    // `refundLevels` also sets the levels to 0, so it must run after the payment has succeeded.
    const reward = player.gain(refundLevels(hero, places));
    refreshHero(player, hero);
    return { reward };
  },
});

/** Returns the cost of the levels, and marks for the heroes that were used to unlock slots. */
export function unequip(_player: Player, hero: Hero): Goods[] {
  const spent = refundLevels(hero, hero.equipmentCasting);
  // Has to be read before the list is emptied. The slots are still in it, since `refundLevels`
  // only changes their levels.
  const used = hero.equipmentCasting.flatMap(({ type }) => levelRow(hero, type, 0)?.stuff ?? []);
  hero.equipmentCasting = [];
  return [...spent, ...marksOf(used)];
}

function checkHero(player: Player, { star }: Hero): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.ZHUANG_BEI_RONG_LIAN);
  if (!isOpen || star < setting('unlockMonsterStar')) refuse('装备熔炼尚未开启');
}

/** Returns the stars of the piece in a slot, or 0 if its quality is too low. */
function starOfPiece({ equipments }: Hero, type: number): number {
  const worn = equipments.map(piece => getRow('equipmentRef', piece.equipmentRefId));
  const piece = worn.find(each => each.type === type);
  // An empty slot counts as `precious` 0, so the `!` holds only while the setting is above 0.
  return (piece?.precious ?? 0) >= setting('unlockEquipmentPrecious') ? piece!.star : 0;
}

function levelRow(
  { monsterRefId }: Hero,
  type: number,
  level: number,
): RefRow<'equipmentCastingRef'> | undefined {
  const { camp } = getRow('monsterRef', monsterRefId);
  const levels = rows('equipmentCastingRef').where('camp', camp)?.where('type', type);
  return levels?.where('level', level)?.rows[0];
}

/** Resets the levels of slots to 0 and returns their cost. */
function refundLevels(hero: Hero, places: Hero['equipmentCasting']): Goods[] {
  // Adds up the cost of each level reached: for level 2, `at` is 0 and 1, which gives rows 1 and
  // 2. Row 0 is left out, because unlocking isn't refunded here.
  const spent = places.flatMap(({ type, level }) =>
    Array.from({ length: level }, (_, at) => levelRow(hero, type, at + 1)?.cost ?? []).flat(),
  );
  // Must come after the sum, which needs the old levels. A second call would therefore refund
  // nothing.
  for (const place of places) place.level = 0;
  return mergeGoods(spent);
}
