/*
 * Raises a hero by one star and uses up other heroes for it. The table row of the next star says
 * which places are to be filled, and the picks for each place are looked up in the request, turned
 * into heroes and checked. Nothing is paid or used up until all the places have passed.
 */
import { fits, placesOf, type StarUpPlace } from '#app/game/hero/growth/star-up-places';
import { heroesInTeams } from '#app/game/hero/heroes-in-teams';
import type { Int64 } from '#framework/proto/int64';
import type { Messages } from '#framework/proto/messages';
import { useUpHeroes } from '../heroes';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { getRow, rows } from '../tables';
import { grown } from './hero-growth';

type Hero = Messages['CmdMonsterVO'];
type Picks = readonly Messages['CmdMonsterStarMaterial'][];

export default handlers({
  /** Other heroes are used up for it. */
  CmdMonsterStarUpReqMsg(player, { monsterUniqueId, mainStuff, stuff }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    // A hero of 4 stars looks for the row with star 5. Where there is none, he has reached the
    // top.
    const next = rows('monsterStarStuffRef')
      .where('monsterRefId', hero.monsterRefId)
      ?.where('star', hero.star + 1);
    const [row] = next?.rows ?? refuse('已经达到最大星级');
    const used = placesOf(row).flatMap(place => {
      // Keys count from 1 and the indexes in `stuff` from 0, so key 2 reads index 1. A place
      // without a key takes the main picks.
      const picks = place.key ? picksAt(stuff, place.key - 1) : picksAt(mainStuff, 0);
      return heroesFor(player, place, picks);
    });
    // Each place is checked on its own, so only here does it show that a hero was picked twice or
    // is the one to be raised.
    if (new Set(used).size < used.length || used.includes(hero)) refuse('材料不足');
    player.pay(row.cost);
    const reward = useUpHeroes(player, used);
    hero.star++;
    grown(player, hero);
    return { reward };
  },
});

function picksAt(picks: Picks, index: number): readonly Int64[] {
  // A place without picks gets an empty list, which the check of the number then refuses unless it
  // asks for none.
  return picks.find(pick => pick.index === index)?.monsterUniqueId ?? [];
}

/** The heroes that a player has picked for a place. They have to be free, and just those who are asked for. */
function heroesFor({ id, records }: Player, place: StarUpPlace, ids: readonly Int64[]): Hero[] {
  const busy = heroesInTeams(records.CmdFormationVO.all(), id);
  // The bond is noted on the hero who holds it, so the ones he has bound must be gathered from all
  // heroes.
  const bound = records.CmdMonsterVO.all().flatMap(({ fetter }) => fetter?.star ?? []);
  const heroes = ids.map(id => records.CmdMonsterVO.get(id));
  const isFree = ({ monsterUniqueId, isLock, fetter }: Hero) =>
    !isLock &&
    !busy.has(monsterUniqueId) &&
    !fetter?.star.length &&
    !bound.some(({ monsterId }) => monsterId === monsterUniqueId);
  const isRight = (hero: Hero) => fits(place, hero, getRow('monsterRef', hero.monsterRefId).camp);
  if (heroes.length !== place.number || !heroes.every(isRight)) refuse('材料不足');
  if (!heroes.every(isFree)) refuse('武将已上阵或锁定');
  return heroes;
}
