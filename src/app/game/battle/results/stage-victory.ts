import { DI } from '#app/controller/di';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { BattleEnterParam } from '../battle-enter-param';
import { ChainVictory } from './chain-victory';
import { showPlayer } from './player-progress';
import { ResultProxy } from './result-layer';

/** Proxy of victory screens for stages. */
export abstract class StageVictoryProxy extends ResultProxy {
  override getUrl() {
    return 'ui://征战/组件_征战_战斗胜利';
  }

  override closed(): void {
    super.closed();
    void DI.CtrlMgr.CtrlBattle.showPoolWin();
  }
}

/** Victory screen for stages, with the player's level and experience. */
export abstract class StageVictory<Proxy extends AnyProxy> extends ChainVictory<Proxy> {
  override readonly tables = ['playerLevelRef', 'monsterRef'] as const;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    this.com.setSelectedPage('马甲包', DI.ModelMgr.ModelPublicData.vestPage);
    this.showPlayer(battle);
  }

  /** Shows the player's progress, and updates it when it changes. */
  protected showPlayer(_battle: BattleEnterParam): void {
    const show = (): void => showPlayer(this.com);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', show);
    show();
  }
}
