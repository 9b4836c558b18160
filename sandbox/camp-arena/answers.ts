/*
 * Builds the message bodies that describe the camp arena to a player: the current contest with
 * teams and times, the duels, the finalists and the hall of champions. The functions read the
 * stage and season from `campArena.at(world)` and the stored results and champions, then turn
 * contestant ids into competitors through `findFighter`. `currentCamp` needs a running contest, so
 * callers must make sure that `sportId` isn't 0 before they ask for anything that depends on the
 * camp.
 */
import type {
  CmdSportsBattle,
  CmdSportsBattlePlayer,
  CmdSportsHistory,
  CmdSportsInfo,
  CmdSportsPlayer,
  CmdSportsWorShip,
} from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { campOf, contestBefore, contestOf, isSupreme, spansIn } from './calendar';
import { canWorship, championsByMonth, currentChampions, latestWorships, resultsOf } from './champions';
import { type Duel, isIn } from './duels';
import { campArena, promotedTo, standings } from './season';
import { competitor, completeTeams, findFighter, heroesOf, lineUps } from './teams';

/** The camp whose heroes can take part in the current contest. */
export const currentCamp = (world: World): number => campOf(contestOf(campArena.at(world).stage.sportId));

/**
 * Passes a missing id on as `undefined`, which happens when a duel lacks a contestant or the
 * previous contest has no stored result.
 */
const competitorOf = (world: World, id: Int64 | undefined, camp: number, score?: number) =>
  id === undefined ? undefined : competitor(findFighter(world, id), camp, score);

/** Returns whether the player has signed up or, for a supreme contest, was promoted. */
export function isParticipant({ world, id }: Player): boolean {
  const { stage, season } = campArena.at(world);
  // Between contests `sportId` is 0, which has no row for `contestOf` to find.
  if (!stage.sportId) return false;
  // King contests go by the sign-up list. Supreme contests have none, so the player counts as a
  // participant if listed among the entrants or promoted to this contest.
  if (!isSupreme(contestOf(stage.sportId))) return season.signed.includes(id);
  return season.entrants.includes(id) || promotedTo(world, stage.sportId).includes(id);
}

export function arenaInfo(player: Player): Body<CmdSportsInfo> {
  const { world } = player;
  const { sportId, month } = campArena.at(world).stage;
  // Both 0 and 1 lead to the last contest of the table, so the first contest of a month shows the
  // champion of the last one.
  const before = contestBefore(sportId);
  const [champion] = resultsOf(world, before.id);
  // The champion is shown with the camp of the contest that was won, which can differ from the
  // current camp.
  const about = { sportId, cmdSportsPlayer: competitorOf(world, champion?.id, campOf(before)) };
  // Must come before `currentCamp`, which looks up the contest's row. The answer then has no
  // times, teams or heroes.
  if (!sportId) return { ...about, state: 0 };
  const camp = currentCamp(world);
  const isIn = isParticipant(player);
  // Participants get the line-up stored for this camp, which keeps heroes that they have used up
  // since. Other players get the teams that `completeTeams` returns.
  const teams = isIn ? (lineUps(player)[camp] ?? []) : completeTeams(player, camp);
  return {
    ...about,
    state: isIn ? 1 : 0,
    tlCmdSportsTime: spansIn(month, contestOf(sportId)).map(([startTime, endTime]) => ({
      startTime,
      endTime,
    })),
    tlCmdSportsFormation: teams.map(({ id, places }) => ({ id, tlFormationOrder: places })),
    tlMonster: heroesOf(player, camp),
  };
}

// ---- Contest

function duelMessage(world: World, { atk, def, wins, fights }: Duel): Body<CmdSportsBattlePlayer> {
  const camp = currentCamp(world);
  return {
    atk: competitorOf(world, atk, camp),
    def: competitorOf(world, def, camp),
    winTimes: wins,
    tlCmdSportsBattleReport: fights,
  };
}

/** Returns the player's preliminary duels, score and rank. */
export function preliminaries({ world, id }: Player) {
  const { season } = campArena.at(world);
  // Takes at most one duel from each round. The empty array makes `flatMap` drop rounds without
  // the player.
  const duels = season.rounds.flatMap(round => round.find(duel => isIn(id, duel)) ?? []);
  const ranking = standings(season);
  // Before the first round nobody is ranked. Then, as for players missing from the standings, -1
  // turns into rank 0 and score 0.
  const at = season.rounds.length ? ranking.findIndex(standing => standing.id === id) : -1;
  return {
    tlCmdSportsBattlePlayer: duels.map(duel => duelMessage(world, duel)),
    score: ranking[at]?.score ?? 0,
    rank: at + 1,
  };
}

export function brackets(world: World): Body<CmdSportsBattle>[] {
  const { groups } = campArena.at(world).season;
  return groups.map(({ group, players, rounds }) => ({
    group,
    tlCmdSportsPlayer: players.map(playerId => ({ playerId })),
    tlRound: rounds.map((duels, at) => ({
      round: at + 1,
      tlCmdSportsBattlePlayer: duels.map(duel => duelMessage(world, duel)),
    })),
  }));
}

/** Returns the contestants of the final, the best of the preliminaries first. */
export function finalists(world: World): Int64[] {
  const { season } = campArena.at(world);
  // These ids are in group order, so they serve just as a filter on the standings, which supply
  // the ranking. Without groups the result is empty.
  const ids = season.groups.flatMap(({ players }) => players);
  return standings(season).flatMap(({ id }) => (ids.includes(id) ? id : []));
}

export function finalistMessages(world: World): Body<CmdSportsPlayer>[] {
  const camp = currentCamp(world);
  return finalists(world).map(id => competitor(findFighter(world, id), camp));
}

// ---- Hall of champions

type Champion = ReturnType<typeof currentChampions>[number];

/**
 * The number of worships takes the place of the score. The camp comes from the champion's own
 * contest, not from the current one.
 */
const championMessage = (world: World, { sportId, id, bows }: Champion): Body<CmdSportsHistory> => ({
  sportsId: sportId,
  tlCmdSportsPlayer: [competitor(findFighter(world, id), campOf(contestOf(sportId)), bows)],
});

export function hall(player: Player): {
  tlCmdSportsHistory: Body<CmdSportsHistory>[];
  tlCmdSportsWorShip: Body<CmdSportsWorShip>[];
} {
  const { world } = player;
  const nameOf = (id: Int64) => findFighter(world, id).nickname;
  return {
    tlCmdSportsHistory: currentChampions(world).map(champion => ({
      ...championMessage(world, champion),
      worship: canWorship(player, champion.sportId),
    })),
    tlCmdSportsWorShip: latestWorships(world).map(({ from, to, reward, time }) => ({
      name: nameOf(from),
      name2: nameOf(to),
      reward: { tlCmdGoods: reward },
      time,
    })),
  };
}

/**
 * Leaves out the `worship` flag that `hall` adds, since no player is passed in.
 */
export const allSeasons = (world: World) =>
  championsByMonth(world).map(({ id, champions }) => ({
    id,
    tlCmdSportsHistory: champions.map(champion => championMessage(world, champion)),
  }));
