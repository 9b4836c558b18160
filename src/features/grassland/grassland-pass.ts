import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import type { Pass } from '#app/widgets/tasks/pass';

/** Paid pass of the grassland, which gives a second reward for the stages. */
export const grasslandPass: Pass = {
  key: 'battleHorseSteppe',
  offers: 'rechargeTypeRef_2401',
  tasks: TaskType.Grassland_2,
  isReached: ({ target }) => DI.ModelMgr.ModelStage.getGrasslandTotalPassStage() >= target,
};
