import type { Goods } from '#app/ref/row-shapes';
import { FightPowerProperty, fightValueAttributes } from '#app/utils/fight-power-property';
import type { Messages } from '#framework/proto/messages';
import type { Player } from './player';
import { findRow, getRow, rows } from './tables';

type Hero = Messages['CmdMonsterVO'];

/** Gives the player a new hero as `monsterRef` has him. */
export function createHero(player: Player, monsterRefId: number): Hero {
  const { initialStar, camp } = getRow('monsterRef', monsterRefId);
  const hero = player.records.CmdMonsterVO.put({
    monsterUniqueId: player.world.newId(),
    monsterRefId,
    playerId: player.id,
    level: 1,
    star: initialStar,
    camp,
  });
  updateHero(hero);
  return hero;
}

/** How many more heroes the player has room for. */
export function freeHeroSlots({ role, records }: Player): number {
  return Math.max(role.maxMonsterCount - records.CmdMonsterVO.size, 0);
}

/** To be called when a hero has grown or his gear has changed: works out his skills, attributes and power. */
export function updateHero(hero: Hero): void {
  hero.skill = skillsOf(hero);
  const property = new FightPowerProperty(hero.monsterRefId, hero.star, hero.level, hero.caste, findRow);
  property.setSkillProperty(hero.skill);
  property.setRuneProperty(hero.rune);
  property.setEquipProperty(hero.equipments);
  hero.configInfo = {
    configInfos: fightValueAttributes.map(refId => ({ refId, value: property.getPanelValue(refId) })),
    monsterPower: property.getFightValue(),
  };
}

/** What levels and ranks have cost him: that comes back when he is used up or begins anew. */
export function investedIn({ monsterRefId, level, caste }: Hero): Goods[] {
  const levels = rows('monsterExpRef').rows.filter(({ monsterLevel }) => monsterLevel < level);
  const ranks = rows('monsterRankRef').where('monsterRefId', monsterRefId)?.rows ?? [];
  const paid = [...levels, ...ranks.filter(({ rankRefId }) => rankRefId < caste)].flatMap(({ cost }) => cost);
  const sums = new Map<number, number>();
  for (const { refId, number } of paid) sums.set(refId, (sums.get(refId) ?? 0) + number);
  return [...sums].map(([refId, number]) => ({ refId, number }));
}

/** His rank opens skills, and his star sets their levels. */
function skillsOf({ monsterRefId, star, caste }: Hero): Hero['skill'] {
  const rank = rows('monsterRankRef').where('monsterRefId', monsterRefId)?.where('rankRefId', caste)?.rows[0];
  const levels = findRow('monsterStarRankLimitRef', star, 'monsterStarRefId')?.skillLevel ?? [];
  return getRow('monsterRef', monsterRefId)
    .skill.slice(0, rank?.openSkill)
    .map(([skillRefId], slot) => ({ skillRefId, level: levels[slot] ?? 1 }));
}
