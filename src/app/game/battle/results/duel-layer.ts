import { List } from '#platform/ui/list';
import type { BattleEnterParam } from '../battle-enter-param';
import { rewardOf, showRewards } from './battle-rewards';
import { type DuelResult, ResultLayer, type ResultProxy } from './result-layer';

/** Base class of duel results: reward, and the new rank or score of both players. */
export abstract class DuelLayer extends ResultLayer<ResultProxy<DuelResult>> {
  protected override get isWon(): boolean {
    return this.proxy.initParams[1];
  }

  override init(params: DuelResult): void {
    super.init(params);
    const { com } = this;
    const [battle] = params;
    com.setSelectedIndex('结果', this.isWon ? 0 : 1);
    com.tm('btn_backArena').setClick(() => {
      this.unload();
      void this.openContest();
    });
    showRewards(com.tm('list_reward', List), rewardOf(battle.report), this.toolSet);
    this.showSides(battle);
    this.startCountdown();
  }

  /** Opens the contest's screen again. */
  protected abstract openContest(): Promise<unknown>;

  protected abstract showSides(battle: BattleEnterParam): void;
}
