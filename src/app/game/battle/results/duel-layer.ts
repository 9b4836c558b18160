import { List } from '#platform/ui/list';
import type { BattleEnterParam } from '../battle-enter-param';
import { rewardOf, showRewards } from './battle-rewards';
import { type DuelResult, ResultLayer, type ResultProxy } from './result-layer';

/** The result of a duel for a place: what it has brought, and what it means for both. */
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

  /** Goes back to where the player found his opponent. */
  protected abstract openContest(): Promise<unknown>;

  protected abstract showSides(battle: BattleEnterParam): void;
}
