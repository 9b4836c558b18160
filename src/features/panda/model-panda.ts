/*
 * Binds the shared event model to this festival and adds the two riddle requests that its pages
 * use.
 */
import { EventModel } from '#app/game/festival/event-model';
import { askRiddles, openRiddle } from '#app/game/festival/riddles/riddles';
import { type PandaRefName, pandaFestival } from './table-names';

export class ModelPanda extends EventModel {
  declare static readonly instance: ModelPanda;

  protected override readonly type = pandaFestival;

  /**
   * Shared functions stored as fields; called as `ModelPanda.reqQuestionInfo(...)`, they receive
   * the model as `this`.
   */
  readonly reqQuestionInfo = askRiddles;
  readonly reqQuestionOpen = openRiddle;

  /**
   * The caller chooses `Row`, and nothing checks it against the table.
   */
  getJsonInfo<Row>(name: PandaRefName): readonly Row[] {
    return this.rowsOf<Row>(name);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPanda: ModelPanda;
  }
}
