/*
 * Shows the defeat screen on top of the shared result layer and adds links to ways of getting
 * stronger. One button leaves for the page about heroes, and closing the screen hands control back
 * to the battle controller.
 */
import { DI } from '#app/controller/di';
import { StrongerPage } from '#app/game/normal/stronger/stronger-page';
import type { BattleEnterParam } from '../battle-enter-param';
import { ResultLayer, ResultProxy } from './result-layer';
import { showGrowthLinks, wayTables } from './ways-to-grow';

/** Common defeat screen, with four links to strengthen the heroes. */
export class BattleFail extends ResultProxy {
  override getUIClass = () => LayerBattleFail;
  override getUrl = () => 'ui://征战/组件_征战_战斗失败';

  override closed(): void {
    super.closed();
    // Nothing waits for this call, so `closed` returns before any asynchronous work in it ends.
    void DI.CtrlMgr.CtrlBattle.showBattleFail();
  }
}

class LayerBattleFail extends ResultLayer<BattleFail> {
  override readonly tables = wayTables;

  protected override readonly isWon = false;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    this.com.setSelectedPage('马甲包', DI.ModelMgr.ModelPublicData.vestPage);
    this.com.tm('btn_strong').setClick(this.seeHowToGrow, this);
    showGrowthLinks(this);
  }

  private seeHowToGrow(): void {
    // Closes this screen before the other one is loaded.
    this.unload();
    DI.CtrlMgr.CtrlNormal.normalHeroStrongerMain.load(StrongerPage.heroes);
  }
}
