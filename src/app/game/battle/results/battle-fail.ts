import { DI } from '#app/controller/di';
import { StrongerPage } from '#app/game/normal/stronger/stronger-page';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { BattleEnterParam } from '../battle-enter-param';
import { ResultLayer, ResultProxy } from './result-layer';

/** The player has lost. Four ways lead on to where his heroes grow. */
export class BattleFail extends ResultProxy {
  static override __cname = 'BattleFail';

  override getUIClass = () => LayerBattleFail;
  override getUrl = () => 'ui://征战/组件_征战_战斗失败';
}

/** Rows of `getAwayRef`. */
const ways = [1, 15, 58, 47];

class LayerBattleFail extends ResultLayer<BattleFail> {
  static override __cname = 'LayerBattleFail';

  protected override readonly sound = 'sound_defeat';

  override readonly tables = ['functionOpenRef', 'getAwayRef'] as const;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    this.com.setSelectedPage('马甲包', DI.ModelMgr.ModelPublicData.vestPage);
    this.com.tm('btn_strong').setClick(this.seeHowToGrow, this);
    const list = this.com.tm('list_way', List);
    list.initVirtualList(this, this.showWay, this.go);
    list.update(ways);
  }

  override exit(): void {
    super.exit();
    void DI.CtrlMgr.CtrlBattle.showBattleFail();
  }

  private showWay(_index: number, row: Component, way: number): void {
    const { jumpClass } = DI.Ref.RefMgrgetAwayRef.getRef('id', way) ?? {};
    const name = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', jumpClass)?.name ?? '';
    row.tm('text_name').text = name;
    row.tm('img_way').icon = name;
    row.setSelectedPage('马甲包', DI.ModelMgr.ModelPublicData.vestPage);
  }

  private go(_index: number, _row: Component, way: number): void {
    this.unload();
    void DI.ModelMgr.ModelTask.openFuncByJumpId(way);
  }

  private seeHowToGrow(): void {
    this.unload();
    DI.CtrlMgr.CtrlNormal.normalHeroStrongerMain.load(StrongerPage.heroes);
  }
}
