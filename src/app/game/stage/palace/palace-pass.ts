import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import type { Pass } from '#app/widgets/tasks/pass';

/** Pass with additional rewards for the floors of the underground palace. */
export const palacePass: Pass = {
  key: 'Ghoul2',
  offers: 'rechargeTypeRef_1201',
  tasks: TaskType.DG_2,
  isReached: ({ target }) => DI.ModelMgr.ModelStage.passedFloors >= target,
};

/** Floor from which the pass is for sale. */
export const passFloor = 200;
