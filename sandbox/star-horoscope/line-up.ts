import { Camp } from '#app/enum/camp';
import type { CmdMonsterVO, CmdStarsMonster } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { bondOwnerOf } from '#sandbox/hero/heroes';
import { changeLineUp, type PlacedHero, type StarTeam } from './teams';

export const reliefSlot = 6;
export const maxPerKingdom = 2;

/** Stars from which a relief can count for 魏, 蜀 or 吴, and for any camp. */
const [starsForCamps, starsForAll] = [10, 13];
const lastKingdom = 3;

/** Heroes of the line-up with their current data. Heroes that no longer exist are left out. */
export function heroesIn(world: World, { places }: StarTeam): { place: PlacedHero; hero: CmdMonsterVO }[] {
  return places.flatMap(place => {
    const hero = world.findPlayer(place.owner)?.records.CmdMonsterVO.find(place.hero);
    return hero ? [{ place, hero }] : [];
  });
}

/**
 * Saves a member's changes to the shared line-up and marks the member as ready. Only positions are taken from the
 * request: the heroes' data comes from their owners' records.
 *
 * @param saveTime - version of the line-up that the member has changed
 */
export function arrange(
  player: Player,
  team: StarTeam,
  monsters: readonly CmdStarsMonster[],
  saveTime: number,
): void {
  const { world, id } = player;
  if (saveTime !== team.saveTime) refuse('队伍阵容已有变化，请重新布阵');
  const placed = monsters.map(monster => placeOf(player, team, monster));
  const differ = (values: readonly number[]) => new Set(values).size === values.length;
  if (!differ(placed.map(({ place }) => place.location))) refuse('布阵位置错误');
  if (!differ(placed.map(({ hero }) => hero.monsterRefId))) refuse('无法上阵同类武将');
  const isTooMany = team.members.some(
    owner => placed.filter(({ place }) => place.owner === owner).length > maxPerKingdom,
  );
  if (isTooMany) refuse('上阵已满');
  changeLineUp(
    team,
    placed.map(({ place }) => place),
    world.now,
  );
  if (!team.ready.includes(id)) team.ready.push(id);
}

function placeOf(
  player: Player,
  team: StarTeam,
  { playerId, monsterUniqueId, location, battle, camp = 0 }: CmdStarsMonster,
): { place: PlacedHero; hero: CmdMonsterVO } {
  const owner = team.members.includes(playerId) ? player.world.findPlayer(playerId) : undefined;
  const hero = owner?.records.CmdMonsterVO.find(monsterUniqueId);
  if (!owner || !hero) refuse('武将不存在');
  // Members can move all heroes, but add only their own.
  const isKnown = owner === player || team.places.some(place => place.hero === monsterUniqueId);
  if (!isKnown) refuse('只能上阵自己的武将');
  if (!(Number.isInteger(location) && location >= 1 && location <= reliefSlot)) refuse('布阵位置错误');
  if (hero.camp === Camp.hun) refuse('魂武将请先转换阵营，才能上阵');
  if (bondOwnerOf(owner, monsterUniqueId)) refuse('武将正作为其他武将的羁绊武将');
  const isRelief = location === reliefSlot;
  return {
    place: {
      owner: playerId,
      hero: monsterUniqueId,
      location,
      battle: isRelief && battle,
      camp: isRelief ? reliefCamp(hero, camp) : 0,
    },
    hero,
  };
}

/** The camp that the relief counts for, or 0 if it has too few stars. */
function reliefCamp(hero: CmdMonsterVO, wished: number): number {
  if (hero.star < starsForCamps) return 0;
  const isPossible = wished > 0 && (hero.star >= starsForAll || wished <= lastKingdom);
  return isPossible && wished < Camp.hun ? wished : campOf(hero);
}

export const campOf = ({ camp, monsterRefId }: CmdMonsterVO): number =>
  camp || getRow('monsterRef', monsterRefId).camp;
