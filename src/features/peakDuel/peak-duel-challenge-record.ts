/*
 * Panel with two tabs of past duels in the race that it gets as its parameter. The tab index is
 * also the `type` of the request, 0 for the player's own duels and 1 for those of top players.
 * `load` fetches a tab on its first visit and keeps the answer in `records`, from which `show`
 * draws the current tab. Replaying a row fetches its report by battle id and opens the battle for
 * watching.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { CmdPeakDuelPlayer, CmdPeakDuelRecordInfo } from '#app/generated/messages';
import { RequestGetBattleReport } from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';
import { rankText } from '#app/widgets/players/show-rank';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showDuelistHead } from './duelist-head';
import { gradeOf } from './races';

/** Past duels in a race: the player's own, and those of top players. */
export class PeakDuelChallengeRecord extends GamePanelProxy<CmdPeakDuelRaceType> {
  override getUIClass = () => PanelPeakDuelChallengeRecord;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_挑战记录';
}

const tabs = ['按钮_我的记录', '按钮_大神风采'];

class PanelPeakDuelChallengeRecord extends GamePanel<PeakDuelChallengeRecord> {
  override readonly tables = ['peakDuelLevelRef'] as const;

  private tab = 0;
  /** Loaded records of each tab. */
  private readonly records: (readonly CmdPeakDuelRecordInfo[] | undefined)[] = [];

  override init(): void {
    // Must come before `load`, which already updates the list ahead of its request.
    this.com.tm('list', List).initVirtualList(this, this.showRecord);
    for (const [at, name] of tabs.entries()) this.com.tm2(name).setClick(() => this.turnTo(at));
    void this.load();
  }

  private turnTo(tab: number): void {
    if (tab === this.tab) return;
    this.tab = tab;
    void this.load();
  }

  private async load(): Promise<void> {
    // The player may change tabs while the request runs. The local keeps the answer with the tab
    // it was asked for, while `show` draws whichever tab is current.
    const { tab } = this;
    // Draws before asking, so a tab without records appears empty instead of keeping the rows of
    // the other one.
    this.show();
    // An empty list is truthy and counts as loaded. Only a tab whose request failed is asked for
    // again on the next visit.
    if (this.records[tab]) return;
    const { ModelPeakDuel } = DI.ModelMgr;
    const answer = await ModelPeakDuel.requestPeakDuelBattleRecord(this.proxy.initParams, tab);
    if (!answer || !this.isValid) return;
    this.records[tab] = answer.records;
    this.show();
  }

  private show(): void {
    const records = this.records[this.tab] ?? [];
    this.com.setSelectedIndex('类型', this.tab);
    this.com.setSelectedPage('记录', records.length > 0);
    this.com.tm('list', List).update(records);
  }

  private showRecord(_index: number, row: Component, record: CmdPeakDuelRecordInfo): void {
    const { left, right, winnerId, battleId, battleTime } = record;
    row.tm('文本_时间').text = TimeUtil.time2String2_(battleTime);
    row.tm('按钮_回放').setClick(() => this.replay(battleId));
    showSide(row.tm('item1', Component), left, winnerId);
    showSide(row.tm('item2', Component), right, winnerId);
  }

  private async replay(battleId: string): Promise<void> {
    const answer = await this.askOnce(() => DI.Net.send(new RequestGetBattleReport({ battleId })));
    // Without a report the panel stays open, so the player can pick another duel.
    if (!answer?.report) return;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, justWatch: true });
    this.unload();
  }
}

function showSide(
  side: Component,
  duelist: CmdPeakDuelPlayer,
  winnerId: CmdPeakDuelRecordInfo['winnerId'],
): void {
  const { basicInfo, rank, peakDuelLevel } = duelist;
  const { id, name = '', level = 0 } = basicInfo?.info ?? {};
  // A server that can't be found is shown with the word for "world".
  const server = DI.ModelMgr.ModelServer.getServerInfoById(basicInfo?.serverId)?.name ?? FW.G_W('世界');
  side.tm('文本_名称').text = `【${name}】`;
  side.tm('文本_排行').text = rankText(rank);
  side.tm('文本_服务器').text = `【${server}】`;
  side.tm('文本_等级').text = String(level);
  side.tm('icon_grade').icon = ResourceMgr.handlePath(gradeOf(peakDuelLevel)?.icon ?? '');
  // Each half compares its own id: with a `winnerId` of 7, the duellist with id 7 is shown as the
  // winner and the other as the loser.
  side.setSelectedPage('胜负', id === winnerId);
  showDuelistHead(side.tm('com_head'), duelist);
}
