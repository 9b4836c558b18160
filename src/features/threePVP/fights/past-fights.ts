/*
 * Lists past battles with both teams' power, score and rank, and replays one on request. The layer
 * loads the records once when it opens, sorts them and hands them to the list, which draws each
 * row through showRecord. Each half of a row goes through the same helper, which writes every
 * figure as an old value with its change. Replaying fetches the reports by record id and passes
 * them to the battle controller.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdThreeVThreeRecordInfo, CmdThreeVThreeReportDetail } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { type Amount, BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showHeads } from '../members';

/** The team's past battles, newest first. */
export class Proxy3v3BattleRecord extends GameLayerProxy {
  override getUIClass = () => Layer3v3BattleRecord;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_战斗记录';
  /** Stays below player profiles and battles. */
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class Layer3v3BattleRecord extends GameLayer<Proxy3v3BattleRecord> {
  override readonly tables = ['ornamentRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRecord);
    void this.load();
  }

  private async load(): Promise<void> {
    const records = await DI.ModelMgr.Model3v3.cmdThreeVThreeRecordInfoCSReqMsg();
    if (!records || !this.isValid) return;
    // Set for an empty answer too, so the page without records can appear.
    this.com.setSelectedPage('hasRecord', records.length > 0);
    // Sorts into a new array and leaves the answer's own order alone.
    this.com.tm('list', List).update(records.toSorted((one, other) => other.time - one.time));
  }

  private showRecord(_index: number, row: Component, record: CmdThreeVThreeRecordInfo): void {
    const { detail, win, time, recordId } = record;
    showTeam(row.tm('com_team_left', Component), detail[0], 0);
    showTeam(row.tm('com_team_right', Component), detail[1], 1);
    row.setSelectedIndex('isWin', win);
    // The record's time is in seconds, the formatter takes milliseconds.
    row.tm('lb_time').text = TimeUtil.time2String2_(time * 1000);
    row.tm('btn_replay').setClick(() => replay(recordId));
  }
}

function showTeam(panel: Component, team: CmdThreeVThreeReportDetail | undefined, side: number): void {
  // A record may lack a team, in which case its half is hidden. Visibility is set both ways, so a
  // row drawn again for another record gets its half back.
  panel.visible = !!team;
  if (!team) return;
  panel.setSelectedIndex('left', side);
  panel.setSelectedIndex('isWin', team.win);
  // Both labels get the name, so it is there whichever side the panel shows.
  for (const name of ['lb_name_left', 'lb_name_right']) panel.tm(name).text = team.teamName;
  showHeads(panel, team.playerInfo);
  // Power has no old and new value. Passing the total twice gives a change of 0.
  showChange(panel.tm('com_desc_power', Component), '战力', team.totalPower, team.totalPower);
  showChange(panel.tm('com_desc_score', Component), '积分', team.oldScore, team.newScore);
  const rank = panel.tm('com_desc_rank', Component);
  // A climb from rank 12 to 9 gives a change of -3, which alone would select the page for a loss.
  showChange(rank, '排行', team.oldRank, team.newRank);
  // Hide the arrow, since a rise means a smaller number.
  rank.setSelectedIndex('isUp', 1);
  // A negative old rank means that the team was unranked. This must follow showChange, which has
  // just written the number into the same label.
  if (team.oldRank < 0) rank.tm('lb_score').text = FW.G_W('未上榜');
}

function showChange(line: Component, title: string, before: Amount, after: Amount): void {
  const change = Number(after) - Number(before);
  line.tm('lb_title').text = FW.G_W(title);
  line.tm('lb_score').text = BigNum.shortNumNew(before);
  line.tm('lb_get_score').text = BigNum.shortNumNew(Math.abs(change));
  // Maps a loss to page 0, no change to 1 and a gain to 2. A score going from 1200 to 1185 shows
  // 1200 and 15 with page 0, since the sign is left to the page.
  line.setSelectedIndex('isUp', 1 + Math.sign(change));
}

async function replay(recordId: number): Promise<void> {
  // The first report starts the battle and the others follow as extraReport. An empty answer
  // starts nothing.
  const [report, ...extraReport] = await DI.ModelMgr.Model3v3.playerBattleReplay(recordId);
  if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, extraReport, justWatch: true });
}
