/*
 * Shows four tabs: the rankings of players and of guilds, each with a page for its rewards. The
 * table of tabs drives everything: init registers a page for each entry, and a tap stores the
 * chosen entry, redraws the keys and switches to its page.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdRankType } from '#app/generated/enums';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type MineRanking, mineRank, mineRankReward } from './rank-tabs';

/** Rankings of the mine, and their rewards. */
export class MineRankMain extends GameLayerProxy {
  override getUIClass = () => LayerMineRankMain;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场排位主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

interface Tab extends MineRanking {
  title: string;
  /**
   * Two classes serve the four pages. rankType, and ref on the reward pages, tell them what to
   * show.
   */
  cls: typeof mineRank | typeof mineRankReward;
  tabName: string;
}

const { MinePlayer, MineGuild } = CmdRankType;

/**
 * The order here is the order of the keys, and the first entry is open at the start.
 */
const tabs: readonly Tab[] = [
  { title: '排行榜', rankType: MinePlayer, cls: mineRank, tabName: 'mineRankPerson' },
  {
    title: '排行奖励',
    rankType: MinePlayer,
    ref: 'minePlayerRankRef',
    cls: mineRankReward,
    tabName: 'mineRankRewardPerson',
  },
  { title: '联盟排行榜', rankType: MineGuild, cls: mineRank, tabName: 'mineRankAlliance' },
  {
    title: '联盟排行奖励',
    rankType: MineGuild,
    ref: 'mineGuildRankRef',
    cls: mineRankReward,
    tabName: 'mineRankrewardAlliance',
  },
];

class LayerMineRankMain extends GameLayer<MineRankMain> {
  override readonly tables = ['minePlayerRankRef', 'mineGuildRankRef'] as const;
  override readonly closesForOthers = true;

  private chosen = tabs[0];

  override init(): void {
    const { com } = this;
    // Entries share their page class in pairs, so each needs its own tabName for switchTab to find
    // the right page.
    for (const { cls, tabName, rankType, ref } of tabs) this.proxy.addTab(cls, { rankType, ref }, tabName);
    com.tm('btn_help').setClick(() => {
      DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.baoshikuangchangpaiming);
    });
    com.tm('list', List).init(this, this.showTab, this.choose);
    this.show();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.MINE_CLOSE_AUTO, this.unload);
  }

  private show(): void {
    // Redraws all the keys, because the one chosen before must be released as well.
    this.com.tm('list', List).update(tabs);
    this.proxy.switchTab(this.chosen.cls, this.chosen.tabName);
  }

  private showTab(_index: number, key: Component, tab: Tab): void {
    key.tm('title').text = FW.G_W(tab.title);
    // Compares objects, which works because chosen and the list's data both come from the tabs
    // array.
    key.setSelectedPage('button', tab === this.chosen ? 'down' : 'up');
  }

  private choose(_index: number, _key: Component, tab: Tab): void {
    // A tap on the open tab neither rebuilds the page nor plays the sound.
    if (tab === this.chosen) return;
    this.chosen = tab;
    this.show();
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
  }
}
