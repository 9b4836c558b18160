/*
 * Runs two kinds of grassland battles and a weekly ranking. The first kind follows the fixed list
 * `way` and moves the player's count of passed stages. The second spends daily points, remembers
 * the valleys won and adds a victory to the current season of `raiding`. Shop level, task progress
 * and rankings are computed from this state rather than stored again.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { TaskType } from '#app/enum/campaign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { StageRow } from '#app/ref/rows/battle';
import { tierOf } from '#app/utils/tier-of';
import { TimeUtil } from '#app/utils/time-util';
import { raids } from '#features/grassland/raids';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { type Scores, score } from '#sandbox/contests/scores';
import { day } from '#sandbox/core/durations';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import type { ShopLevels } from '#sandbox/economy/shop-levels';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { type Rankings, rankOf } from '#sandbox/people/rankings';
import { maxPowerShare } from '#sandbox/people/strength';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';

/**
 * The order of the rows is the order of play. After n passed stages, `way[n]` is the next one and
 * `way[n - 1]` the last one passed.
 */
const way = rows('stageRef_57').rows;

/**
 * `passed` counts stages from the start of the way, `time` is in seconds of the world's clock, and
 * `valleys` holds each `subType` once.
 */
const progress = playerState('grassland', () => ({ passed: 0, time: 0, valleys: [] as number[] }));
/**
 * Keeps what was spent instead of what is left, so that a new day starts at 0 and the limit stays
 * in the settings.
 */
const today = dailyState('grassland today', () => ({ spent: 0 }));

const setting = settingsOf('battleHorseConfigRef');

const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.caoyuantiaozhan);
const passedStages = (player: Player): number => progress(player).passed;
const pointsLeft = (player: Player): number => setting('secretPoint') - today(player).spent;
const teamOf = (key: string): number => getRow('teamRef', key, 'key').refId;
/**
 * A valley with no price in the settings, or with a price of 0, costs 1 point.
 */
const pointsFor = ({ subType = 1 }: StageRow): number => setting('secretPointConsume')[subType] || 1;

export const battles: BattleKinds = {
  [enumBattleType.Grassland]: {
    team: teamOf('battleHorse'),

    /** Players who have completed all stages can repeat the last one. */
    check(player, { stageRefId }) {
      if (!isOpen(player)) refuse('功能未开启');
      // With 3 stages passed this is `way[3]`, the fourth. When all are passed, the index would
      // lie behind the end, so it is held at the last stage.
      const next = way[Math.min(passedStages(player), way.length - 1)];
      if (stageRefId !== next.stageRefId) refuse('关卡未开启');
    },

    // Repeating the last stage gives nothing. The count must still be the one before the victory:
    // once `won` has raised it to the full length, the first victory on the last stage would go
    // without its reward too.
    reward: (player, { firstReward = [] }) => (passedStages(player) < way.length ? firstReward : []),

    won(player, { stageRefId }) {
      // Takes the count from the position in the list, not from the old count plus one. Repeating
      // the last stage therefore leaves the count unchanged and only renews the time.
      const passed = way.findIndex(stage => stage.stageRefId === stageRefId) + 1;
      Object.assign(progress(player), { passed, time: player.world.seconds });
    },
  },

  [enumBattleType.Grassland_MiJing]: {
    team: teamOf('battleHorse'),

    check(player, stage) {
      if (!isOpen(player)) refuse('功能未开启');
      // Compares the price of this valley, not just whether points are left: with 1 point left, a
      // valley that costs 2 is refused.
      if (pointsFor(stage) > pointsLeft(player)) refuse('秘境挑战次数不足');
    },

    reward: (_player, { firstReward = [] }) => firstReward,

    /** Lost battles don't use up points. */
    won(player, stage) {
      const { subType = 1 } = stage;
      const { valleys } = progress(player);
      today(player).spent += pointsFor(stage);
      if (!valleys.includes(subType)) valleys.push(subType);
      // Counts each victory for the week, also in a valley that was won before.
      score(raiding.at(player.world).season.wins, player.id, 1);
    },
  },
};

export default handlers({
  CmdBattleHorseSteppeInfoReqMsg(player) {
    const { passed, time } = progress(player);
    // 0 stands for no stage, because `way[-1]` doesn't exist.
    const last = passed ? way[passed - 1].stageRefId : 0;
    return {
      cmdBattleHorsePlayerSteppe: {
        steppeCurPassStageRefId: last,
        steppeCurPassTime: time,
        steppeMaxPassStageRefId: last,
      },
    };
  },

  CmdBattleHorseSecretInfoReqMsg: player => ({
    cmdBattleHorsePlayerSecret: {
      secretComplete: progress(player).valleys,
      secretPoint: pointsLeft(player),
    },
  }),
});

export const taskLists: TaskLists = { [TaskType.Grassland_2]: { pass: 'battleHorseSteppe' } };

export const taskProgress: TaskProgress = { grasslandStages: passedStages };

/** The shop's level is the number of completed stages. */
export const shopLevels: ShopLevels = {
  battleHorseChallenge: player => ({ level: passedStages(player), levelExp: 0 }),
};

export const rankings: Rankings = {
  BattleHorseSteppe(player, subType) {
    if (subType !== raids) return isBot(player) ? stagesOfBot(player) : passedStages(player);
    const { world } = player;
    // Days are fractional, so the estimates for bots grow during the day: two and a half days
    // after the start of the week give 2.5.
    const days = (world.now - TimeUtil.getWeekDay(world.now, 1)) / day;
    return victoriesOf(player, raiding.at(world).season.wins, days);
  },
};

function stagesOfBot(bot: Player): number {
  // Bots have no progress of their own. They are credited with all stages whose power is within
  // this share of theirs.
  const strength = bot.role.power * maxPowerShare;
  return isOpen(bot) ? way.filter(({ pow = 0 }) => pow <= strength).length : 0;
}

// ---- Raids

/** Weekly ranking by victories in the valleys. */
const raiding = contest('grassland raids', {
  calendar: everyWeeks(1, [{ status: 1, day: 1 }]),
  season: () => ({ wins: {} as Scores }),

  ends(world, { wins }) {
    for (const player of world.allPlayers()) {
      // Only players with a recorded victory can get a mail.
      if (!wins[player.id]) continue;
      // Uses the full 7 days, because the week is over. The running ranking uses the days so far.
      const place = rankOf(player, each => victoriesOf(each, wins, 7));
      const tiers = setting('raidReward');
      const goods = tierOf(tiers, place)?.reward;
      const content = `主公上周在草原劫掠${wins[player.id]}次，名列第${place}名，特奉上奖励。`;
      // A place outside the reward tiers has no goods and gets no mail.
      if (goods) sendMail(player, { title: '草原劫掠奖励', content, goods });
    }
  },
});

/** Returns a player's victories. For bots, they are estimated from the days that have passed this week. */
function victoriesOf(player: Player, wins: Scores, days: number): number {
  if (!isBot(player)) return wins[player.id] ?? 0;
  // With an account id of -6, the remainder is 2 and the bot wins 3 times a day, which makes 7
  // after 2.5 days. Negative ids give rates from 1 to 4.
  return isOpen(player) ? Math.floor(days * (1 + (-player.accountId % 4))) : 0;
}

/** Starts a new week when it is due, even if the player doesn't open the ranking. */
export function afterRequest(player: Player): void {
  if (isOpen(player)) raiding.at(player.world);
}
