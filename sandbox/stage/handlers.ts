/*
 * Keeps a player's place in the campaign and supplies the rules for its battles, badge and task
 * progress. The record holds the last stage won, the stage to fight next, and passTime, which is
 * set when no stage is left. A battle is checked against that record and a victory moves it on;
 * the badge and the stage goals read the same record. Stages form a chain through preStage, so the
 * next one is looked up, not calculated.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import type { TaskProgress } from '#sandbox/task/progress';
import { tasksOf } from '#sandbox/task/tasks';
import { stagesWon } from './campaign';
import { quickFightCounts, updateIncomeNotice } from './handlers-income';

const campaign = playerState('campaign', () => ({ isAutoBattle: 0 }));

/** Creates a new player's progress, at the first stage. */
export function enter(player: Player): void {
  const { records, world } = player;
  if (!records.CmdMainStageVO.size) {
    records.CmdMainStageVO.put({
      currentStageId: 0,
      battleStageId: stageAfter(0),
      startTimestamp: world.seconds,
      passTime: 0,
    });
  }
  // Needs the record created above. For a new player it changes nothing, because passTime is 0.
  unlockNextStage(player);
  updateIncomeNotice(player);
}

/** Unlocks the next stage for players who had won all stages before the tables got new ones. */
function unlockNextStage({ records }: Player): void {
  const progress = records.CmdMainStageVO.get();
  // A passTime of 0 makes this 0, so players who still have a stage to fight are skipped.
  // Otherwise it is undefined until the table has a successor to the last stage won.
  const next = progress.passTime && stageAfter(progress.currentStageId);
  if (next) Object.assign(progress, { battleStageId: next, passTime: 0 });
}

export const battles: BattleKinds = {
  [enumBattleType.stage]: {
    team: FormationType.main,

    check({ role, records }, { stageRefId, playerLevel = 0 }) {
      const { battleStageId, passTime } = records.CmdMainStageVO.get();
      // Comes before the id check because battleStageId stays on the last stage after its victory,
      // so that stage could otherwise be fought again for its first reward.
      if (passTime) refuse('已通关所有主线关卡');
      if (stageRefId !== battleStageId) refuse('关卡未开启');
      if (role.level < playerLevel) refuse(`主公达到${playerLevel}级可挑战`);
    },

    reward: (_player, { firstReward = [] }) => firstReward,

    won({ records }, { stageRefId }) {
      const progress = records.CmdMainStageVO.get();
      const next = stageAfter(stageRefId);
      progress.currentStageId = stageRefId;
      if (next) progress.battleStageId = next;
      else progress.passTime = 1;
    },
  },
};

/** Lights the badge if the player meets the level and power that the next stage recommends. */
export function afterRequest(player: Player): void {
  const { battleStageId, passTime } = player.records.CmdMainStageVO.get();
  const { playerLevel = 0, pow = 0 } = findRow('stageRef_1', battleStageId, 'stageRefId') ?? {};
  const isReady = !passTime && player.role.level >= playerLevel && player.role.power >= pow;
  setBadge(player, CmdRedPointType.mainstage_fight, Number(isReady));
}

/**
 * Stages are compared by id, so ids have to rise along the campaign. For target 305,
 * passThisChapter starts at 305 - 5 = 300: a player at 204 gets 300, one at 303 gets 303.
 */
export const taskProgress: TaskProgress = {
  /** Progress towards a stage, which begins with its chapter. */
  passThisChapter: ({ records }, { target }) =>
    Math.max(records.CmdMainStageVO.get().currentStageId, target - (target % 100)),

  stagesWon,

  /** 1 after a certain stage was won, otherwise 0. The client shows the number of stages before it. */
  finishTargetStageCount: ({ records }, { condition }) =>
    records.CmdMainStageVO.get().currentStageId >= Number(condition) ? 1 : 0,

  // A chapter counts as soon as its task leaves the accepted state, even if the reward is still
  // unclaimed.
  passChapters: player =>
    tasksOf(player, TaskShowType.Chapter).filter(({ status }) => status !== TaskState.TaskState_Accepted)
      .length,
};

export default handlers({
  CmdMainInfoReqMsg: player => ({
    ...quickFightCounts(player),
    isAutoBattle: campaign(player).isAutoBattle,
    mainStageCompleteTask: tasksOf(player, TaskShowType.SpecialReward).find(
      ({ status }) => status !== TaskState.TaskState_Finished,
    ),
  }),

  CmdMainIsAutoReqMsg(player, { isAutoBattle }) {
    campaign(player).isAutoBattle = isAutoBattle;
    return { isAutoBattle };
  },
});

function stageAfter(stageRefId: number): number | undefined {
  // Finds the stage that names the given one as its predecessor. An argument of 0 gives the first
  // stage, and the last stage gives undefined.
  return findRow('stageRef_1', stageRefId, 'preStage')?.stageRefId;
}
