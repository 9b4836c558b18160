import { modelOf } from '#app/base/model-of';
import { HorseNumbers } from './stable/horse-numbers';
import { HorseRequests } from './stable/horse-requests';
import { Stable } from './stable/stable';

/**
 * Model of war horses.
 *
 * ```ts
 * const { ModelBattleHorse } = DI.ModelMgr;
 * const horse = ModelBattleHorse.getHeroBattleHorse(hero.monsterUniqueId);
 * if (horse) await ModelBattleHorse.requestCmdBattleHorseLevelUpReqMsg(horse.uniqueId);
 * ```
 */
export class ModelBattleHorse extends modelOf({
  numbers: HorseNumbers,
  stable: Stable,
  requests: HorseRequests,
}) {
  declare static readonly instance: ModelBattleHorse;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelBattleHorse: ModelBattleHorse;
  }
}
