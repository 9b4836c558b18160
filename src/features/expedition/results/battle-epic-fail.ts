/*
 * Ties the result of a lost expedition battle to its layout and its layer, which marks the outcome
 * as lost and adds the buttons that lead back or out.
 */
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import { setExitButtons } from './exit-buttons';

/** Result of a lost expedition battle. */
export class BattleEpicFail extends ResultProxy {
  override getUIClass = () => LayerBattleEpicFail;
  override getUrl = () => 'ui://征战/组件_武将远征_战斗失败';
}

class LayerBattleEpicFail extends ResultLayer<BattleEpicFail> {
  protected override readonly isWon = false;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    setExitButtons(this);
  }
}
