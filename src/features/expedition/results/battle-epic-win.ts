/*
 * Ties the result of a won expedition battle to its layout and its layer, which marks the outcome
 * as won, fills in the total damage from the battle's report and adds the exit buttons.
 */
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import { showTotalDamage } from '#app/game/battle/results/total-damage';
import { setExitButtons } from './exit-buttons';

/** Result of a won expedition battle. */
export class BattleEpicWin extends ResultProxy {
  override getUIClass = () => LayerBattleEpicWin;
  override getUrl = () => 'ui://征战/组件_武将远征_战斗胜利';
}

class LayerBattleEpicWin extends ResultLayer<BattleEpicWin> {
  protected override readonly isWon = true;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    showTotalDamage(this.com, battle.report);
    setExitButtons(this);
  }
}
