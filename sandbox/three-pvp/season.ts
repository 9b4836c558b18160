/*
 * Drives the weekly contest: each stage that begins resets, starts or settles the season and is
 * announced to connected players. `season.time` is shared with the bot fights, which continue from
 * it until settlement. Days count from Monday as 1, so day 8 is the following Monday.
 */
import { CmdThreeVThreeStage } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardRanks } from '#sandbox/contests/rewards';
import { day, week } from '#sandbox/core/durations';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { fightAsBots, formBotTeams } from './bots';
import { clearFights } from './fights';
import { crownChampion, standings, triosOf } from './trios';

const { REST, MATCH, BATTLE, SETTLE } = CmdThreeVThreeStage;

/** The weekly season of teams of three: they form and sign up from Tuesday, and fight from Friday to Sunday. */
export const trioSeason = contest('teams of three', {
  calendar: everyWeeks(1, [
    { status: MATCH, day: 2 },
    { status: BATTLE, day: 5 },
    { status: SETTLE, day: 8 },
    { status: REST, day: 8, hour: 12 },
  ]),
  /** Time up to which bots are simulated, in milliseconds. */
  season: () => ({ time: 0 }),
  begins({ world, stage, season }) {
    const isNew = stage.status === MATCH;
    if (isNew) {
      clearFights(world);
      for (const trio of triosOf(world)) Object.assign(trio, { isSignedUp: false, score: 0, rivals: [] });
    }
    // Bot teams are also formed in later stages if there are no teams at all.
    if (isNew || !triosOf(world).length) formBotTeams(world);
    if (stage.status === BATTLE) season.time = stage.begins;
    if (stage.status === SETTLE) settleSeason(world, season, stage.begins);
    for (const player of world.allPlayers()) {
      if (player.connection) player.push('CmdThreeVThreeStageChangeBC', { stage: stage.status });
    }
  },
});

/** The season at a moment: from one Tuesday to the next. */
export function seasonAt(moment: number): { start: number; end: number } {
  // Shifting by a day makes weeks start on Tuesday: a Monday becomes a Sunday and so still belongs
  // to the season begun the Tuesday before.
  const start = TimeUtil.getWeekDay(moment - day, 1) + day;
  return { start, end: start + week };
}

function settleSeason(world: World, season: { time: number }, end: number): void {
  // A time of 0 means that no battle stage has begun, so there are no bot fights to complete. They
  // must come before the ranking, as they change scores.
  if (season.time) fightAsBots(world, season, end);
  crownChampion(world);
  const places = standings(world).map(({ members }) => members);
  rewardRanks(world, places, rows('threeVThreeRankRewardRef').rows, place => ({
    title: '3V3挑战赛奖励',
    content: `本期3V3挑战赛已经收鼓，主公的队伍名列第${place}名，特奉上赛季奖励。`,
  }));
}
