import { DI } from '#app/controller/di';
import type { TableName } from '#app/ref/table-names';
import { GameBehavior } from './game-behavior';

/**
 * The base of the models. A model keeps what the client knows of a feature, sends its requests and answers
 * questions about it. A file `model-….ts` in the folder of its feature is all that one needs:
 *
 * ```ts
 * export class ModelMail extends ModelBehavior {
 *   declare static readonly instance: ModelMail;
 *
 *   private letters: EmailData[] = [];
 *
 *   override async afterEnterGame(): Promise<void> {
 *     await super.afterEnterGame();
 *     this.listen(FW.FWEvent, FWEventType.theNextDay, this.forgetOldLetters);
 *   }
 *
 *   override async exit(): Promise<void> {
 *     await super.exit();
 *     this.letters = [];
 *   }
 * }
 *
 * declare module '#app/controller/model-mgr' {
 *   interface Models {
 *     ModelMail: ModelMail;
 *   }
 * }
 * ```
 *
 * From then on it is `DI.ModelMgr.ModelMail` everywhere. What it raises on `DI.DIEvent` it describes itself, by merging
 * into `DIEventPayloads` of `di-event-center.ts`. One that has several jobs consists of small models, one for
 * each: `src/app/game/stage/model-stage.ts` shows how.
 */
export class ModelBehavior extends GameBehavior {
  /** The reference tables that the model reads. They are loaded before play begins. */
  readonly tables: readonly TableName[] = [];

  override async enter(): Promise<void> {
    await super.enter();
    await this.fetchTables();
  }

  /** The login calls it, too: they may arrive while the player reads. */
  async fetchTables(): Promise<void> {
    if (this.tables.length) await DI.Ref.preload(...this.tables);
  }
}
