/*
 * Builds the teams with which a bot fights several battles in a row, using its main army as the
 * pattern for the others.
 */
import { FormationType } from '#app/enum/formation';
import { strengthAt } from '#sandbox/arena/tournament/contestants';
import { armyOf, playerArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { pickHeroes } from '#sandbox/people/bots';

const teamSize = 5;

/** Returns a bot's teams: first its main team, then random ones of similar strength. */
export function teamsOfBot(bot: Player, count: number): Army[] {
  const main = playerArmy(bot, FormationType.main);
  const known = main.heroes.map(({ hero }) => hero.monsterRefId);
  // Seeding with the bot's id makes the picks repeatable. For three teams it asks for ten heroes,
  // which are cut into places 0 to 4 and 5 to 9 below.
  const reserve = pickHeroes(new Random(bot.id), teamSize * (count - 1), known);
  const others = Array.from({ length: count - 1 }, (_team, at): Army => {
    const { heroes } = armyOf(reserve.slice(at * teamSize, (at + 1) * teamSize), strengthAt(bot.role.level));
    return {
      ...main,
      heroes,
      power: heroes.reduce((sum, { hero }) => sum + hero.configInfo!.monsterPower, 0),
    };
  });
  return [main, ...others];
}
