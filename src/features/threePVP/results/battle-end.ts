/*
 * Shows the result of a team battle in one layout for victory and defeat. The two exported proxies
 * differ in the layer they open, and the two layers differ in `isWon`. The shared init reads the
 * teams' reports from Model3v3, but takes the rewards from the battle that it is given.
 */
import { DI } from '#app/controller/di';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { rewardOf, showRewards } from '#app/game/battle/results/battle-rewards';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import type { CmdThreeVThreeReportDetail } from '#app/generated/messages';
import { rankText } from '#app/widgets/players/show-rank';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showHeads, write } from '../members';

/** Result of a battle between two teams: victories of each, and their new scores. */
abstract class TeamBattleEnd extends ResultProxy {
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_战斗结算';
}

export class Porxy3v3BattleWin extends TeamBattleEnd {
  override getUIClass = () => Layer3v3BattleWin;
}

export class Porxy3v3BattleFail extends TeamBattleEnd {
  override getUIClass = () => Layer3v3BattleFail;
}

abstract class LayerTeamBattleEnd<Proxy extends TeamBattleEnd> extends ResultLayer<Proxy> {
  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { com } = this;
    const { myTeam, tlThreeVThreeReportDetail: teams } = DI.ModelMgr.Model3v3;
    com.setSelectedIndex('结果', this.isWon ? 0 : 1);
    // If no report has the id of the player's team, the first report counts as his own.
    const own = teams.find(({ teamId }) => teamId === myTeam?.teamId) ?? teams[0];
    // Compares objects, not ids, so the rival is a different report even after the fallback above.
    const rival = teams.find(team => team !== own);
    // With fewer than two reports the score and both panels are left out, but rewards and
    // countdown still follow.
    if (own && rival) {
      com.tm('lb_result').text = `${own.bigScore}:${rival.bigScore}`;
      showTeam(com.tm('com_team0', Component), own);
      showTeam(com.tm('com_team1', Component), rival);
    }
    showRewards(com.tm('list_reward', List), rewardOf(battle.report), this.toolSet);
    this.startCountdown();
  }
}

class Layer3v3BattleWin extends LayerTeamBattleEnd<Porxy3v3BattleWin> {
  protected override readonly isWon = true;
}

class Layer3v3BattleFail extends LayerTeamBattleEnd<Porxy3v3BattleFail> {
  protected override readonly isWon = false;
}

function showTeam(panel: Component, team: CmdThreeVThreeReportDetail): void {
  const { teamName, newRank, newScore, oldScore, playerInfo } = team;
  const change = newScore - oldScore;
  panel.tm('lb_name').text = teamName;
  panel.tm('lb_rank').text = rankText(newRank, '第{0}名');
  panel.tm('lb_score').text = write('积分：{0}', newScore);
  // The text has no sign; the controller below shows the direction. From 1000 to 1030 points, it
  // reads 30 with index 1; from 1030 to 1000, 30 with index 2.
  panel.tm('lb_change').text = String(Math.abs(change));
  panel.setSelectedIndex('积分', change > 0 ? 1 : change < 0 ? 2 : 0);
  showHeads(panel, playerInfo);
}
