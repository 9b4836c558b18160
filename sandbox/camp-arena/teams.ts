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

/** A contestant's heroes for one of the three fights. */
export interface Team {
  /** A row of `sportsFormationRef`. */
  id: number;
  heroes: readonly ArmyHero[];
}

export interface SavedTeam {
  id: number;
  places: { location: number; monsterId: Int64 }[];
}

/** The player's teams by camp. */
export const lineUps = playerState('camp arena teams', () => ({}) as Record<number, SavedTeam[] | undefined>);
/** Copies of the teams' heroes, made by `enlist`. */
const enlisted = playerState('camp arena heroes', () => ({}) as Record<number, Hero[] | undefined>);

/** Returns the hero if the player still has it and it still belongs to the camp. */
function ownHero({ records }: Player, camp: number, heroId: Int64): Hero | undefined {
  const hero = records.CmdMonsterVO.find(heroId);
  return hero && findRow('monsterRef', hero.monsterRefId)?.camp === camp ? hero : undefined;
}

/** Returns a hero of the player's teams. If the player no longer has it, the copy is used. */
export function heroOf(player: Player, camp: number, heroId: Int64): Hero | undefined {
  const kept = enlisted(player)[camp]?.find(hero => hero.monsterUniqueId === heroId);
  return ownHero(player, camp, heroId) ?? (kept && withDefaults('CmdMonsterVO', kept));
}

export const heroesOf = (player: Player, camp: number): Hero[] =>
  (lineUps(player)[camp] ?? []).flatMap(({ places }) =>
    places.flatMap(({ monsterId }) => heroOf(player, camp, monsterId) ?? []),
  );

/** Copies the heroes of the player's teams, so that they can fight even if the player uses them up. */
export function enlist(player: Player, camp: number): void {
  enlisted(player)[camp] = structuredClone(heroesOf(player, camp));
}

/** Returns the teams whose heroes the player still has. Only those can sign up. */
export const completeTeams = (player: Player, camp: number): SavedTeam[] =>
  (lineUps(player)[camp] ?? []).filter(({ places }) =>
    places.every(({ monsterId }) => ownHero(player, camp, monsterId)),
  );

/** Returns a contestant: a player, a bot of a server, or one from the table `jiuZhouAiRef`. */
export const findFighter = (world: World, id: Int64): Contestant => findContestant(world, id, allServers);

export const isPlayed = ({ player }: Contestant): boolean => !!player && !isBot(player);

/** Returns a contestant's teams in the order of the fights. */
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

const teamCache = new Map<string, readonly Team[]>();

/** Returns random teams of the camp for bots. They are as strong as usual at the bot's level. */
function usualTeams({ id: fighterId, level }: Contestant, camp: number): readonly Team[] {
  const key = `${fighterId} ${camp} ${level}`;
  const before = teamCache.get(key);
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
  teamCache.set(key, teams);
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

// ---- Messages

const formationMessage = ({ id, heroes }: Team): Body<CmdSportsFormation> => ({
  id,
  tlFormationOrder: heroes.map(({ hero, location }) => ({ location, monsterId: hero.monsterUniqueId })),
});

/** Returns a hero with only the fields that clients show here. */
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

/** @param score number of worships of a champion */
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
