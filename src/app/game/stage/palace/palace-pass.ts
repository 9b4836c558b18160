import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import type { Pass } from '#app/widgets/tasks/pass';

/** Adds rewards to those that the floors of the palace bring everybody. */
export const palacePass: Pass = {
  key: 'Ghoul2',
  offers: 'rechargeTypeRef_1201',
  tasks: TaskType.DG_2,
  isReached: ({ target }) => DI.ModelMgr.ModelStage.passedFloors >= target,
};

/** The floor from which on the pass is for sale. */
export const passFloor = 200;
