import { FormationType } from '#app/enum/formation';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { botsOf } from '#sandbox/people/bots';
import { newTeam } from './armies';
import { isBase, placesFor } from './land';
import { camps, type Season, type Team, type War } from './season';
import { arrive } from './sieges';
import { build } from './walls';

/** Number of bots that take part in a war. */
const fighters = 40;
/** Average seconds between two actions of a bot. */
export const botInterval = 180;
/** Pride from which bots may reset it. */
const minPrideToReset = 5;

/**
 * Adds the strongest bots of all servers to the war. Camps take turns to choose the strongest bot of their own server
 * or, if there is none left, the strongest one of all. So all camps are equally strong.
 */
export function enlistBots(world: World, season: Season): void {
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

/**
 * Performs a bot's next action: join a siege, attack a city, strengthen the wall or move to another city. Bots in a
 * siege stay there.
 */
export function act(war: War, team: Team): void {
  const { world, season } = war;
  const { cities } = season;
  const { random } = world;
  if (team.rests || cities[team.city].siege) return;
  if (team.pride >= minPrideToReset && !random.below(3)) team.pride = 0;
  const places = placesFor(season, team);
  const embattled = places.filter(place => cities[place].siege);
  const hostile = places.filter(place => cities[place].camp !== team.camp && !cities[place].siege);
  const own = places.filter(place => cities[place].camp === team.camp && !isBase(place));
  if (embattled.length && random.below(3)) arrive(war, team, random.pick(embattled));
  else if (hostile.length && random.below(2)) arrive(war, team, random.pick(hostile));
  else if (!isBase(team.city)) build(cities[team.city], 1 + random.below(5));
  else if (own.length) arrive(war, team, random.pick(own));
}
