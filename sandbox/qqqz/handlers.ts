/*
 * Answers the requests of the weekly contest whose scores `captures` keeps. An attack, whether
 * fought or swept, goes through `attack`: it checks that the contest is open and attempts remain,
 * fights the weekday's stage, gives the reward and records the damage. Attempts and the best
 * result are kept per day, the total damage per season. The display, the ranking and the badge are
 * derived from the same state.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { StageRow } from '#app/ref/rows/battle';
import { TimeUtil } from '#app/utils/time-util';
import { stageArmy, teamOrMain } from '#sandbox/battle/armies';
import { challenge, damageOf, extension } from '#sandbox/battle/challenge';
import { week } from '#sandbox/core/durations';
import { dailyState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, settingsOf } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { payForTime } from '#sandbox/economy/prices';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import type { Rankings } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import { captures, recordDamage, weeklyDamageOf } from './captures';

const { qiqinqizongElite: elite, qiqinqizongBoss: boss } = enumBattleType;

const today = dailyState('seven captures today', () => ({ made: 0, bought: 0, best: 0 }));

const setting = settingsOf('qiQinQiZongConfigRef');

const isReady = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.qiqinqizong);
const isRunning = ({ world }: Player): boolean => captures.at(world).stage.status === GroupStatus.open;

function attemptsLeft(player: Player): number {
  // With 3 free attempts, 2 bought and 4 made, 1 would be left.
  const { made, bought } = today(player);
  return setting('freeTimes') + bought - made;
}

/** The stage of the current weekday. */
function stageToday({ now }: World): StageRow {
  // Sunday is weekday 0 and becomes 7, so days run from 1 to 7.
  const day = TimeUtil.time2Date(now).weekday || 7;
  // A day without an elite stage falls through to the boss stage. `fightType` of the row found
  // then decides how many teams fight.
  const eliteStage = findRow('stageRef_45', elite * 1_000_000 + day, 'stageRefId');
  return eliteStage ?? getRow('stageRef_46', boss * 1_000_000 + day, 'stageRefId');
}

export const rankings: Rankings = {
  // The current time matters for bots, whose damage grows without attacks.
  QiQinQiZong: player => weeklyDamageOf(player, captures.at(player.world).season.harm, player.world.now),
};

export const displays: Displays = {
  qiqinqizong(player) {
    if (!isReady(player) || !isRunning(player)) return undefined;
    // The contest keeps milliseconds, while displays take seconds.
    return { endTime: captures.at(player.world).stage.ends / 1000 };
  },
};

export function afterRequest(player: Player): void {
  if (!isReady(player)) return;
  updateChangedDisplay(player, 'qiqinqizong');
  // While the contest is closed the badge is 0, even if attempts are left.
  setBadge(player, CmdRedPointType.qiqinqizong, isRunning(player) ? attemptsLeft(player) : 0);
}

export default handlers({
  CmdQiQinQiZongInfoReqMsg(player) {
    const { stage, season } = captures.at(player.world);
    const { made, bought, best } = today(player);
    // `historyDamage` covers the season but `maxDamage` only today. Attempts beyond the free ones
    // are capped in `usedFreeTimes`: with 3 free and 5 made, it is 3.
    return {
      stageRefId: stageToday(player.world).stageRefId,
      historyDamage: season.harm[player.id] ?? 0,
      maxDamage: best,
      challengeTimes: made,
      buyTimes: bought,
      usedFreeTimes: Math.min(made, setting('freeTimes')),
      ...hunt(stage),
      status: stage.status,
    };
  },

  CmdQiQinQiZongBuyReqMsg(player) {
    checkHunt(player);
    const state = today(player);
    payForTime(player, eActivityCopyPrice.QIQINQIZONG, ++state.bought, '已达最大购买次数');
    return { buyTimes: state.bought };
  },

  CmdQiQinQiZongStartBattleReqMsg(player, { stageRefId }) {
    // Refuses a stage that is no longer today's, for example when the client still shows
    // yesterday's. A sweep names no stage, so it needs no such check.
    if (stageRefId !== stageToday(player.world).stageRefId) refuse('关卡未开启');
    const { report, damage, totalDamage, rank } = attack(player);
    return { report, damage, totalDamage, rank };
  },

  CmdQiQinQiZongSweepReqMsg(player) {
    const { reward, damage, totalDamage, rank } = attack(player);
    return { reward, damage, totalDamage, rank };
  },
});

/** Start and end of this week's contest or, if it is over, the next one's. */
function hunt({ status, begins, ends }: { status: number; begins: number; ends: number }) {
  // When closed, the current stage ends as the next contest starts. The next closing is a week
  // after this one: closed since Sunday 22:00, the contest runs from the end of the stage to the
  // following Sunday 22:00.
  return status === GroupStatus.open
    ? { startTime: begins, endTime: ends }
    : { startTime: ends, endTime: begins + week };
}

/** Refuses if the contest is closed. Attempts bought then would expire before the next one. */
function checkHunt(player: Player): void {
  if (!isReady(player)) refuse('功能未开启');
  if (!isRunning(player)) refuse('未到讨伐时间');
}

/** Uses an attempt. The reward is independent of the result. */
function attack(player: Player) {
  checkHunt(player);
  if (attemptsLeft(player) <= 0) refuse('今日次数已用完！');
  const stage = stageToday(player.world);
  const { fightType, stageRefId } = stage;
  // One report for an elite stage, two for the boss. `teamsFor` may refuse, which must happen
  // before anything is given or counted.
  const report = teamsFor(player, fightType).map((team): CmdBattleReportVO => {
    return challenge(player, { team, enemies: stageArmy(stage), fightType, stageRefId });
  });
  const damage = report.reduce((sum, each) => sum + damageOf(each), 0);
  const reward = player.gain(setting('attackReward'));
  // Reward and total damage go on the first report only, since they belong to the whole attack and
  // not to one team.
  report[0].cmdBattleReward = withDefaults('CmdBattleReward', { playerId: player.id, reward });
  report[0].cmdGameExtend = extension('CmdBattleExtendGuildBoss', { totalDamage: damage });
  const state = today(player);
  // Counted after the fights, so a refusal further up uses no attempt.
  state.made++;
  state.best = Math.max(state.best, damage);
  // `recordDamage` adds this attack to the season first, so the returned total and rank include
  // it.
  return { report, reward, damage, ...recordDamage(player, damage) };
}

/** The player's teams. The boss takes two, which can't share a kind of hero. */
function teamsFor(player: Player, fightType: enumBattleType): number[] {
  const { qiqinqizong, qiqinqizong_1, qiqinqizong_2 } = FormationType;
  // An elite stage takes a single team and skips the checks below.
  if (fightType === elite) return [teamOrMain(player, qiqinqizong)];
  const { CmdFormationVO, CmdMonsterVO } = player.records;
  const teams = [qiqinqizong_1, qiqinqizong_2];
  const kinds = teams.map(team => {
    const { monsters = [], relief } = CmdFormationVO.find(team) ?? {};
    if (!monsters.length) refuse('两队均需布阵方可出征');
    // The relief hero counts as a member when kinds are compared, but can't make up for an
    // otherwise empty team.
    const places = relief?.monster ? [...monsters, relief.monster] : monsters;
    return places.map(({ monsterUniqueId }) => CmdMonsterVO.find(monsterUniqueId)?.monsterRefId);
  });
  // Compares kinds and not unique ids, so two copies of the same hero can't be split between the
  // teams either.
  if (kinds[0].some(kind => kinds[1].includes(kind))) refuse('同名武将不可编入两队');
  return teams;
}
