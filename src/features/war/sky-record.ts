/*
 * Shows past ladder fights under two tabs, with a button on each row that opens the battle report.
 * The index of the chosen tab is the shared state: it marks the pressed tab, is sent with the
 * request, and decides whether an answer is still wanted. Choosing another tab stores the index,
 * redraws the tabs and loads again. Each row is then drawn from one fight, with its result worked
 * out by outcomeOf.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdLadderHistory, CmdServerPlayerInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Past battles of the player and of top players. */
export class SkyRecord extends GameLayerProxy {
  override getUIClass = () => PanelSkyRecord;
  override getUrl = () => 'ui://天梯排位/组件_天梯排位_挑战记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const titles = ['我的记录', '高手过招'];

class PanelSkyRecord extends GameLayer<SkyRecord> {
  override readonly closesForOthers = true;

  private chosen = 0;
  private kinds!: List;

  override init(): void {
    this.kinds = this.com.tm('listBar', List);
    this.kinds.init(this, this.showTab, this.openTab);
    this.com.tm('list', List).initVirtualList(this, this.showFight);
    this.kinds.update(titles);
    void this.load();
  }

  private showTab(index: number, tab: Component, title: string): void {
    tab.tm('title').text = FW.G_W(title);
    tab.setSelectedPage('button', index === this.chosen ? 'down' : 'up');
  }

  private openTab(index: number): void {
    if (index === this.chosen) return;
    // Must be set before the update below, because showTab compares each index with it to pick the
    // pressed look.
    this.chosen = index;
    this.kinds.update(titles);
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    void this.load();
  }

  private async load(): Promise<void> {
    // Remembers the tab the request was made for. If the player opens tab 1 while the answer for
    // tab 0 is pending, 0 no longer equals this.chosen and the late answer is dropped.
    const { chosen } = this;
    const fights = await DI.ModelMgr.ModelSky.cmdLadderHistoryListReqMsg(chosen);
    if (!fights || !this.isValid || chosen !== this.chosen) return;
    // An empty array passes the check above and selects the page for no fights. A missing answer
    // leaves the view as it was.
    this.com.setSelectedPage('有无', fights.length > 0);
    this.com.tm('list', List).update(fights);
  }

  private showFight(_index: number, row: Component, fight: CmdLadderHistory): void {
    const { left, right, battleTime, changePoint, battleId } = fight;
    // The position in the pair is also the suffix of the children's names: left fills lb_name0,
    // right fills lb_name1.
    for (const [at, fighter] of [left, right].entries()) showFighter(row, at, fighter);
    const [kind, result] = outcomeOf(fight);
    row.setSelectedIndex('类型', kind);
    row.setSelectedIndex('战果', result);
    // The page carries the sign, so the text below shows the absolute value. A change of -12
    // selects index 2 and writes "12", while 0 selects index 0 and writes a word instead.
    row.setSelectedIndex('积分', changePoint > 0 ? 1 : changePoint < 0 ? 2 : 0);
    row.tm('lb_change').text = changePoint ? String(Math.abs(changePoint)) : FW.G_W('不变');
    const time = Math.ceil(battleTime);
    row.tm('lb_date').text = `${TimeUtil.time2String5(time)} ${TimeUtil.timeStringHourMin(time)}`;
    row.tm('btn_see').setClick(() => {
      this.unload();
      void DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg2(battleId, left, right);
    });
  }
}

function showFighter(row: Component, at: number, fighter: CmdServerPlayerInfo | null): void {
  // A null fighter leaves the name empty and the avatar values undefined.
  const { name = '', avatarRefId, avatarFrameRefId, level } = fighter?.basicInfo ?? {};
  row.tm2(`lb_name${at}`).text = name;
  void row.tm2(`com_head${at}`, ViewNewPlayerHeadItem).updateHead2(avatarRefId, avatarFrameRefId, level);
}

/** Returns the indexes of the pages 类型, which depends on the player's side and result, and 战果 (0 is a victory). */
function outcomeOf({ left, right, winnerId }: CmdLadderHistory): [kind: number, result: number] {
  const own = DI.CacheMgr.getCmdPlayer()?.playerId;
  // When the player is on neither side, as can happen in fights of others, this is false and the
  // result is told from the left fighter's view.
  const isOnRight = right?.basicInfo?.id === own;
  const hasWon = winnerId === (isOnRight ? own : left?.basicInfo?.id);
  // On the left, a victory gives kind 0 and a defeat 1. On the right they give 2 and 3.
  return [(isOnRight ? 2 : 0) + (hasWon ? 0 : 1), hasWon ? 0 : 1];
}
