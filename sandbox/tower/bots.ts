import { FormationType } from '#app/enum/formation';
import { armyOf, playerArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { getStage } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { maxPowerShare } from '#sandbox/people/strength';
import { hasReached, type Tower } from './tower';

/** Fewer bots climb high in the towers of the camps. */
const maxPowerShares = { climb: maxPowerShare, trial: maxPowerShare, camp: 0.55 };

/** How many floors one of the people has passed. */
export function floorsOfBot(bot: Player, tower: Tower): number {
  const number = -bot.accountId;
  const { kind, camp = 0, floors } = tower;
  // Each has some of the camps that he climbs for, not the same as others.
  const isLeftOut = (number * camp) % 7 > 2;
  if (isLeftOut || !hasReached(bot, tower)) return 0;
  const strength = bot.role.power * maxPowerShares[kind];
  const within = floors.filter(({ stageRefId }) => (getStage(stageRefId).pow ?? 0) <= strength);
  // Not everybody climbs as far as he could.
  const diligence = (55 + ((number * 37) % 43)) / 100;
  return Math.floor(within.length * diligence);
}

/** Whom one of the people leads into a tower: his own team, or heroes of the camp who are as strong. */
export function armyOfBot(bot: Player, { camp, floors }: Tower): Army {
  const own = playerArmy(bot, FormationType.main);
  if (!camp) return own;
  const { level, star, caste } = own.heroes[0].hero;
  const { name, playerId, server, power } = own;
  // They are of the same kinds as the guards.
  const heroes = getStage(floors[0].stageRefId).enemy!.map(({ monsterRefId }) => monsterRefId);
  return armyOf(heroes, { name, playerId, server, power, level, star, caste });
}
