/*
 * Shows two teams side by side and starts the battle between them. The proxy hands both teams to
 * the layer, which draws them and keeps them for later clicks. After a change of formation the
 * layer fetches both teams again and redraws itself. A challenge sends the rival's id to the
 * model, takes the resulting reports from there, and either plays them or goes straight to the
 * result. The layer closes after a battle or when the contest's stage changes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdThreeVThreePlayerInfo, CmdThreeVThreeTeamInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { bestPortrait } from '#app/widgets/heroes/best-portrait';
import { rankText } from '#app/widgets/players/show-rank';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { showHeads, showHeroes, write, writePower } from '../members';

interface ComparedTeams {
  selfTeam: CmdThreeVThreeTeamInfo;
  targetTeam: CmdThreeVThreeTeamInfo;
}

/** Compares the player's team with the one that he is about to challenge. */
export class Proxy3v3ChallengeCompared extends GameLayerProxy<ComparedTeams> {
  override getUIClass = () => Layer3v3ChallengeCompared;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_挑战对比';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Milliseconds between two challenges. */
const challengeCooldown = 3000;
/** Milliseconds before reloading, since the server needs time to save the order. */
const reloadDelay = 500;

class Layer3v3ChallengeCompared extends GameLayer<Proxy3v3ChallengeCompared> {
  override readonly tables = ['ornamentRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Replaced as a whole by every reload, so the click handlers read it when they run and don't
   * capture the teams given at opening.
   */
  private teams!: ComparedTeams;
  /**
   * Starts at 0, so the first challenge doesn't have to wait.
   */
  private lastChallenge = 0;

  override init(teams: ComparedTeams): void {
    const { com } = this;
    this.teams = teams;
    com.tm('btn_formation').setClick(() => DI.CtrlMgr.Ctrl3v3!.Proxy3v3BattleFormation.load());
    com.tm('btn_battle').setClick(() => this.askOnce(() => this.fight()));
    this.show();
  }

  override enter(): void {
    // The formation layer sends this event after a successful save and again when it closes, so
    // one visit there can cause two reloads.
    this.listen(DI.DIEvent, DIEventType.TEAMFORMATION_3V3_TEAM_SAVE, () =>
      this.toolSet.addDelay(reloadDelay, this.reload, this),
    );
    // Battles are over.
    this.listen(DI.Net, 'CmdThreeVThreeStageChangeBC', this.unload);
  }

  private show(): void {
    const { selfTeam, targetTeam } = this.teams;
    for (const [at, team] of [selfTeam, targetTeam].entries()) {
      // The children are numbered from 1: the player's team fills lst_team_player_1, the rival's
      // lst_team_player_2.
      showTeam(this.com.tm(`lst_team_player_${at + 1}`, Component), team);
      // The portrait must not reveal a member's hidden heroes.
      const shown = team.memberList.find(member => !member.hidden && member.monster.length);
      if (shown) this.com.tm(`img_hero_${at + 1}`).icon = bestPortrait(shown.monster);
    }
  }

  /**
   * Picks the teams out of the answer by id, so their order in it doesn't matter. If either is
   * missing, or the layer has closed meanwhile, the old teams stay.
   */
  private async reload(): Promise<void> {
    const { teamId } = this.teams.selfTeam;
    const targetId = this.teams.targetTeam.teamId;
    const teams = await DI.ModelMgr.Model3v3.cmdThreeVThreeChallengeInfoCSReqMsg(targetId);
    const selfTeam = teams.find(team => team.teamId === teamId);
    const targetTeam = teams.find(team => team.teamId === targetId);
    if (!selfTeam || !targetTeam || !this.isValid) return;
    this.teams = { selfTeam, targetTeam };
    this.show();
  }

  private async fight(): Promise<void> {
    const passed = TimeUtil.now() - this.lastChallenge;
    if (passed < challengeCooldown) {
      // Rounds the remaining time up to whole seconds. After 1200 ms the tip says 3 - 1 = 2, after
      // 2999 ms it says 3 - 2 = 1, so it doesn't say 0 while the button still refuses.
      const left = challengeCooldown / 1000 - Math.floor(passed / 1000);
      DI.showTip(write('您点击的太快，请{0}S后再试!', left));
      return;
    }
    // Read before the request, since the layer may be gone when the answer arrives.
    const isSkipping = this.com.tm('btn_select_skip_battle', Toggle).selected;
    const { Model3v3 } = DI.ModelMgr;
    const hasFought = await Model3v3.cmdThreeVThreeChallengeCSReqMsg(this.teams.targetTeam.teamId);
    if (!hasFought) return;
    // Only a successful challenge starts the cooldown; a refused one can be repeated at once.
    this.lastChallenge = TimeUtil.now();
    const extraReport = Model3v3.tlThreeVThreeReport;
    // Removes the first report from the list. The same array, now holding just the rest, goes
    // along as extraReport.
    const report = extraReport.shift();
    if (!report) return;
    const { CtrlBattle } = DI.CtrlMgr;
    const battle = { report, extraReport, fightType: enumBattleType.threevthree };
    // Playing the battle leaves the result for later. Skipping it asks the model who won and loads
    // the matching result layer directly.
    if (!isSkipping) CtrlBattle.enterBattle(battle);
    else if (Model3v3.isWin()) CtrlBattle.porxy3v3BattleWin.load(battle);
    else CtrlBattle.porxy3v3BattleFail.load(battle);
    // A stage change during the request may already have closed the layer.
    if (this.isValid) this.unload();
  }
}

function showTeam(half: Component, { teamName, rank, memberList }: CmdThreeVThreeTeamInfo): void {
  half.tm('lb_team_name').text = teamName;
  half.tm('lb_team_rank').text = write('排名:{0}', rankText(rank));
  showHeads(half, memberList);
  const list = half.tm('lst_team', List);
  list.init(undefined, (_index, row: Component, member: CmdThreeVThreePlayerInfo) => {
    row.tm('lb_name').text = member.nickname;
    row.tm('lb_power').text = writePower(member.power);
    row.setSelectedPage('hidden', !!member.hidden);
    showHeroes(row.tm('list', List), member, !!member.hidden);
  });
  list.update(memberList);
}
