import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { RDBagNew } from '#app/game/bag/rd-bag-new';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';

/** Badge for war horses: counts 1 if one can be composed from fragments, and 1 if an unused one is new. */
export class RDBagBattleHorse extends RDBagNew {
  constructor(type: RedDotType) {
    super(type, () => []);
  }

  override getNumber(): number {
    const { ModelBag, ModelBattleHorse } = DI.ModelMgr;
    const fragments = ModelBag.getTlCmdItemVoByType(BAG_ITEM_TYPE.BATTLE_HORSE_DEBRIS);
    const canCompose = fragments.some(item => ModelBag.getCanComposeByVO(item));
    const hasNew = ModelBattleHorse.getAllFreeBattleHorse().some(horse => this.getNewByVo(horse));
    return Number(canCompose) + Number(hasNew);
  }
}
