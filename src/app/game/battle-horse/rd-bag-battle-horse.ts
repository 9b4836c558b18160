import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { RDBagNew } from '#app/game/bag/rd-bag-new';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';

/** Marks what can be done with war horses: one can be made of fragments, and one in the stable is new. */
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
