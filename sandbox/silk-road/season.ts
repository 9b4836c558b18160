import { GroupStatus } from '#app/enum/server-group';
import { TimeUtil } from '#app/utils/time-util';
import { clearReports } from '#sandbox/battle/battle-archive';
import { type Calendar, everyWeeks, type Stage } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardRanks } from '#sandbox/contests/rewards';
import { places } from '#sandbox/contests/scores';
import { secondsPerDay, secondsPerHour } from '#sandbox/core/durations';
import { rows } from '#sandbox/core/tables';
import { simulateRoad } from './bots';
import { endHunt } from './hunt';
import { archive, newHunt, type RoadSeason, road } from './road';

interface RoadStage extends Stage {
  /** Whether the gold camel is there. */
  isHunt: boolean;
}

const [quiet, hunting] = [0, 1];
/** Hours of the day between which the gold camel is there. */
const [from, to] = [20, 21];
const evenings = everyWeeks(1, [
  { status: quiet, day: 1 },
  ...[1, 2, 3, 4, 5, 6, 7].flatMap(day => [
    { status: hunting, day, hour: from },
    { status: quiet, day, hour: to },
  ]),
]);

/** The contest itself never closes. */
const calendar: Calendar<RoadStage> = moment => {
  const stage = evenings(moment);
  return { ...stage, status: GroupStatus.running, isHunt: stage.status === hunting };
};

/** Times of the gold camel's current or next visit in seconds, and its track. */
export function eveningAt(now: number) {
  const today = TimeUtil.getNowDayZero(now) / 1000;
  const day = now / 1000 < today + to * secondsPerHour ? today : today + secondsPerDay;
  return {
    bossOpenTime: day + from * secondsPerHour,
    bossCloseTime: day + to * secondsPerHour,
    bossLine: 1 + (Math.round(day / secondsPerDay) % 8),
  };
}

/** The weekly season of the silk road, with a gold camel every evening. */
export const silk = contest('silk road', {
  calendar,
  season: (): RoadSeason => ({ transported: {}, robbed: {}, hunt: newHunt(false), incense: [0, 0] }),

  begins({ world, stage, season }) {
    // Without any player so far, there is nothing to simulate.
    if (road(world).time) simulateRoad(world, season, stage.begins);
    if (season.hunt.isOn) endHunt(world, season.hunt);
    if (stage.isHunt) season.hunt = newHunt(true);
  },

  ends(world, { transported, robbed }) {
    clearReports(world, archive);
    rewardRanks(world, places(transported), rows('silkRewardRankRef').rows, place => ({
      title: '丝路运输排名奖励',
      content: `本周丝路运输收益，主公名列第${place}名，特奉上奖励。`,
    }));
    rewardRanks(world, places(robbed), rows('silkInterceptRankRef').rows, place => ({
      title: '丝路拦截排名奖励',
      content: `本周丝路拦截收益，主公名列第${place}名，特奉上奖励。`,
    }));
  },
});
