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
/** What a point of pride takes away, in hundredths of a percent. */
const costOfPride = 200;

/** The three armies of somebody who is played. They begin at his camp's base. */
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

/** People always have an army, players only where they have lined one up. */
export function isLinedUp(world: World, { player, type }: Team): boolean {
  const owner = world.findPlayer(player);
  return !!owner && (isBot(owner) || !!owner.records.CmdFormationVO.find(type)?.monsters.length);
}

/** An army as it fights now: hurt, proud and, in its own city, behind a wall. */
export function fightingArmy({ world }: War, { player, type, pride, lives }: Team, wall?: number): Army {
  const army = withHpRatios(defendingArmy(world.findPlayer(player)!, type), lives);
  const shame: AttributeEffect[] = [attack, defence].map(kind => ({
    type: kind,
    addValue: -costOfPride * pride,
  }));
  return { ...army, gains: [...shame, ...(wall ? getRow('cityWallRef', wall).effect : [])] };
}

/** Sends a beaten army home, where it rests. */
export function sendHome({ now }: War, team: Team): void {
  team.city = baseOf(team.camp);
  team.rests = now + warSetting('woundTime');
}

export function heal(team: Team): void {
  team.rests = 0;
  team.lives = {};
}

/**
 * Notes who belongs to a player's armies.
 *
 * @param isChange - refuses it where somebody has left an army that is proud, rests or fights, or is hurt himself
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
