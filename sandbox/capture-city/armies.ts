import { FormationType } from '#app/enum/formation';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { defendingArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { withHpRatios } from '#sandbox/battle/hp-ratios';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { baseOf } from './land';
import { campOfServer, type Season, type Team, type War, warSetting } from './season';

export const warTeams = [FormationType.city1, FormationType.city2, FormationType.city3];

const [attack, defence] = [3, 5];
/** Attack and defense that an army loses per point of pride, in ten-thousandths. */
const costOfPride = 200;

/** Returns the player's three armies. Creates them at the camp's base. */
export function armiesOf(season: Season, player: Player): Team[] {
  const own = season.teams.filter(team => team.player === player.id);
  if (own.length) return own;
  const camp = campOfServer(player.serverId);
  const armies = warTeams.map(type => newTeam(player, type, camp));
  season.teams.push(...armies);
  return armies;
}

export function newTeam({ id }: Player, type: number, camp: number): Team {
  return { player: id, type, camp, city: baseOf(camp), pride: 0, rests: 0, heroes: [], lives: {} };
}

/** Returns whether the army can fight. Bots always have a team, players only if they have set one. */
export function isLinedUp(world: World, { player, type }: Team): boolean {
  const owner = world.findPlayer(player);
  return !!owner && (isBot(owner) || !!owner.records.CmdFormationVO.find(type)?.monsters.length);
}

/**
 * Returns the army with its current HP, the penalty for pride and, for defenders, the bonus of the city's wall.
 *
 * @param wall level of the wall
 */
export function fightingArmy({ world }: War, { player, type, pride, lives }: Team, wall?: number): Army {
  const army = withHpRatios(defendingArmy(world.findPlayer(player)!, type), lives);
  const shame: AttributeEffect[] = [attack, defence].map(kind => ({
    type: kind,
    addValue: -costOfPride * pride,
  }));
  return { ...army, gains: [...shame, ...(wall ? getRow('cityWallRef', wall).effect : [])] };
}

/** Sends a defeated army to its base, where it has to rest. */
export function sendToBase({ now }: War, team: Team): void {
  team.city = baseOf(team.camp);
  team.rests = now + warSetting('woundTime');
}

export function heal(team: Team): void {
  team.rests = 0;
  team.lives = {};
}

/**
 * Updates the lists of heroes in a player's armies.
 *
 * @param isChange whether the player has just changed a team. Refuses it if a hero was removed who is wounded, or whose
 * army is
 * proud, resting or in a siege.
 */
export function updateTeamHeroes({ season }: War, { id, records }: Player, isChange: boolean): void {
  for (const team of season.teams.filter(({ player }) => player === id)) {
    const { pride, rests, city, lives } = team;
    const heroes = records.CmdFormationVO.find(team.type)?.monsters.map(place => place.monsterUniqueId) ?? [];
    const gone = team.heroes.filter(hero => !heroes.includes(hero));
    const isBound = pride || rests || season.cities[city].siege || gone.some(hero => (lives[hero] ?? 1) < 1);
    if (isChange && gone.length && isBound) refuse('该武将无法下阵');
    team.heroes = heroes;
  }
}
