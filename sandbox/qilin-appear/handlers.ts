/*
 * Sets up the `qilinAppear` event by handing its tables, tasks, offers, battles and requests to
 * shared code. `activities` wraps the raw rows in objects such as the dice board and the treasure
 * cave, and `beast` refers to those tables by name to answer most requests. What depends on time
 * goes through `runIn`, which finds the current run of the event in the world. Little is decided
 * here beyond names, limits and conversions of time.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import { drawCost, goldDice, refills, wakingCost, wakingGift } from '#ref/shared/beast-event';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { BeastEvent } from '#sandbox/beast-event/beast-event';
import { DiceBoard } from '#sandbox/beast-event/dice-board';
import { arrayTasksDone, ListedTasks, lineBoxes, pointBoxes } from '#sandbox/beast-event/tables';
import { TreasureCave } from '#sandbox/beast-event/treasure-cave';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { rows, settingOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import type { OfferKinds } from '#sandbox/economy/offers';
import type { Activities, Displays } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { updateChangedDisplay } from '#sandbox/events/displays';
import { runOfType } from '#sandbox/events/runs';
import { setBadge } from '#sandbox/red-dot/badges';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { tasksOf } from '#sandbox/task/tasks';

const boss = 52_000_006;
const dayLimit = 9999;
const illusion = settingOf('kyLinConfigRef', 'petSkinId');

const list = TaskShowType.LieYanQiLin;
const arrayTaskType = 'kirinTasks';

/**
 * `arrayTaskType` links three places: the progress counted here, and the line and point boxes
 * below that are built with the same type.
 */
export const taskProgress: TaskProgress = { [arrayTaskType]: arrayTasksDone(rows('taskRef_41').rows) };

export const activities: Activities = {
  qilinAppear: {
    name: '烈焰麒麟',
    ...scheduleOf('lieyanqilin'),
    tables: {
      kyLinConfigRef: rows('kyLinConfigRef').rows,
      kyLinExploreRef: new DiceBoard(
        rows('kyLinExploreRef').rows.map(({ stageRefId = 0, ...field }) => ({ ...field, stageRefId })),
        { boss, goldDice },
      ),
      kyLinLotteryRef: new TreasureCave(rows('kyLinLotteryRef').rows, { cost: drawCost, refills, dayLimit }),
      kyLinSkinAccumulateRewardRef: pointBoxes(
        rows('kyLinSkinAccumulateRewardRef').rows,
        'CmdKyLinZhenLingActivationReqMsg',
      ),
      taskRef_41: new ListedTasks(rows('taskRef_41').rows, list),
      kyLinTaskAdditionalRewardRef: lineBoxes(rows('kyLinTaskAdditionalRewardRef').rows, arrayTaskType),
      kyLinTaskAccumulateRewardRef: pointBoxes(rows('kyLinTaskAccumulateRewardRef').rows, arrayTaskType),
    },
  },
};

/**
 * Gives nothing while the event isn't running, so callers need a fallback for that.
 */
const runIn = (world: World) => runOfType(world, 'qilinAppear');

export const displays: Displays = {
  lieyanqilin({ world }) {
    const run = runIn(world);
    // Without a run the result is undefined, and there is no end time to show.
    return run && { endTime: run.end };
  },
};

/** Progress of the tasks lasts as long as the event. */
export const taskLists: TaskLists = {
  [list]: {
    isOpen: ({ world }) => !!runIn(world),
    cycle({ world }) {
      // Runs count in seconds and task cycles in milliseconds, hence the factor of 1000. Without a
      // run, both ends are 0.
      const { start = 0, end = 0 } = runIn(world) ?? {};
      return { start: start * 1000, end: end * 1000 };
    },
    expiryMail: false,
  },
};

export const offers: OfferKinds = {
  [RechargeType.QiLinLieYan]: {
    round({ world }) {
      const run = runIn(world);
      // Offers take the times in seconds, unlike the task list above. The round stays 1, so runs
      // differ only by their start and end.
      return run && { round: 1, start: run.start, end: run.end };
    },
  },
};

/**
 * The values under `tables` repeat the keys used in `activities`. Renaming a table means changing
 * both.
 */
const beast = new BeastEvent({
  type: 'qilinAppear',
  tables: {
    board: 'kyLinExploreRef',
    cave: 'kyLinLotteryRef',
    spirit: 'kyLinSkinAccumulateRewardRef',
    tasks: 'taskRef_41',
    lines: 'kyLinTaskAdditionalRewardRef',
    array: 'kyLinTaskAccumulateRewardRef',
  },
  waking: { cost: wakingCost, gift: wakingGift },
  illusion,
});

/**
 * The callback tells the client which stages were won.
 */
export const battles: BattleKinds = {
  [enumBattleType.kyLin]: beast.battles((player, winStageRefIds) =>
    player.push('CmdKyLinStageRefChangeBC', { winStageRefIds }),
  ),
};

export function afterRequest(player: Player): void {
  updateChangedDisplay(player, 'lieyanqilin');
  beast.followSpirit(player);
  // The position in this list decides the badge: spirit is 1, the three kinds of task rewards
  // together are 2, cave is 3 and board is 4. Reordering the lines would move the numbers to other
  // badges.
  const badges = [
    beast.unclaimedCount(player, 'spirit'),
    beast.unclaimedCount(player, 'tasks', 'lines', 'array'),
    beast.unclaimedCount(player, 'cave'),
    beast.unclaimedCount(player, 'board'),
  ];
  // Zeros are passed on as well, so a count that has dropped to nothing replaces the earlier one.
  for (const [index, number] of badges.entries()) setBadge(player, CmdRedPointType.ky_lin, number, index + 1);
}

/**
 * The methods of `beast` are passed on detached from it, so they can't count on being called with
 * `beast` as `this`.
 */
export default handlers({
  CmdKyLinTanSuoInfoReqMsg: beast.board,
  CmdKyLinUseDiceReqMsg: beast.roll,
  CmdKyLinBuySpecialDiceReqMsg: beast.buyGoldDie,
  CmdKyLinStageInfoReqMsg: beast.guards,
  CmdKyLinTanBaoInfoReqMsg: beast.cave,
  CmdKyLinSelectLikeReqMsg: beast.wish,
  CmdKyLinLotteryReqMsg: beast.draw,
  CmdKyLinResettingReqMsg: beast.refill,
  CmdKyLinZhenLingInfoReqMsg(player) {
    // The end is sent in milliseconds, or as 0 when there is no run.
    const { end = 0 } = runIn(player.world) ?? {};
    return { ...beast.spirit(player), endTime: end * 1000 };
  },
  CmdKyLinZhenLingActivationReqMsg: beast.wake,
  CmdKyLinShowBattleReqMsg: beast.show,
  // The shared answer lacks the tasks themselves, so they are added from this event's list.
  CmdKyLinZhiZhenInfoReqMsg: player => ({ ...beast.array(player), taskVO: tasksOf(player, list) }),
  CmdKyLinBoxRewardReqMsg: beast.takeBox,
});
