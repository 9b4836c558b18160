/*
 * Runs the main screen of the contest and leads to its other screens. Home data takes one path:
 * `load` sends the request, the model stores the answer in `homeInfo` and dispatches
 * HOME_3V3_PAGE_INFO_UPDATE, and `show` redraws from the model. Events bound in `enter` call
 * `show` if a redraw is enough and `load` or `loadAll` if the server must be asked. Task progress
 * runs separately through `loadTasks` and `showTasks`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { ShopPage2 } from '#app/enum/shop';
import { TaskShowType, TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdThreeVThreeStage } from '#app/generated/enums';
import type { CmdThreeVThreeRankChangeBC } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { eAlliancePage } from './hall/alliance-hall';
import { showLeader, showOwnTeam } from './main-teams';

/** Main screen of the 3v3 contest: the best team, the player's team, and buttons to all other screens. */
export class Proxy3v3Main extends GameLayerProxy {
  override getUIClass = () => Layer3v3Main;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛';
}

const { REST, BATTLE, SETTLE } = CmdThreeVThreeStage;

class Layer3v3Main extends GameLayer<Proxy3v3Main> {
  override readonly tables = ['threeVThreeConfigRef', 'taskRef_38', 'ornamentRef'] as const;

  /**
   * Kept for the life of the layer and handed to `showLeader` on each redraw; `release` clears it.
   */
  private readonly figures = new Figures();

  override init(): void {
    const { com } = this;
    const { CtrlNormal } = DI.CtrlMgr;
    const threes = DI.CtrlMgr.Ctrl3v3!;
    com.tm('btn_hall').setClick(() => threes.Proxy3v3AllianceHall.load());
    com.tm('btn_sign').setClick(() => threes.Proxy3v3AllianceHall.load({ toPage: eAlliancePage.myTeam }));
    com.tm('btn_report').setClick(() => threes.Proxy3v3BattleRecord.load());
    com.tm('btn_reward').setClick(() => threes.Proxy3v3ChallengeReward.load());
    com.tm('btn_rank').setClick(() => threes.Proxy3v3RankMain.load());
    com.tm('btn_challenge').setClick(() => {
      // The team is looked up at the tap, since it can change while the screen is open. Without
      // one the tap does nothing.
      const { myTeam } = DI.ModelMgr.Model3v3;
      if (myTeam) threes.Proxy3v3SelectRival.load(myTeam.teamId);
    });
    com.tm('btn_auto_addTeam').setClick(this.joinAny, this);
    com.tm('btn_fomation').setClick(() => editTeam(FormationType.threeVthree));
    com
      .tm('btn_shop')
      .setClick(() => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(ShopPage2.Tab3v3)));
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.threeVThree));
    com.tm('btn_back').setClick(this.goBack, this);
  }

  override enter(): void {
    const { CtrlBattle } = DI.CtrlMgr;
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_UPDATE, this.show);
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_QUICK_TEAM, this.show);
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_OUT_TEAM, this.show);
    // Reload the page, since only its answer contains the team's attempts.
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_CREATE_TEAM, this.load);
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_SIGN, this.load);
    // The model dispatches this after a challenge, which can change the attempts as well as the
    // task progress.
    this.listen(DI.DIEvent, DIEventType.BATTLE_3V3_START, this.loadAll);
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_LIST, this.showTasks);
    this.listen(DI.DIEvent, DIEventType.OPEN_FIRST_LAYER, this.leave);
    // A new stage changes what the whole screen offers, so page and tasks are both requested.
    this.listen(DI.Net, 'CmdThreeVThreeStageChangeBC', this.loadAll);
    // The event can come without a message, and `updateRanks` would fail when taking it apart.
    this.listen(DI.Net, 'CmdThreeVThreeRankChangeBC', message => message && this.updateRanks(message));
    this.listen(DI.CtrlMgr.CtrlRedDot, RedDotType.RDThreeVThree, this.loadTasks);
    this.listen(DI.Net, 'reconnectOK', this.goBack);
    this.whenDayBegins(this.loadAll);
    // Resume a running battle first. Its end reloads the page.
    if (!CtrlBattle.battleMgr.checkIsCombatByType(enumBattleType.threevthree)) void this.begin();
    // Draws what the model already holds, as the answers to the requests come later.
    this.show();
    this.showTasks();
  }

  override release(): void {
    this.figures.clear();
  }

  /**
   * Loads the page first and then one of two lists, depending on whether the player has a team.
   */
  private async begin(): Promise<void> {
    const { Model3v3 } = DI.ModelMgr;
    // Not awaited, because the tasks don't depend on the page.
    this.loadTasks();
    // This must be finished before the next step, which reads `myTeam` to choose the request.
    await Model3v3.cmdThreeVThreeHomePageReqMsg();
    // Load the applications or invitations from the time when the player was offline.
    if (Model3v3.myTeam) await Model3v3.cmdThreeVThreeApplyInfoReqMsg();
    else await Model3v3.cmdThreeVThreeInviteInfoReqMsg();
  }

  private loadAll(): void {
    this.load();
    this.loadTasks();
  }

  private loadTasks(): void {
    void DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.ThreeVThree]);
  }

  private load(): void {
    void DI.ModelMgr.Model3v3.cmdThreeVThreeHomePageReqMsg();
  }

  /** Returns to the contest hub but keeps the connection to the server group. */
  private goBack(): void {
    void DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load());
    // After a reconnection the hall can still be open above.
    DI.CtrlMgr.Ctrl3v3!.closeScreens();
  }

  /**
   * Unlike `goBack`, this also calls `callClose` on the model, and it unloads just this layer.
   */
  private leave(): void {
    DI.ModelMgr.Model3v3.callClose();
    this.unload();
  }

  private async joinAny(): Promise<void> {
    // Stops if no team was joined, or if the screen was closed during the wait, so that the hall
    // doesn't open over another screen.
    if (!(await DI.ModelMgr.Model3v3.cmdThreeVThreeAutoJoinTeamReqMsg()) || !this.isValid) return;
    DI.CtrlMgr.Ctrl3v3!.Proxy3v3AllianceHall.load({ toPage: eAlliancePage.myTeam });
  }

  /** Updates ranks after battles of other teams. Fields that the message leaves out keep their value. */
  private updateRanks({ myRank, showTeam, serverName }: CmdThreeVThreeRankChangeBC): void {
    const { homeInfo } = DI.ModelMgr.Model3v3;
    // Before the first page has loaded there is nothing to update.
    if (!homeInfo) return;
    // A rank of 0 counts as left out too. The values are written into `homeInfo` itself, which
    // `show` then reads.
    if (myRank && homeInfo.myTeam) homeInfo.myTeam.rank = myRank;
    if (showTeam) homeInfo.showTeam = showTeam;
    if (serverName) homeInfo.serverName = serverName;
    // Shows the new ranks at once instead of waiting for the answer to `load`.
    this.show();
    // The team shares its attempts, so another member may have used one.
    this.load();
  }

  // ---- Display

  private show(): void {
    const { com } = this;
    const { homeInfo, myTeam, tlApplyPlayer, tlInviteTeam } = DI.ModelMgr.Model3v3;
    // Comes before the check for `homeInfo`, because applications and invitations are loaded by
    // requests of their own.
    com.tm('btn_hall').setSelectedPage('红点', tlApplyPlayer.length + tlInviteTeam.length > 0);
    if (!homeInfo) return;
    const { stage, stageEndTime } = homeInfo;
    // In the stages REST and SETTLE the player's team isn't shown, even if he has one. The
    // constant also tells the type checker that `myTeam` is set where `isPlaying` holds.
    const isPlaying = !!myTeam && stage !== REST && stage !== SETTLE;
    // A challenge needs a team that has signed up and the stage BATTLE.
    const canFight = isPlaying && stage === BATTLE && myTeam.signUp === 1;
    // Stages count from 1 and pages from 0, so stage 1 selects page 0.
    com.setSelectedIndex('state', stage - 1);
    com.setSelectedPage('addTeam', isPlaying);
    com.setSelectedPage('sign', isPlaying && !!myTeam.signUp);
    com.setSelectedPage('hasChallenge', canFight);
    showTimeLeft(this, com.tm('lb_time'), stageEndTime);
    if (isPlaying) showOwnTeam(com, myTeam);
    if (canFight) this.showAttempts();
    // `showLeader` isn't called during REST, so its area keeps its previous content.
    if (stage !== REST) showLeader(com, homeInfo, this.figures);
  }

  /**
   * Needs `homeInfo`, which `show` has checked before the call.
   */
  private showAttempts(): void {
    const { com } = this;
    const { challengeNum, challengeRecoverTime } = DI.ModelMgr.Model3v3.homeInfo!;
    // The upper limit is a setting, while the number left comes from the server. With 3 of 5
    // attempts the label ends in 3/5 and the countdown runs.
    const most = DI.Ref.setting('threeVThreeConfigRef', 'initChallengeNum');
    com.tm('lb_count').text = StringUtil.format(FW.G_W('挑战次数{0}/{1}'), challengeNum, most);
    com.setSelectedPage('isAllCount', challengeNum >= most);
    // When the countdown ends, `load` fetches the new number of attempts and the next recovery
    // time, and the redraw after it starts the next countdown.
    const label = com.tm('lb_recover_time');
    // No countdown with all attempts available.
    showTimeLeft(this, label, challengeNum < most ? challengeRecoverTime : 0, { onEnd: () => this.load() });
  }

  /** Shows the progress to the next reward for challenges. */
  private showTasks(): void {
    const { ModelTaskShow } = DI.ModelMgr;
    const tasks = ModelTaskShow.getTasksByType(TaskShowType.ThreeVThree) ?? [];
    // The extra 0 covers an empty list, for which `Math.max` would return -Infinity.
    const done = Math.max(...tasks.map(({ progress }) => Number(progress)), 0);
    // A task without a table row counts as 0, which the next line drops because `done` is at least
    // 0.
    const counts = tasks.map(({ taskRefId }) => ModelTaskShow.getTaskRef(taskRefId)?.count ?? 0);
    // The nearest goal still ahead. With goals 5, 10 and 20 and a progress of 7 it is 10, shown as
    // 7/10. At 20 no goal is left, `Math.min` returns Infinity, and the label shows 20/20.
    const next = Math.min(...counts.filter(count => count > done));
    this.com.tm('lb_reward_progress').text = `${done}/${Number.isFinite(next) ? next : done}`;
    // One achieved task is enough for the red dot.
    const isWaiting = tasks.some(({ status }) => status === TaskState.Achieved);
    this.com.setSelectedPage('hasRed', isWaiting);
  }
}
