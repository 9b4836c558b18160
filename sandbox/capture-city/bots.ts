import { FormationType } from '#app/enum/formation';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { botsOf } from '#sandbox/people/bots';
import { newTeam } from './armies';
import { isBase, placesFor } from './land';
import { camps, type Season, type Team, type War } from './season';
import { arrive } from './sieges';
import { build } from './walls';

/** So many people of all servers go to war. */
const fighters = 40;
/** Every so many seconds each of them does something. */
export const botInterval = 180;
/** From so much pride on they look for tea. */
const muchPride = 5;

/**
 * Lets the strongest people of all servers march. Each camp in its turn takes the strongest of its own server or, where
 * nobody is left, a companion from elsewhere: so all are equally strong.
 */
export function callToArms(world: World, season: Season): void {
  const strongest = (one: Player, other: Player) => other.role.power - one.role.power;
  const left = botsOf(world).sort(strongest).slice(0, fighters);
  season.hasPeople = left.length > 0;
  while (left.length) {
    for (const { camp, serverId } of camps) {
      const own = left.findIndex(bot => bot.serverId === serverId);
      const [bot] = left.splice(Math.max(own, 0), 1);
      if (bot) season.teams.push(newTeam(bot, FormationType.city1, camp));
    }
  }
}

/** What one of them does next: he stays in a siege, helps in another one, storms a city, guards one or builds where he is. */
export function act(war: War, team: Team): void {
  const { world, season } = war;
  const { cities } = season;
  const { random } = world;
  if (team.rests || cities[team.city].siege) return;
  if (team.pride >= muchPride && !random.below(3)) team.pride = 0;
  const places = placesFor(season, team);
  const embattled = places.filter(place => cities[place].siege);
  const hostile = places.filter(place => cities[place].camp !== team.camp && !cities[place].siege);
  const own = places.filter(place => cities[place].camp === team.camp && !isBase(place));
  if (embattled.length && random.below(3)) arrive(war, team, random.pick(embattled));
  else if (hostile.length && random.below(2)) arrive(war, team, random.pick(hostile));
  else if (!isBase(team.city)) build(cities[team.city], 1 + random.below(5));
  else if (own.length) arrive(war, team, random.pick(own));
}
