import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { TaskShowType } from '#app/enum/task';
import { TaskState } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow } from '#sandbox/core/tables';
import { actionsSince } from '#sandbox/task/actions';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { tasksOf } from '#sandbox/task/tasks';
import { kindOf, lordOf, wornPieces } from './gear';

/** The exams for the offices. Who passes the one for the next office has it. */
export const battles: BattleKinds = {
  [enumBattleType.compoment]: {
    team: FormationType.compoment,

    check(player, { stageRefId }) {
      if (nextOffice(player)?.stageRefId !== stageRefId) refuse('关卡未开启');
      const isDone = tasksOf(player, TaskShowType.LordOffice).every(
        ({ status }) => status === TaskState.TaskState_Finished,
      );
      if (!isDone) refuse('尚有任务未完成!');
    },

    reward: (_player, { firstReward = [] }) => firstReward,

    won(player, { stageRefId }) {
      if (nextOffice(player)?.stageRefId === stageRefId) lordOf(player).offical++;
    },
  },
};

export const taskLists: TaskLists = { [TaskShowType.LordMain]: { isStepwise: true } };

export const taskProgress: TaskProgress = {
  lordGearForged: (player, _condition, since) => actionsSince(player, 'lordGearForged', since),
  /** Pieces of a quality or better ones. */
  lordGearWorn: (player, { condition }) =>
    wornPieces(player).filter(({ refId }) => kindOf(refId).order >= Number(condition)).length,
  lordScore: player => wornPieces(player).reduce((sum, { score }) => sum + score, 0),
  lordForgeLevel: player => lordOf(player).level,
  lordOffice: player => lordOf(player).offical,

  /** What another condition counts, as long as the office for which it counts is the lord's next one. */
  forOffice(player, { condition, subCondition, target }, since) {
    if (nextOffice(player)?.id !== subCondition) return undefined;
    return player.world.rules.taskProgress[String(condition)]?.(player, { target }, since);
  },
};

function nextOffice(player: Player): RefRow<'compomentOfficialRef'> | undefined {
  return findRow('compomentOfficialRef', lordOf(player).offical + 1, 'id');
}
