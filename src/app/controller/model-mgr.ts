import { ModelBehavior } from '#app/base/model-behavior';
import { type FoundModules, GameMgrImpl, inOrder, type Registered, registeredClasses } from './game-mgr-impl';
import { modelNames } from './model-names';

/** Type of each model, added by its own file. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Models {}

type ModelsByName = {
  readonly [Name in (typeof modelNames)[number] | keyof Models]: Name extends keyof Models
    ? Models[Name]
    : never;
};

/** Models that the login needs. The others follow with `addGame`. */
const atLogin = import.meta.glob<object>(
  ['../game/{login,start-up}/model-*.ts', '../game/player/model-setting.ts', '!**/*.test.ts'],
  { eager: true },
);

export interface ModelMgr extends ModelsByName {}

/**
 * All models of the client by class name: `DI.ModelMgr.ModelBag`. They are available before the player can enter the
 * game, see `load-game.ts`, and stay as long as the client runs.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor sets them all
export class ModelMgr extends GameMgrImpl {
  private static current: ModelMgr | undefined;

  static get instance(): ModelMgr {
    ModelMgr.current ??= new ModelMgr(Object.values(registeredClasses(atLogin)));
    return ModelMgr.current;
  }

  constructor(models: readonly Registered[]) {
    super();
    for (const model of models) {
      if (model.__cname in this) {
        this.error(`class not null:${model.__cname}`);
        return;
      }
      this.register(model);
    }
  }

  /** Adds the models that the login didn't need. */
  addGame(files: FoundModules): void {
    for (const model of inOrder(modelNames, files)) if (!(model.__cname in this)) this.register(model);
  }

  /** Loads the reference tables that the models read. */
  async fetchTables(): Promise<void> {
    await Promise.all(this.modules.map(model => model instanceof ModelBehavior && model.fetchTables()));
  }
}
