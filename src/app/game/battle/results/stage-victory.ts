import { DI } from '#app/controller/di';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { BattleEnterParam } from '../battle-enter-param';
import { ChainVictory } from './chain-victory';
import { showPlayer } from './player-progress';
import { ResultProxy } from './result-layer';

/** The proxy of a victory on a way of stages. */
export abstract class StageVictoryProxy extends ResultProxy {
  override getUrl() {
    return 'ui://征战/组件_征战_战斗胜利';
  }

  override closed(): void {
    super.closed();
    void DI.CtrlMgr.CtrlBattle.showPoolWin();
  }
}

/** A victory on a way of stages, with the player's own progress. */
export abstract class StageVictory<Proxy extends AnyProxy> extends ChainVictory<Proxy> {
  override readonly tables = ['playerLevelRef', 'monsterRef'] as const;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    this.com.setSelectedPage('马甲包', DI.ModelMgr.ModelPublicData.vestPage);
    this.showPlayer(battle);
  }

  /** Shows how far the player is, also when that changes while he looks at it. */
  protected showPlayer(_battle: BattleEnterParam): void {
    const show = (): void => showPlayer(this.com);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', show);
    show();
  }
}
