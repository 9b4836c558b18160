/*
 * Offers rivals to challenge and leads on to the comparison of both teams. The list is loaded on
 * opening and again with the refresh button, which is limited by the contest's stage and a
 * cooldown. Choosing a rival fetches the details of both teams, opens the comparison layer with
 * them and closes this one. The id given at opening tells which of the two teams is the player's.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdThreeVThreeStage } from '#app/generated/enums';
import type { CmdThreeVThreeTeamInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { rankText } from '#app/widgets/players/show-rank';
import type { Int64 } from '#framework/proto/int64';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showHeads, write } from '../members';

/** Rivals of similar strength. Opened with the id of the player's team. */
export class Proxy3v3SelectRival extends GameLayerProxy<Int64> {
  override getUIClass = () => Panel3v3SelectRival;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_选择对手';
}

/** Milliseconds between two refreshes. */
const intervalCD = 3000;

class Panel3v3SelectRival extends GameLayer<Proxy3v3SelectRival> {
  override readonly tables = ['ornamentRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Time of the last refresh by button, 0 before the first. The load on opening doesn't count, so
   * the first click goes through at once.
   */
  private lastRefresh = 0;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRow);
    this.com.tm('btn_refresh').setClick(this.refresh, this);
    void this.load();
  }

  override enter(): void {
    // Battles are over.
    this.listen(DI.Net, 'CmdThreeVThreeStageChangeBC', this.unload);
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.Model3v3.cmdThreeVThreeRefreshEnemyCSReqMsg();
    // Without an answer, the old rivals stay on screen.
    if (!answer || !this.isValid) return;
    const { myRank, myScore, enemies } = answer;
    this.com.tm('lb_rank').text = write('我的排名:{0}', rankText(myRank));
    this.com.tm('lb_score').text = write('我的积分:{0}', myScore);
    this.com.tm('list', List).update(enemies);
  }

  private refresh(): void {
    const now = TimeUtil.now();
    // Checked before the cooldown, so a click in the REST stage neither sends a request nor starts
    // the waiting time.
    if (DI.ModelMgr.Model3v3.threeVthreeStatus === CmdThreeVThreeStage.REST) {
      DI.showTipFW('当前阶段不可操作');
    } else if (this.lastRefresh && now - this.lastRefresh < intervalCD) {
      // A refused click doesn't prolong the wait: after a refresh at 10000, a click at 12500 is
      // refused, but one at 13000 works.
      DI.showTipFW('您的刷新太快,请稍后再试!');
    } else {
      // Set before the answer arrives, so a slow or failed request counts as well.
      this.lastRefresh = now;
      void this.load();
    }
  }

  private showRow(_index: number, row: Component, team: CmdThreeVThreeTeamInfo): void {
    row.tm('lb_player_name').text = team.teamName;
    row.tm('lb_score').text = write('积分:{0}', team.score);
    row.tm('lb_power').text = write('战:{0}', BigNum.shortNumNew(team.totalPower));
    showHeads(row, team.memberList);
    row.tm('btn_challenge').setClick(() => this.compare(team));
  }

  private async compare({ teamId }: CmdThreeVThreeTeamInfo): Promise<void> {
    const teams = await DI.ModelMgr.Model3v3.cmdThreeVThreeChallengeInfoCSReqMsg(teamId);
    const selfTeam = teams.find(team => team.teamId === this.proxy.initParams);
    // The rival is whichever team isn't the player's. If the player's own team isn't found, the
    // check below stops before this result is used.
    const targetTeam = teams.find(team => team !== selfTeam);
    if (!selfTeam || !targetTeam || !this.isValid) return;
    DI.CtrlMgr.Ctrl3v3!.Proxy3v3ChallengeCompared.load({ selfTeam, targetTeam });
    // Closes only after the comparison has been asked to load; if a team is missing, this list
    // stays open for another choice.
    this.unload();
  }
}
