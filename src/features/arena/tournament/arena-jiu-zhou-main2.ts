/*
 * Hosts the tabs of the tournament and the buttons to its shop, help, records and rewards. All
 * tabs are registered first; then the current stage is requested, and only after its answer is the
 * page from the parameter chosen, so that tabs find the stage in the model. Without a stage the
 * screen closes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { ArenaJiuZhouGuess } from './arena-jiu-zhou-guess';
import { ArenaJiuZhouKnockout } from './arena-jiu-zhou-knockout';
import { ArenaJiuZhouMyFormation } from './arena-jiu-zhou-my-formation';
import { ArenaJiuZhouRank } from './arena-jiu-zhou-rank';

/** Main screen of the tournament. Its parameter is the number of the first page. */
export class ArenaJiuZhouMain2 extends GameLayerProxy<number> {
  override getUIClass = () => LayerArenaJiuZhouMain2;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_main';
}

/**
 * The index here is the page number of `openJiuZhouMain2`, and one less than the number in the
 * button's name: page 2 belongs to `com_tab.com3`.
 */
const pages = [ArenaJiuZhouMyFormation, ArenaJiuZhouGuess, ArenaJiuZhouKnockout, ArenaJiuZhouRank];

class LayerArenaJiuZhouMain2 extends GameLayer<ArenaJiuZhouMain2> {
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    const { CtrlMgr, ModelMgr } = DI;
    for (const page of pages) this.proxy.addTab(page);
    pages.forEach((_, at) => {
      com.tm(`com_tab.com${at + 1}`).setClick(() => this.choose(at));
    });
    com
      .tm('btn_shop')
      .setClick(() => CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyExpeditionShop.load('platform')));
    com.tm('btn_help').setClick(() => {
      const { jiuzhoukuafushuoming, jiuzhoubenfushuoming } = NormalInfoType;
      const { isCrossServer } = ModelMgr.ModelArenaJiuZhou;
      CtrlMgr.CtrlNormal.showInfoDialog(isCrossServer ? jiuzhoukuafushuoming : jiuzhoubenfushuoming);
    });
    com.tm('btn_record').setClick(() => CtrlMgr.CtrlArena!.openArenaJiuZhouMatchRecord());
    com.tm('btn_reward').setClick(() => CtrlMgr.CtrlArena!.openArenaJiuZhouRewardPreview());
  }

  override async enter(page: number): Promise<void> {
    const { ModelMgr, Net } = DI;
    // A cross-server screen doesn't outlast a reconnection; the one for the own server stays open.
    this.listen(Net.eventProxy, 'reconnectOK', () => {
      if (ModelMgr.ModelArenaJiuZhou.isCrossServer) this.unload();
    });
    const stage = await ModelMgr.ModelArenaJiuZhou.CmdJiuZhouStageInfoReqMsg();
    if (!this.isValid) return;
    if (stage) this.choose(page);
    else this.unload();
  }

  private choose(page: number): void {
    pages.forEach((_, at) => {
      this.com.tm(`com_tab.com${at + 1}`).setSelectedPage('选中', at === page);
    });
    // A number outside the array marks no button and leaves the current tab in place.
    if (pages[page]) this.proxy.switchTab(pages[page]);
  }
}
