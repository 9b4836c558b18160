import { DI } from '#app/controller/di';
import { List } from '#platform/ui/list';
import type { BattleEnterParam } from '../battle-enter-param';
import { modeOf } from '../battle-modes';
import { fightTypeOf } from '../fight-type';
import { rewardOf, showRewards } from './battle-rewards';
import { ResultLayer, ResultProxy } from './result-layer';
import { showTotalDamage } from './total-damage';

/** Common victory screen, for types of battles without one of their own. */
export class BattleWin extends ResultProxy {
  override getUIClass = () => LayerBattleWin;
  override getUrl = () => 'ui://征战/组件_战斗胜利';

  override closed(): void {
    super.closed();
    void DI.CtrlMgr.CtrlBattle.showBattleWin();
  }
}

class LayerBattleWin extends ResultLayer<BattleWin> {
  override readonly tables = ['monsterRef'] as const;

  protected override readonly isWon = true;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { report, tlReward = [] } = battle;
    const goods = report.cmdBattleReward ? rewardOf(report) : tlReward;
    // In a series of battles, a report contains only the statistics of its own battle.
    this.com.tm('btn_statistics').visible = !modeOf(fightTypeOf(battle)).sameBattleTypes;
    showRewards(this.com.tm('list_reward', List), goods, this.toolSet);
    showTotalDamage(this.com, report);
    this.startCountdown();
  }
}
