import type { CmdSportsFormation, CmdSportsPlayer } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { armyOf } from '../battle/armies';
import type { Army, ArmyHero } from '../battle/army';
import { playerState } from '../feature-state';
import { isPerson } from '../people/presence';
import type { Player } from '../player';
import { Random } from '../random';
import { servers } from '../servers';
import { rows } from '../tables';
import { strengthAt } from '../tournament/contestants';
import { completed } from '../wire';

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

/** Those who fight for somebody, in the order of the fights. */
export function teamsOf(player: Player, camp: number): readonly Team[] {
  if (isPerson(player)) return teamsOfPerson(player, camp);
  const saved = lineUps(player)[camp] ?? [];
  return rows('sportsFormationRef').rows.map(({ id }) => {
    const places = saved.find(team => team.id === id)?.places ?? [];
    const heroes = places.flatMap(({ location, monsterId }) => {
      const hero = player.records.CmdMonsterVO.find(monsterId);
      return hero ? { hero, location } : [];
    });
    return { id, heroes };
  });
}

const known = new Map<string, readonly Team[]>();

/** People have heroes of every camp, as strong as they are themselves. */
function teamsOfPerson({ accountId, role }: Player, camp: number): readonly Team[] {
  const key = `${accountId} ${camp} ${role.level}`;
  const before = known.get(key);
  if (before) return before;
  const chance = new Random(accountId * 10 + camp);
  const canGrow = (refId: number) => !!rows('monsterRankRef').where('monsterRefId', refId);
  const kinds = rows('monsterRef').rows.flatMap(row =>
    row.camp === camp && canGrow(row.refId) ? row.refId : [],
  );
  let heroId = 0;
  const teams = rows('sportsFormationRef').rows.map(({ id, monsterNum }) => {
    const left = [...kinds];
    const chosen = Array.from({ length: monsterNum }, () => left.splice(chance.below(left.length), 1)[0]);
    const { heroes } = armyOf(chosen, strengthAt(role.level));
    for (const { hero } of heroes) hero.monsterUniqueId = ++heroId;
    return { id, heroes };
  });
  known.set(key, teams);
  return teams;
}

const powerOf = ({ hero }: ArmyHero): number => hero.configInfo?.monsterPower ?? 0;

export function armyFor({ id, role, serverId }: Player, { heroes }: Team): Army {
  return {
    playerId: id,
    name: role.nickname,
    server: servers.find(server => server.id === serverId),
    power: heroes.reduce((sum, hero) => sum + powerOf(hero), 0),
    heroes,
  };
}

// ---- As clients see them

export const formationMessage = ({ id, heroes }: Team): Body<CmdSportsFormation> => ({
  id,
  tlFormationOrder: heroes.map(({ hero, location }) => ({ location, monsterId: hero.monsterUniqueId })),
});

/** A hero with all that a frame and a sum of powers show of him. */
function heroMessage(hero: ArmyHero) {
  const { monsterUniqueId, monsterRefId, level, star, camp, skinRefId } = hero.hero;
  const configInfo = { monsterPower: powerOf(hero) };
  return completed('CmdMonsterVO', {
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
export function competitor(player: Player, camp: number, score = 0): Body<CmdSportsPlayer> {
  const { nickname, level, avatarId, avatarFrameId, bodyRefId } = player.role;
  const teams = teamsOf(player, camp);
  return {
    playerId: player.id,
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
