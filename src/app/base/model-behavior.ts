import { DI } from '#app/controller/di';
import type { TableName } from '#app/ref/table-names';
import { GameBehavior } from './game-behavior';

/**
 * Base class of models. A model holds the client's data of a feature and sends its requests. To add one, write a file
 * `model-….ts` in the folder of its feature:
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
 * It is then available as `DI.ModelMgr.ModelMail`. The payloads of events that it raises on `DI.DIEvent` are declared
 * in its file, by merging into `DIEventPayloads` of `di-event-center.ts`. A large model is split into several small
 * ones: see `modelOf` and `src/app/game/stage/model-stage.ts`.
 */
export class ModelBehavior extends GameBehavior {
  /** Reference tables that the model reads. They are loaded before a session begins. */
  readonly tables: readonly TableName[] = [];

  override async enter(): Promise<void> {
    await super.enter();
    await this.fetchTables();
  }

  /** Loads `tables`. The login calls this early, while the player still reads. */
  async fetchTables(): Promise<void> {
    if (this.tables.length) await DI.Ref.preload(...this.tables);
  }
}
