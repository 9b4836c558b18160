/*
 * Checks the heroes that a player offers as material and returns their records without using them
 * up. Number and kind are checked before availability, which decides the refusal a player sees
 * when both are wrong.
 */
import { fits, type Need } from '#app/game/hero/growth/star-up-places';
import { heroesInTeams } from '#app/game/hero/heroes-in-teams';
import type { Int64 } from '#framework/proto/int64';
import type { Messages } from '#framework/proto/messages';
import type { Player } from './player';
import { refuse } from './refusal';
import { getRow } from './tables';

type Hero = Messages['CmdMonsterVO'];

/** The heroes that a player has picked to be used up. They have to be free, and just those who are asked for. */
export function pickedHeroes({ id, records }: Player, need: Need, ids: readonly Int64[]): Hero[] {
  const busy = heroesInTeams(records.CmdFormationVO.all(), id);
  // A bond blocks both sides: a hero with entries in his own `fetter`, and one who is named in
  // another hero's.
  const bound = records.CmdMonsterVO.all().flatMap(({ fetter }) => fetter?.star ?? []);
  const heroes = ids.map(id => records.CmdMonsterVO.get(id));
  const isFree = ({ monsterUniqueId, isLock, fetter }: Hero) =>
    !isLock &&
    !busy.has(monsterUniqueId) &&
    !fetter?.star.length &&
    !bound.some(({ monsterId }) => monsterId === monsterUniqueId);
  const isRight = (hero: Hero) => fits(need, hero, getRow('monsterRef', hero.monsterRefId).camp);
  // The set reveals a hero picked twice: two picks of one hero have the right length for a need of
  // 2, but only one distinct entry.
  const isEnough = heroes.length === need.number && new Set(heroes).size === heroes.length;
  if (!isEnough || !heroes.every(isRight)) refuse('材料不足');
  if (!heroes.every(isFree)) refuse('武将已上阵或锁定');
  return heroes;
}
