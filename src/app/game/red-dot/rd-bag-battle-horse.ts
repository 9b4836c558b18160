import { DI } from '../../controller/di';
import { BAG_ITEM_TYPE } from '../enum/goods';
import { RedDotBase } from './red-dot-base';

/** Marks what can be done with war horses: one can be made of fragments, and one in the stable is new. */
export class RDBagBattleHorse extends RedDotBase {
  static override __cname = 'RDBagBattleHorse';

  override getNumber(): number {
    const { ModelBag, ModelBattleHorse } = DI.ModelMgr;
    const fragments = ModelBag.getTlCmdItemVoByType(BAG_ITEM_TYPE.BATTLE_HORSE_DEBRIS);
    const canCompose = fragments.some(item => ModelBag.getCanComposeByVO(item));
    const hasNew = ModelBattleHorse.getAllFreeBattleHorse().some((horse: { new: boolean }) => horse.new);
    return Number(canCompose) + Number(hasNew);
  }

  getNewByVo({ isNew = false }: { isNew?: boolean }): boolean {
    return isNew;
  }
}
