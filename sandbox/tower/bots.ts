import { FormationType } from '#app/enum/formation';
import { armyOf, playerArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { getStage } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { maxPowerShare } from '#sandbox/people/strength';
import { hasReached, type Tower } from './tower';

/** Share of their own power up to which bots pass floors. In the towers of the camps, fewer get far. */
const maxPowerShares = { climb: maxPowerShare, trial: maxPowerShare, camp: 0.55 };

/** Number of floors that a bot has passed. */
export function floorsOfBot(bot: Player, tower: Tower): number {
  const number = -bot.accountId;
  const { kind, camp = 0, floors } = tower;
  // Each bot climbs only some of the camps' towers.
  const isLeftOut = (number * camp) % 7 > 2;
  if (isLeftOut || !hasReached(bot, tower)) return 0;
  const strength = bot.role.power * maxPowerShares[kind];
  const within = floors.filter(({ stageRefId }) => (getStage(stageRefId).pow ?? 0) <= strength);
  // Most bots don't climb as far as they could.
  const diligence = (55 + ((number * 37) % 43)) / 100;
  return Math.floor(within.length * diligence);
}

/** The team of a bot in a tower. In the towers of the camps, it consists of that camp's heroes. */
export function armyOfBot(bot: Player, { camp, floors }: Tower): Army {
  const own = playerArmy(bot, FormationType.main);
  if (!camp) return own;
  const { level, star, caste } = own.heroes[0].hero;
  const { name, playerId, server, power } = own;
  // Use the same kinds of heroes as the guards.
  const heroes = getStage(floors[0].stageRefId).enemy!.map(({ monsterRefId }) => monsterRefId);
  return armyOf(heroes, { name, playerId, server, power, level, star, caste });
}
