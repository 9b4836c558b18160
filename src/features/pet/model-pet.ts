import { modelOf } from '#app/base/model-of';
import type { DIEventType } from '#app/controller/di-event-type';
import { BeastGrowth } from './beast-growth';
import { BeastReadiness } from './beast-readiness';
import { BeastTasks } from './beast-tasks';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A beast was woken or raised. */
    [DIEventType.REFRESH_PET_MAIN]: [];
    /** The same for illusions. */
    [DIEventType.REFRESH_PET_MAGIC_MAIN]: [];
    /** The tasks of one more beast are known. */
    [DIEventType.PET_AUTO_SELECT_INDEX]: [];
  }
}

/**
 * Divine beasts and their illusions: what they wait for, how they are raised, and whether they can be raised now. How
 * far they are stands in the cache.
 */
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
