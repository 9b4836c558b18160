/*
 * Binds the shared event model to the carnival's type and adds its type to `ModelMgr`.
 */
import { EventModel } from '#app/game/festival/event-model';
import { carnival } from './table-names';

export class ModelMergeCarnival extends EventModel {
  declare static readonly instance: ModelMergeCarnival;

  protected override readonly type = carnival;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelMergeCarnival: ModelMergeCarnival;
  }
}
