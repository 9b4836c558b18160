/*
 * Shows the rewards and total damage of a finished battle, then starts the countdown, all on top
 * of the common result layer.
 */
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { rewardOf, showRewards } from '#app/game/battle/results/battle-rewards';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import { showTotalDamage } from '#app/game/battle/results/total-damage';
import { List } from '#platform/ui/list';

/** Result of an attack. Shows the damage instead of a victory or defeat. */
export class BattleQiQinQiZongWin extends ResultProxy {
  override getUIClass = () => LayerBattleQiQinQiZonWin;
  override getUrl = () => 'ui://七擒七纵/组件_七擒七纵_战斗结算';
}

class LayerBattleQiQinQiZonWin extends ResultLayer<BattleQiQinQiZongWin> {
  /**
   * Fixed, because this screen gives no verdict: the common layer treats every attack as won,
   * however the battle ended.
   */
  protected override readonly isWon = true;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    showRewards(this.com.tm('list_reward', List), rewardOf(battle.report), this.toolSet);
    showTotalDamage(this.com, battle.report);
    this.startCountdown();
  }
}
