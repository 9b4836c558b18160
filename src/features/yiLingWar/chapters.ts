/*
 * Lists the unlocked chapters and the next locked one, with stars, chests and the attempts left.
 * The shared state is ModelYiLingWar.allChapterInfo: chapterCallInfo requests it, updateView turns
 * it into rows, and the other methods look chapters up in it. init draws what the model already
 * holds, then enter asks for fresh data. A row's index is also the index in allChapterInfo.chapter
 * and the chapter number minus one, so table and server data must keep the same order.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { showAttempts } from '#app/game/three-war/show-attempts';
import { CmdRankType } from '#app/generated/enums';
import type { CmdChapterInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { attemptsLeft, starsInChapter } from './stars-and-attempts';

/** List of the chapters: unlocked ones and the next. */
export class YiLingWarChapter extends GameLayerProxy {
  override getUIClass = () => LayerYiLingWarChapter;
  override getUrl = () => 'ui://夷陵之战/夷陵之战_章节';
  override getSortOrder = () => LayerOrder.ThreeLevel;
  override GetIsGameLayer = () => true;
  override getHasBackground = () => true;
}

type ChapterRow = RefRow<'yiLingChapterRef'>;

class LayerYiLingWarChapter extends GameLayer<YiLingWarChapter> {
  override readonly closesForOthers = true;

  private list!: List;

  override init(): void {
    const { com } = this;
    this.list = com.tm('list', List);
    this.list.initVirtualList(this, this.showChapter);
    this.list.update([]);
    const { CtrlMgr, ModelMgr } = DI;
    com.tm('btn_add').setClick(() => ModelMgr.ModelYiLingWar.addBattleBuyCount());
    com.tm('btnAccessories').setClick(() => CtrlMgr.CtrlHero.openHeroDecorationShow());
    com.tm('btnDragon').setClick(() => this.openAltar());
    com
      .tm('btnRank')
      .setClick(() => CtrlMgr.getCtrlRank(ranks => ranks.showLayerRank(CmdRankType.YiLing, true)));
    com.tm('btnShop').setClick(() => CtrlMgr.CtrlHero.HeroDecorationShop.load());
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.yilingzhizhan));
    this.updateView();
  }

  override enter(): void {
    const { DIEvent } = DI;
    // A finished battle and a new day request the data again; a purchase and an opened chest only
    // redraw what the model holds.
    this.listen(DIEvent, DIEventType.YILING_BATTLE_FINISH, this.chapterCallInfo);
    this.listen(DIEvent, DIEventType.YILING_BUY_BATTLE, this.updateView);
    this.listen(DIEvent, DIEventType.YILING_CHAPTERREWARD, this.updateView);
    this.whenDayBegins(this.chapterCallInfo);
    void this.chapterCallInfo();
  }

  private async chapterCallInfo(): Promise<void> {
    await DI.ModelMgr.ModelYiLingWar.sendYiLingHomePageReqMsg();
    if (!this.isValid) return;
    this.updateView();
    // Goes to the newest chapter. This is done only after a request, so that buying attempts or
    // opening a chest does not move the list.
    this.list.scrollToView(this.list.numItems - 1);
  }

  private updateView(): void {
    const { allChapterInfo } = DI.ModelMgr.ModelYiLingWar;
    // Stands before the check below, so attemptsLeft must also accept missing data.
    showAttempts(this.com, attemptsLeft(allChapterInfo), { buyable: 'lb_subcount', key: 'btn_add' });
    if (!allChapterInfo) return;
    const reached = allChapterInfo.chapter.length;
    // With 3 unlocked chapters, rows 0 to 3 are shown and row 3 is the locked one. When all are
    // unlocked, slice simply ends with the table.
    this.list.update(DI.Ref.RefMgryiLingChapterRef.getRefAll().slice(0, reached + 1));
  }

  private showChapter(index: number, cell: Component, row: ChapterRow): void {
    const known = infoOf(index);
    // A locked chapter has no info and is drawn with 0 stars and no opened chests.
    const { star = 0, reward = [] } = known ?? {};
    // 2 is locked, 0 has all stars, 1 is unlocked with stars still to win.
    cell.setSelectedIndex('状态', !known ? 2 : star >= starsInChapter ? 0 : 1);
    cell.setSelectedPage('领取', chestsOf(row, star, reward));
    cell.tm('lb_chapter').text = FW.G_W(row.desc);
    cell.tm('bg.lb_star').text = `${star}/${starsInChapter}`;
    cell.tm('bg.bg').icon = ResourceMgr.handlePath(row.bg);
    // Can be set on a locked row too, because goToBattleStage returns when the chapter is unknown.
    cell.tm('bg').setClick(() => this.goToBattleStage(index));
    // Works for a locked chapter as well, so its chests can be looked at beforehand.
    cell.tm('btn_reward').setClick(() => {
      DI.CtrlMgr.CtrlYiLingWar!.yiLingWarTargetReward.load({
        chapter: index + 1,
        totalStart: star,
        tlBoxReward: reward,
      });
    });
  }

  /** Opens an unlocked chapter, or its running battle. */
  goToBattleStage(index: number): void {
    const { allChapterInfo } = DI.ModelMgr.ModelYiLingWar;
    const known = infoOf(index);
    if (!allChapterInfo || !known) return;
    // A battle that is still running takes precedence, and the chapter's screen is not loaded.
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatByType(enumBattleType.yilingzhizhan)) return;
    const { battleNumber, battleNumberMax, buyNumber } = allChapterInfo;
    DI.CtrlMgr.CtrlYiLingWar!.yiLingWarMain.load({
      chapter: index + 1,
      battleNumber,
      battleNumberMax,
      buyNumber,
      tlChapterReward: known.reward,
    });
  }

  private openAltar(): void {
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.longhun, true)) return;
    DI.CtrlMgr.CtrltreasurePavilion.openDL();
    this.unload();
  }
}

/**
 * Undefined for a locked chapter, and for every chapter until the data has arrived.
 */
const infoOf = (index: number): CmdChapterInfo | undefined =>
  DI.ModelMgr.ModelYiLingWar.allChapterInfo?.chapter[index];

/** Page that shows whether one of the chapter's chests can be opened. */
function chestsOf({ refId }: ChapterRow, stars: number, opened: CmdChapterInfo['reward']): string {
  // A chest is identified by the stars it needs. For chests at 10, 20 and 30 with the first one
  // opened, 20 and 30 remain: 20 stars make one of them ready, 15 stars none.
  const closed = DI.Ref.RefMgryiLingRewardRef.getTlRef('chapter', refId).filter(
    ({ star }) => !opened.some(chest => chest.star === star),
  );
  // Also the result for a chapter without chests in the table.
  if (!closed.length) return '已领取';
  return closed.some(({ star }) => star <= stars) ? '可领取' : '未领取';
}
