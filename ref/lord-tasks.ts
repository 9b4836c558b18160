/*
 * Expands eight series of lord tasks into single rows, one for each step of a series. A series
 * supplies the text, the goal and the targets, while the position of the series and of the step
 * decide the id and the reward.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { goods } from './shared/goods';
import { charcoal, drawings, ore } from './shared/lord-goods';
import { goalColumns } from './shared/task-goals';

const jumpId = eCARD_FUNCTION_TYPE.LordMain;

/** Series of tasks. The description contains # in place of the number. */
const series: [desc: string, goal: { type: string; condition?: number }, steps: number[]][] = [
  ['打造#件装备', { type: 'lordGearForged' }, [1, 10, 30, 60, 100, 200, 400, 700, 1000, 2000, 5000]],
  ['穿戴#件装备', { type: 'lordGearWorn', condition: 1 }, [1, 3, 6]],
  ['打造等级达到#级', { type: 'lordForgeLevel' }, [2, 3, 5, 8, 10, 13, 16, 20, 25, 30]],
  ['穿戴#件精良装备', { type: 'lordGearWorn', condition: 3 }, [1, 3, 6]],
  ['穿戴#件史诗装备', { type: 'lordGearWorn', condition: 4 }, [1, 3, 6]],
  ['官职达到#级', { type: 'lordOffice' }, [2, 3, 4, 5, 6, 7, 8, 9, 10]],
  ['穿戴#件传说装备', { type: 'lordGearWorn', condition: 5 }, [1, 3, 6]],
  ['穿戴#件神话装备', { type: 'lordGearWorn', condition: 6 }, [1, 3, 6]],
];

/** Rewards increase with each step. */
const reward = (step: number, place: number): Goods[] =>
  [goods(ore, 80 + step * 40), goods(drawings, 3 + step), goods(charcoal, 3 + step)]
    .slice(place % 3)
    .slice(0, 1);

/**
 * Twenty ids are kept per series, so a series can't have more steps than that. The first step of
 * the third one is 55_041. Inserting a series in the middle would shift the ids of those after it,
 * so new ones belong at the end. The kind of reward rotates with the series: ore, drawings,
 * charcoal, then ore again.
 */
export default {
  taskRef_55: series.flatMap(([desc, goal, steps], place) =>
    steps.map((target, step) => {
      // Written without separators, so a target of 1000 reads 1000 in the name.
      const name = desc.replace('#', String(target));
      return {
        taskRefId: 55_001 + place * 20 + step,
        type: TaskShowType.LordMain,
        name,
        desc: name,
        count: target,
        reward: reward(step, place),
        ...goalColumns({ ...goal, jumpId }, target),
      };
    }),
  ),
} satisfies Tables;
