import { slotsOf } from '#app/game/hero/growth/star-up-slots';
import { heroesInTeams } from '#app/game/hero/teams/heroes-in-teams';
import type { CmdGoodsList, CmdMonsterVO } from '#app/generated/messages';
import type { RowIndex } from '#app/ref/row-index';
import type { Goods } from '#app/ref/row-shapes';
import { type BonusSources, bonusesOf } from '#app/utils/attributes/fight-power-bonuses';
import { FightPowerProperty, fightValueAttributes } from '#app/utils/attributes/fight-power-property';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import type { RecordSet } from '#sandbox/core/record-set';
import { refuse } from '#sandbox/core/refusal';
import { findRow, getRow, rows, settingOf } from '#sandbox/core/tables';
import type { RecordName } from '#sandbox/core/wire';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    /**
     * Called before a hero is used up or reset. Removes the feature's gear: puts it back into the bag and returns a
     * refund, for example of refining costs. See `useUpHeroes`.
     */
    unequip?(player: Player, hero: CmdMonsterVO): readonly Goods[] | undefined;
  }
}

export type Hero = CmdMonsterVO;

/** Gives the player a new hero. */
export function createHero(player: Player, monsterRefId: number): Hero {
  const { initialStar, camp } = getRow('monsterRef', monsterRefId);
  const hero = player.records.CmdMonsterVO.put({
    monsterUniqueId: player.world.newId(),
    monsterRefId,
    playerId: player.id,
    level: 1,
    star: initialStar,
    camp,
    skinRefId: wornSkin(player, monsterRefId),
  });
  updateHero(hero, player);
  return hero;
}

/** The skin of all the player's heroes of a kind, or 0. */
export function wornSkin({ records }: Player, monsterRefId: number): number {
  return records.CmdMonsterSkinVO.find(monsterRefId)?.skinRefId ?? 0;
}

export function freeHeroSlots({ role, records }: Player): number {
  return Math.max(role.maxMonsterCount - records.CmdMonsterVO.size, 0);
}

/** The hero whose bond contains this one. Bound heroes can't join teams. */
export function bondOwnerOf({ records }: Player, heroId: Int64): Hero | undefined {
  const heroes = records.CmdMonsterVO.all();
  return heroes.find(({ fetter }) => fetter?.star.some(({ monsterId }) => monsterId === heroId));
}

/**
 * Computes the skills, attributes and power of a hero. Handlers call `refreshHero` instead, which updates the player's power,
 * too.
 *
 * @param owner - missing for heroes who exist only in battles
 */
export function updateHero(hero: Hero, owner?: Player): void {
  hero.skill = skillsOf(hero);
  const property = new FightPowerProperty(hero.monsterRefId, hero.star, hero.level, hero.caste, findRow);
  property.setSkillProperty(hero.skill);
  property.setRuneProperty(hero.rune);
  property.setEquipProperty(hero.equipments);
  property.setSuitProperty(hero.equipments);
  if (owner) property.setBonuses(bonusesOf(hero, sourcesOf(owner)));
  hero.configInfo = {
    configInfos: fightValueAttributes.map(refId => ({ refId, value: property.getPanelValue(refId) })),
    monsterPower: property.getFightValue(),
  };
}

/** Access to the tables and records from which bonuses are computed. */
function sourcesOf({ records }: Player): BonusSources {
  return {
    rows(table, where) {
      let found: RowIndex<object> | undefined = rows(table);
      for (const [column, value] of Object.entries(where)) found = found?.where(column, value);
      return (found?.rows ?? []) as never[];
    },
    findSetting: settingOf,
    record: (name, id) => (records[name as RecordName] as RecordSet<RecordName>).find(id ?? '') as never,
    records: name => (records[name as RecordName] as RecordSet<RecordName>).all() as never[],
  };
}

/** Refuses if one of the heroes is locked, in a team or part of a bond. */
export function checkFree(player: Player, heroes: readonly Hero[]): void {
  const busy = heroesInTeams(player.records.CmdFormationVO.all(), player.id);
  const isFree = ({ monsterUniqueId, isLock, fetter }: Hero) =>
    !isLock && !busy.has(monsterUniqueId) && !fetter?.star.length && !bondOwnerOf(player, monsterUniqueId);
  if (!heroes.every(isFree)) refuse('武将已上阵或锁定');
}

/**
 * Uses up heroes. Their gear goes back into the bag, and their levels and ranks are refunded.
 *
 * @param more - additional goods for the player
 */
export function useUpHeroes(
  player: Player,
  heroes: readonly Hero[],
  more: readonly Goods[] = [],
): Body<CmdGoodsList> {
  const back = heroes.flatMap(hero => {
    const ofGear = unequip(player, hero);
    player.records.CmdMonsterVO.delete(hero.monsterUniqueId);
    return [...ofGear, ...levelCostsOf(hero)];
  });
  return player.gain(mergeGoods([...more, ...back]));
}

/** Removes all gear from a hero and returns the refunds. Each kind of gear exports `unequip` for this. */
export function unequip(player: Player, hero: Hero): Goods[] {
  return player.world.rules.unequip.flatMap(unequipFrom => unequipFrom(player, hero) ?? []);
}

/** Turns a hero into another kind. */
export function turnInto(player: Player, hero: Hero, monsterRefId: number): void {
  const { camp } = getRow('monsterRef', monsterRefId);
  Object.assign(hero, { monsterRefId, camp, skinRefId: wornSkin(player, monsterRefId) });
}

/** Cost of the hero's levels and ranks, which is refunded when the hero is used up or reset. */
export function levelCostsOf({ monsterRefId, level, caste }: Hero): Goods[] {
  const levels = rows('monsterExpRef').rows.filter(({ monsterLevel }) => monsterLevel < level);
  const ranks = rows('monsterRankRef').where('monsterRefId', monsterRefId)?.rows ?? [];
  const paid = [...levels, ...ranks.filter(({ rankRefId }) => rankRefId < caste)].flatMap(({ cost }) => cost);
  return mergeGoods(paid);
}

/** Marks for heroes that were used up to improve another one. */
export function marksOf(used: readonly { star: number; number: number }[]): Goods[] {
  const marks = settingOf('monsterConfigRef', 'starStuffReturn');
  const markOf = (stars: number) => marks.find(mark => mark.star === stars)?.refId ?? refuse('配置不存在');
  return used.map(({ star, number }) => ({ refId: markOf(star), number }));
}

/** Cost of the hero's stars above `from`. */
export function spentOnStars({ monsterRefId, star }: Hero, from: number): Goods[] {
  const steps = rows('monsterStarStuffRef').where('monsterRefId', monsterRefId)?.rows ?? [];
  const paid = steps
    .filter(step => step.star > from && step.star <= star)
    .flatMap(step => [...marksOf(slotsOf(step)), ...step.cost]);
  return mergeGoods(paid);
}

/** The hero's skills. The rank unlocks them, the star sets their levels, and smelted equipment raises them. */
function skillsOf({ monsterRefId, star, caste, equipmentCasting }: Hero): Hero['skill'] {
  const rank = rows('monsterRankRef').where('monsterRefId', monsterRefId)?.where('rankRefId', caste)?.rows[0];
  const levels = findRow('monsterStarRankLimitRef', star, 'monsterStarRefId')?.skillLevel ?? [];
  return getRow('monsterRef', monsterRefId)
    .skill.slice(0, rank?.openSkill)
    .map(([skillRefId], slot) => {
      const smelted = equipmentCasting.find(({ type }) => type === slot)?.level ?? 0;
      return { skillRefId, level: (levels[slot] ?? 1) + smelted };
    });
}
