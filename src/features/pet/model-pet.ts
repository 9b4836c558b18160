import { modelOf } from '#app/base/model-of';
import type { DIEventType } from '#app/controller/di-event-type';
import { BeastGrowth } from './beast-growth';
import { BeastReadiness } from './beast-readiness';
import { BeastTasks } from './beast-tasks';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A beast was activated or raised. */
    [DIEventType.REFRESH_PET_MAIN]: [];
    /** An illusion was put on or taken off, or one of its rewards was claimed. */
    [DIEventType.REFRESH_PET_MAGIC_MAIN]: [];
    /** The tasks of another beast have loaded. */
    [DIEventType.PET_AUTO_SELECT_INDEX]: [];
  }
}

/** Divine beasts and their illusions: tasks, requests and checks. Their levels are records in the cache. */
export class ModelPet extends modelOf({
  tasks: BeastTasks,
  growth: BeastGrowth,
  readiness: BeastReadiness,
}) {
  declare static readonly instance: ModelPet;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPet: ModelPet;
  }
}
