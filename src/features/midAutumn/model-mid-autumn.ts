/*
 * Holds the event's data and the requests for its riddles. `pages.ts` calls these requests through
 * the model, and table rows come from the shared event model.
 */
import { EventModel } from '#app/game/festival/event-model';
import { askRiddles, openRiddle } from '#app/game/festival/riddles/riddles';
import { type MidAutumnRefName, moonFestival } from './table-names';

export class ModelMidAutumn extends EventModel {
  declare static readonly instance: ModelMidAutumn;

  protected override readonly type = moonFestival;

  readonly reqMidAutumnQuestionInfo = askRiddles;
  readonly reqMidAutumnQuestionOpen = openRiddle;

  /**
   * `Row` is chosen by the caller and not checked against the table.
   */
  getJsonInfo<Row>(name: MidAutumnRefName): readonly Row[] {
    return this.rowsOf<Row>(name);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelMidAutumn: ModelMidAutumn;
  }
}
