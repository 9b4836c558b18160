/*
 * Governs the exams by which a lord rises in office, and counts progress for the lord's tasks.
 * `nextOffice` ties these together: the exam that may be fought, the promotion after a win and the
 * tasks counted by `forOffice` all depend on the row after the current office. Raising `offical`
 * therefore moves all of them on at once. After the highest office there is no such row, and no
 * exam is open.
 */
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

/** Exams for the lord's offices. Winning the exam for the next office grants it. */
export const battles: BattleKinds = {
  [enumBattleType.compoment]: {
    team: FormationType.compoment,

    check(player, { stageRefId }) {
      if (nextOffice(player)?.stageRefId !== stageRefId) refuse('关卡未开启');
      // `every` is true for an empty list, so an office without tasks does not block its exam.
      const isDone = tasksOf(player, TaskShowType.LordOffice).every(
        ({ status }) => status === TaskState.TaskState_Finished,
      );
      if (!isDone) refuse('尚有任务未完成!');
    },

    reward: (_player, { firstReward = [] }) => firstReward,

    won(player, { stageRefId }) {
      // Compares the stage again, so that only a win in the next office's exam promotes. A lord of
      // office 3 needs the stage of row 4, and once promoted, the same stage no longer counts.
      if (nextOffice(player)?.stageRefId === stageRefId) lordOf(player).offical++;
    },
  },
};

export const taskLists: TaskLists = { [TaskShowType.LordMain]: { isStepwise: true } };

export const taskProgress: TaskProgress = {
  lordGearForged: (player, _condition, since) => actionsSince(player, 'lordGearForged', since),
  /** Number of worn pieces with at least this quality. */
  lordGearWorn: (player, { condition }) =>
    wornPieces(player).filter(({ refId }) => kindOf(refId).order >= Number(condition)).length,
  // Gives 0 when nothing is worn.
  lordScore: player => wornPieces(player).reduce((sum, { score }) => sum + score, 0),
  lordForgeLevel: player => lordOf(player).level,
  lordOffice: player => lordOf(player).offical,

  /** Progress of another condition. `undefined` unless the task belongs to the lord's next office. */
  forOffice(player, { condition, subCondition, target }, since) {
    if (nextOffice(player)?.id !== subCondition) return undefined;
    // Hands over to the counter that `condition` names, passing only `target`, so that counter
    // does not see the office in `subCondition`. An unknown name gives `undefined` as well.
    return player.world.rules.taskProgress[String(condition)]?.(player, { target }, since);
  },
};

function nextOffice(player: Player): RefRow<'compomentOfficialRef'> | undefined {
  return findRow('compomentOfficialRef', lordOf(player).offical + 1, 'id');
}
