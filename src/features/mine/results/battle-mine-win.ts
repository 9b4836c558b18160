import { DI } from '#app/controller/di';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { rewardOf, showRewards } from '#app/game/battle/results/battle-rewards';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';

/** Result of a successful attack on a mine. */
export class BattleMIneWin extends ResultProxy {
  override getUIClass = () => LayerBattleMIneWin;
  override getUrl = () => 'ui://征战/组件_矿场_战斗胜利';
}

class LayerBattleMIneWin extends ResultLayer<BattleMIneWin> {
  protected override readonly isWon = true;

  override readonly tables = ['mineLevelRef'] as const;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { report, refId } = battle;
    // Revenge attacks name a player instead of a mine, so there may be no row.
    const name = DI.Ref.RefMgrmineLevelRef.getRef('refId', refId)?.name ?? '对方的矿脉';
    this.com.tm('lb_mine').text = `${FW.G_W('已占领')}${FW.G_W(name)}`;
    showRewards(this.com.tm('list_reward', List), rewardOf(report), this.toolSet);
  }
}
