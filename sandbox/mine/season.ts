/*
 * Defines the weekly season of the mine: its calendar, its empty state and what happens when a
 * stage begins. The running stage gives the season its number and start time; the settling stage
 * pays out income and rewards from the state collected until then.
 */
import { GroupStatus } from '#app/enum/server-group';
import type { Int64 } from '#framework/proto/int64';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardRanks } from '#sandbox/contests/rewards';
import { places, type Scores, score } from '#sandbox/contests/scores';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { sendIncome } from './captures';
import { updateIncomes } from './incomes';
import { archive, type MineSeason } from './mines';

/** The weekly season of the gem mine. Rankings are rewarded on Sunday evening. */
export const mine = contest('gem mine', {
  calendar: everyWeeks(1, [
    { status: GroupStatus.running, day: 1 },
    { status: GroupStatus.settling, day: 7, hour: 21 },
  ]),

  season: (): MineSeason => ({
    number: 0,
    holds: {},
    abandoned: {},
    mined: {},
    incomes: {},
    grudges: [],
    time: 0,
  }),

  begins({ world, stage, season }) {
    if (stage.status === GroupStatus.running) {
      // The number decides which levels are special this week, and the time is the point from
      // which bots are simulated.
      Object.assign(season, { number: stage.season, time: stage.begins });
    } else {
      // Stages begin in milliseconds, but incomes are counted in seconds.
      settle(world, season, stage.begins / 1000);
    }
  },
});

function settle(world: World, season: MineSeason, seconds: number): void {
  // Counts up to the start of settling rather than to now, so a late call pays nothing extra. It
  // has to come before `holds` is emptied, since income is computed from the holds.
  updateIncomes(world, season, seconds);
  for (const id of Object.keys(season.incomes).map(Number)) {
    const player = world.findPlayer(id);
    if (player) sendIncome(player, season, '本赛季矿场已经封矿');
  }
  // Only the ownership is cleared. `mined` has to stay, because the rewards below and the rankings
  // still read it.
  season.holds = {};
  clearReports(world, archive);
  rewardRanks(world, places(season.mined), rows('minePlayerRankRef').rows, place => ({
    title: '矿场排名奖励',
    content: `本赛季开采所得，主公名列第${place}名，特奉上奖励。`,
  }));
  const guilds = places(guildScores(world, season.mined));
  const members = guilds.map(guild => diggersOf(world, season.mined, guild));
  rewardRanks(world, members, rows('mineGuildRankRef').rows, place => ({
    title: '矿场联盟排名奖励',
    content: `本赛季开采所得，主公所在联盟名列第${place}名，特奉上奖励。`,
  }));
}

/** Coins mined by each guild's members together. */
export function guildScores(world: World, mined: Scores): Scores {
  const scores: Scores = {};
  for (const id of places(mined)) {
    // Coins follow the player's present guild, not the one at the time of mining; those of players
    // without a guild count for none.
    const guildId = world.findPlayer(id)?.role.guildId;
    if (guildId) score(scores, guildId, mined[id]!);
  }
  return scores;
}

/**
 * Lists only members who have mined, so a member without any coins gets no share in the guild's
 * reward.
 */
const diggersOf = (world: World, mined: Scores, guild: Int64): Int64[] =>
  places(mined).filter(id => world.findPlayer(id)?.role.guildId === guild);
