/*
 * Frames the pages of the arena with a list of tabs and buttons to related screens. `init`
 * registers the pages with the proxy, `enter` opens the one given as parameter, and a press on a
 * tab runs `openTab`. Both go through `choose`, which records the page in `chosen` and switches
 * the content. The tabs are drawn from `chosen` and the red dot state, so the list has to be
 * refreshed after either changes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge, watchBadges } from '#app/game/red-dot/show-badge';
import { goodsTables } from '#app/ref/goods-ranges';
import { closeIfOpen } from '#app/utils/close-if-open';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ArenaChallenge } from './arena-challenge';
import { ArenaRank } from './arena-rank';
import { ArenaDailyReward, ArenaRankReward } from './arena-rewards';

/** Pages of the arena. */
export enum arenaType {
  /**
   * The values are indexes into `pages` and `titles`, so the three must keep one order:
   * `DailyReward` is 2 and opens `pages[2]`, which is `ArenaDailyReward`.
   */
  Challenge,
  Rank,
  DailyReward,
  RankReward,
}

/** The arena, in which players fight for the ranks of a season. */
export class ArenaMain extends GameLayerProxy<arenaType> {
  override getUIClass = () => LayerArenaMain;
  override getUrl = () => 'ui://擂台/组件_擂台主界面';
}

const pages = [ArenaChallenge, ArenaRank, ArenaDailyReward, ArenaRankReward];
const titles = ['挑战', '排行榜', '日常奖励', '排行奖励'];

class LayerArenaMain extends GameLayer<ArenaMain> {
  override readonly tables = [
    'pLBoxRewardRef',
    'pLConfigRef',
    'pLRankRewardRef',
    'ornamentRef',
    ...goodsTables(),
  ] as const;
  override readonly closesForOthers = true;

  private chosen = arenaType.Challenge;
  private pageList!: List;

  override init(): void {
    const { com } = this;
    for (const page of pages) this.proxy.addTab(page);
    this.pageList = com.tm('list', List);
    this.pageList.initVirtualList(this, this.showTab, this.openTab);
    com.tm('btn_battle').setClick(() => DI.CtrlMgr.CtrlArena!.openGoodPlayer());
    com.tm('btn_world').setClick(() => DI.CtrlMgr.CtrlArena!.openGoodPlayer(1));
    com.tm('btn_god').setClick(openGodWar);
    com
      .tm('btn_shop')
      .setClick(() => DI.CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyExpeditionShop.load('platform')));
  }

  override enter(page: arenaType): void {
    // Comes before the update of the list, because `showTab` compares its index with `chosen`.
    this.choose(page);
    this.pageList.update(titles);
    showBadge(this, this.com, RedDotType.RDArena2);
    watchBadges(this, [RedDotType.RDArena], () => this.pageList.refreshVirtualList());
  }

  private showTab(index: number, tab: Component, title: string): void {
    tab.tm('title').text = FW.G_W(title);
    tab.setSelectedPage('button', index === this.chosen ? 'down' : 'up');
    const isWaiting = DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDArena]);
    // `RDArena` marks the challenge tab alone; the other tabs are set to no dot explicitly.
    tab.setSelectedPage('红点', index === arenaType.Challenge && isWaiting);
  }

  private openTab(index: number): void {
    // Pressing the open tab makes no sound and does not switch again.
    if (index === this.chosen) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.choose(index);
    this.pageList.refreshVirtualList();
  }

  private choose(page: arenaType): void {
    this.chosen = page;
    // A number without a page leaves the content as it is.
    if (pages[page]) this.proxy.switchTab(pages[page]);
  }
}

function openGodWar(): void {
  if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN)) return;
  void DI.CtrlMgr.getCtrlGameCopy(({ gameCopyGodWar }) => {
    // If the layer is open, it is closed before the info is requested.
    closeIfOpen(gameCopyGodWar);
    void DI.ModelMgr.ModelGameCopyGodWar.cmdGodwarInfoReqMsg(true);
  });
}
