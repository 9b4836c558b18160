import { meetsNeed, type Need } from '#app/game/hero/growth/star-up-slots';
import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow } from '#sandbox/core/tables';
import { checkFree, type Hero } from './heroes';

/** Returns the heroes that the player has chosen to use up. Refuses heroes that don't meet the need or aren't free. */
export function pickedHeroes(player: Player, need: Need, ids: readonly Int64[]): Hero[] {
  const heroes = ids.map(id => player.records.CmdMonsterVO.get(id));
  const isRight = (hero: Hero) => meetsNeed(need, hero, getRow('monsterRef', hero.monsterRefId).camp);
  const isEnough = heroes.length === need.number && new Set(heroes).size === heroes.length;
  if (!isEnough || !heroes.every(isRight)) refuse('材料不足');
  checkFree(player, heroes);
  return heroes;
}
