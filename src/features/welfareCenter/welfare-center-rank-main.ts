/*
 * Shows the ranking and its rewards as two pages of one screen. `init` registers both and opens
 * the ranking; a click on either button then leads through `choose`, which switches the page and
 * marks its tab.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { WelfareCenterRank } from './welfare-center-rank';
import { WelfareCenterRankPreview } from './welfare-center-rank-preview';

/** Ranking for the current tasks, with its rewards. */
export class WelfareCenterRankMain extends GameLayerProxy {
  override getUIClass = () => LayerWelfareCenterRankMain;
  override getUrl = () => 'ui://福利中心/豪礼活动_排行_排行榜主界面';
}

/** Pages by the names of their tabs. */
const tabs = { 排行榜: WelfareCenterRank, 排行奖励: WelfareCenterRankPreview };

class LayerWelfareCenterRankMain extends GameLayer<WelfareCenterRankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    for (const tab of Object.values(tabs)) this.proxy.addTab(tab);
    this.com.tm('btn_rank').setClick(() => this.onClickTab('排行榜'));
    this.com.tm('btn_rank_reward').setClick(() => this.onClickTab('排行奖励'));
    // Calls `choose` directly, so that opening the screen plays no click sound.
    this.choose('排行榜');
  }

  private onClickTab(name: keyof typeof tabs): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.choose(name);
  }

  private choose(name: keyof typeof tabs): void {
    this.proxy.switchTab(tabs[name]);
    // The keys of `tabs` are also page names in the layout, so a key can't be renamed here alone.
    this.com.tm('com_tab').setSelectedPage('类别', name);
  }
}
