import type { CmdSportsFormation, CmdSportsPlayer } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { allServers } from '#sandbox/arena/tournament/calendar';
import { type Contestant, findContestant, strengthAt } from '#sandbox/arena/tournament/contestants';
import { armyOf } from '#sandbox/battle/armies';
import type { Army, ArmyHero } from '#sandbox/battle/army';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { servers } from '#sandbox/core/servers';
import { findRow, rows } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import type { Hero } from '#sandbox/hero/heroes';
import { isBot } from '#sandbox/people/presence';

/** The heroes whom somebody sends into one of the three fights. */
export interface Team {
  /** A row of `sportsFormationRef`. */
  id: number;
  heroes: readonly ArmyHero[];
}

export interface SavedTeam {
  id: number;
  places: { location: number; monsterId: Int64 }[];
}

/** The teams that a player has lined up, by camps. */
export const lineUps = playerState('camp arena teams', () => ({}) as Record<number, SavedTeam[] | undefined>);
/** Their heroes as they were then. */
const enlisted = playerState('camp arena heroes', () => ({}) as Record<number, Hero[] | undefined>);

/** A hero whom the player still has, and who still is of the camp. */
function ownHero({ records }: Player, camp: number, heroId: Int64): Hero | undefined {
  const hero = records.CmdMonsterVO.find(heroId);
  return hero && findRow('monsterRef', hero.monsterRefId)?.camp === camp ? hero : undefined;
}

/** A hero of a player's teams. Whoever was used up since he was lined up is still there. */
export function heroOf(player: Player, camp: number, heroId: Int64): Hero | undefined {
  const kept = enlisted(player)[camp]?.find(hero => hero.monsterUniqueId === heroId);
  return ownHero(player, camp, heroId) ?? (kept && withDefaults('CmdMonsterVO', kept));
}

export const heroesOf = (player: Player, camp: number): Hero[] =>
  (lineUps(player)[camp] ?? []).flatMap(({ places }) =>
    places.flatMap(({ monsterId }) => heroOf(player, camp, monsterId) ?? []),
  );

/** Keeps the heroes of a player's teams, whatever he does with them until he lines up others. */
export function enlist(player: Player, camp: number): void {
  enlisted(player)[camp] = structuredClone(heroesOf(player, camp));
}

/** The teams with which he can sign up: those that have lost nobody. */
export const wholeTeams = (player: Player, camp: number): SavedTeam[] =>
  (lineUps(player)[camp] ?? []).filter(({ places }) =>
    places.every(({ monsterId }) => ownHero(player, camp, monsterId)),
  );

/** Somebody in the arena: a player, one of the people of a server, or the computer. */
export const findFighter = (world: World, id: Int64): Contestant => findContestant(world, id, allServers);

export const isPlayed = ({ player }: Contestant): boolean => !!player && !isBot(player);

/** Those who fight for somebody, in the order of the fights. */
export function teamsOf(fighter: Contestant, camp: number): readonly Team[] {
  const { player } = fighter;
  if (!player || isBot(player)) return usualTeams(fighter, camp);
  const saved = lineUps(player)[camp] ?? [];
  return rows('sportsFormationRef').rows.map(({ id }) => {
    const places = saved.find(team => team.id === id)?.places ?? [];
    const heroes = places.flatMap(({ location, monsterId }) => {
      const hero = heroOf(player, camp, monsterId);
      return hero ? { hero, location } : [];
    });
    return { id, heroes };
  });
}

const known = new Map<string, readonly Team[]>();

/** Whom nobody plays has heroes of every camp, as strong as he is himself. */
function usualTeams({ id: fighterId, level }: Contestant, camp: number): readonly Team[] {
  const key = `${fighterId} ${camp} ${level}`;
  const before = known.get(key);
  if (before) return before;
  const chance = new Random(fighterId * 10 + camp);
  const canGrow = (refId: number) => !!rows('monsterRankRef').where('monsterRefId', refId);
  const kinds = rows('monsterRef').rows.flatMap(row =>
    row.camp === camp && canGrow(row.refId) ? row.refId : [],
  );
  let heroId = 0;
  const teams = rows('sportsFormationRef').rows.map(({ id, monsterNum }) => {
    const { heroes } = armyOf(chance.pickSome(kinds, monsterNum), strengthAt(level));
    for (const { hero } of heroes) hero.monsterUniqueId = ++heroId;
    return { id, heroes };
  });
  known.set(key, teams);
  return teams;
}

const powerOf = ({ hero }: ArmyHero): number => hero.configInfo?.monsterPower ?? 0;

export function armyFor({ id, nickname, player }: Contestant, { heroes }: Team): Army {
  return {
    playerId: id,
    name: nickname,
    server: servers.find(server => server.id === player?.serverId),
    power: heroes.reduce((sum, hero) => sum + powerOf(hero), 0),
    heroes,
  };
}

// ---- As clients see them

const formationMessage = ({ id, heroes }: Team): Body<CmdSportsFormation> => ({
  id,
  tlFormationOrder: heroes.map(({ hero, location }) => ({ location, monsterId: hero.monsterUniqueId })),
});

/** A hero with all that a frame and a sum of powers show of him. */
function heroMessage(hero: ArmyHero) {
  const { monsterUniqueId, monsterRefId, level, star, camp, skinRefId } = hero.hero;
  const configInfo = { monsterPower: powerOf(hero) };
  return withDefaults('CmdMonsterVO', {
    monsterUniqueId,
    monsterRefId,
    level,
    star,
    camp,
    skinRefId,
    configInfo,
  });
}

/** @param score - how popular he is as a champion */
export function competitor(fighter: Contestant, camp: number, score = 0): Body<CmdSportsPlayer> {
  const { id, nickname, level, avatarId, avatarFrameId, bodyRefId } = fighter;
  const teams = teamsOf(fighter, camp);
  return {
    playerId: id,
    nickname,
    level,
    avatarId,
    avatarFrameId,
    bodyRefId,
    score,
    tlCmdSportsFormation: teams.map(formationMessage),
    tlMonster: teams.flatMap(({ heroes }) => heroes.map(heroMessage)),
  };
}
