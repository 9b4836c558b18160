/*
 * Supplies the horse-choice popup with the parameters to work from and the horses to offer. The
 * layer reads both on demand: the parameters from its proxy, the horses from the model.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { HorseChoice, type HorseChoiceParams } from './horse-choice';

/** Popup to choose the horse for an exchange. */
export class BattleHorseInheritList extends GameLayerProxy {
  BattleHorseInheritListParams: HorseChoiceParams | undefined;

  override getUIClass = () => LayerBattleHorseInheritList;
  override getUrl = () => 'ui://战马系统/组件_战马_战马传承_战马列表';
}

class LayerBattleHorseInheritList extends HorseChoice<BattleHorseInheritList> {
  protected override get choice() {
    return this.proxy.BattleHorseInheritListParams;
  }

  protected override horses(exceptId: Int64): CmdBattleHorseVO[] {
    return DI.ModelMgr.ModelBattleHorse.getAllFreeBattleHorse(exceptId);
  }

  override release(): void {
    // The parameters hold the caller and its callback, so they are dropped with the popup instead
    // of staying on the longer-lived proxy.
    this.proxy.BattleHorseInheritListParams = undefined;
  }
}
