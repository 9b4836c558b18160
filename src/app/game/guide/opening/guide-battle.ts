/*
 * Runs the opening battle as a script of generator steps: the armies charge, dialogs alternate
 * with rounds of the replay, and a second report brings a new left army. The script and the replay
 * take turns through `isWaiting`: the script starts a round and goes on when the replay pauses
 * again. Watching to the end and skipping both lead to `makeRole`, which lets the player register
 * and then enters the game.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { BattleLR } from '#app/game/battle/replay/battle-heros-system';
import type { LoginResult } from '#app/game/login/model-login';
import { SendInfoType } from '#app/game/sdk/sdk-interface';
import type { CmdPlayerRegRspMsg } from '#app/generated/messages';
import { GameSession } from '#app/state/game-session';
import { Coroutine, type Steps } from '#framework/coroutine';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { UIMgr } from '#framework/ui/ui-mgr';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { GuideBattleECS } from './guide-battle-ecs';

interface GuideBattleParams {
  /** Test mode: no role is created. */
  isTest?: boolean;
}

/** Screen of the opening battle, after which the player creates a role. */
export class GuideBattle extends GameLayerProxy<GuideBattleParams | undefined> {
  override getUIClass = () => SceneGuideBattle;
  override getUrl = () => 'ui://战斗/组件_战斗播放器';
  override getSortOrder = () => LayerOrder.Combat;
}

const tables = [
  'skillEffectRef',
  'skillBuffRef',
  'attributeRef',
  'ornamentRef',
  'guideStartTalkRef',
] as const;

/** Milliseconds for an army to march in or out. */
const marchTime = 900;
/** Milliseconds to wait for the battle to load before the screen opens anyway. */
const loadTimeout = 5000;

class SceneGuideBattle extends GameLayer<GuideBattle> {
  override openEffectName = 'none';
  override readonly tables = tables;

  private readonly battle = new GuideBattleECS();
  private script: Coroutine | undefined;
  /** Skip button. `undefined` after the battle. */
  private skipButton: Component | undefined;
  /**
   * Kept in a field because `enterGame` reads the player from it after the registration screen has
   * closed. Stays `undefined` in test mode.
   */
  private registResult: LoginResult<CmdPlayerRegRspMsg> | undefined;

  override async preloadRefs(): Promise<void> {
    await Promise.all([
      super.preloadRefs(),
      DI.Ref.initAsync(),
      ...['战斗', '新手引导'].map(name => FW.UIPackageMgr.loadByPkgNameAsync(name)),
    ]);
  }

  /** Waits for the armies, so that the screen doesn't open on an empty field. */
  override async initAsync(params: GuideBattleParams | undefined): Promise<void> {
    await super.initAsync(params);
    // The screen may have been closed during the `await`. Then no replay is started.
    if (!this.isValid) return;
    const { battle } = this;
    // Registered before the replay loads, so that closing the screen during `initWrap` destroys it
    // too.
    this.onClose(() => battle.destroy());
    const { tmBattleReport, tlBattleReportId } = DI.ModelMgr.ModelGuide;
    // Only the first report is loaded here; `run_cor` fetches the second. The `!` relies on
    // `SceneGuideStart`, which loads this screen only when the reports are ready.
    const [report] = tlBattleReportId.map(id => tmBattleReport.get(id)!);
    await battle.initWrap(this.com.tm('container', Component), { report });
    await FW.Task.waitUntil(() => !this.isValid || battle.isWaiting, undefined, 0, loadTimeout);
  }

  override init(): void {
    this.skipButton = FW.UIPackageMgr.createCom('ui://新手引导/组件_新手引导_跳过');
    // Added to the guide's layer, so that it stays above dialogs.
    this.skipButton?.toFullCenterParent(DI.guideRoot ?? this.com);
    this.skipButton?.tm('按钮_跳过').setClick(this.skip, this);
  }

  override enter(): void {
    // Paired with `BATTLE_OUT` in `exit`. Between the two, a forced `GuideOverlay` hides its own
    // skip button.
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_IN);
    // The update callback reads the field anew in each frame, so it also drives the script that
    // `skip` puts in its place.
    this.script = Coroutine.getOrCreate(this.run_cor()).start();
    // An update of the view itself would stop while another screen covers it.
    this.toolSet.addUpdateFrame(() => this.script?.update(), this);
  }

  /** Skips the battle and lets the player create a role. */
  private skip(): void {
    this.script?.recover();
    // The old script can no longer react to a dialog it has opened, so the dialog is closed here,
    // before `makeRole` shows its own.
    DI.CtrlMgr.CtrlGuide.closePanelDialog();
    this.script = Coroutine.getOrCreate(this.makeRole()).start();
  }

  // ---- Course of events

  private *run_cor(): Steps {
    const { battle } = this;
    const heroes = () => battle.getBattleHerosSystem();
    // `initAsync` may have given up after `loadTimeout` with the armies still loading, so this
    // waits again, now without a limit.
    yield () => battle.isWaiting;
    heroes()?.charge();
    yield* this.pause(marchTime);
    yield* this.talk(2);
    yield* this.playRound();
    yield* this.pause(500);

    const [, second] = DI.ModelMgr.ModelGuide.tlBattleReportId;
    // Not awaited, since a generator can't. The call leaves the waiting state at once, so the next
    // condition can't pass on the pause of the previous round.
    void battle.switchToNextBattleData(DI.ModelMgr.ModelGuide.tmBattleReport.get(second)!);
    yield () => battle.isWaiting;
    heroes()?.playArmyMoveToBasePosWithOption(BattleLR.left);
    yield* this.pause(marchTime);
    yield* this.talk(3);
    yield* this.playRound();
    yield* this.talk(4);
    heroes()?.playArmyMoveToBasePosWithOption(BattleLR.right, false);
    yield* this.pause(marchTime);
    yield* this.talk(5);
    yield* this.makeRole();
  }

  private *makeRole(): Steps {
    // Comes first, so that a tap on the button can't start this sequence a second time.
    this.removeSkipButton();
    const isTest = this.proxy.initParams?.isTest;
    if (!isTest) {
      const { regist } = DI.CtrlMgr.CtrlLogin;
      // The default layer would lie below the battle.
      regist.loadAndSetLayer(LayerOrder.Guide, {
        fCallback: ({ registResult }) => {
          this.registResult = registResult;
        },
      });
      void GameSession.current.waitForScreen(regist);
      // The talk and the entry into the game need a finished registration, so nothing goes on
      // until its screen has gone.
      yield* this.untilClosed('Regist');
    }
    yield* this.talk(6);
    if (isTest) this.unload();
    else void this.enterGame();
  }

  private removeSkipButton(): void {
    // Clearing the field makes a second call harmless: `release` calls this again after
    // `makeRole`.
    if (this.skipButton) FW.UIPackageMgr.deleteObject(this.skipButton);
    this.skipButton = undefined;
  }

  private *playRound(): Steps {
    // Ends the pause immediately, so the condition below waits for the next one. With actions of
    // rounds 1, 1 and 2, the replay pauses before the third.
    this.battle.playNextRound();
    yield () => this.battle.isWaiting;
  }

  /** @param refId - id of `guideStartTalkRef` */
  private *talk(refId: number): Steps {
    // Uses just the first command of the row's script. Without a row or a command, the talk is
    // left out and the script goes on.
    const talk = DI.Ref.RefMgrguideStartTalkRef.getRef('id', refId)?.script[0];
    if (!talk) return;
    DI.CtrlMgr.CtrlGuide.showPanelDialog(talk.params);
    yield* this.untilClosed('GuideDialog');
  }

  private *untilClosed(className: string): Steps {
    const find = () => UIMgr.instance.getProxyByName(className);
    // Waits for the screen to appear before waiting for it to vanish. The second condition alone
    // would already hold while the screen is still to be opened.
    yield () => find()?.ui?.isEnter;
    yield () => !find();
  }

  private *pause(time: number): Steps {
    // Measured from the moment the step begins: a pause of 900 that starts at 10000 ends in the
    // first frame at or after 10900.
    const end = frames.now + time;
    yield () => frames.now >= end;
  }

  // ---- Entering the game

  private async enterGame(): Promise<void> {
    // If the entry fails, neither the player's data nor `load_finish` is reported.
    if (!(await DI.GameStateMgr.entenGame())) return;
    console.log('角色登入成功');
    const player = this.registResult?.rsp?.player;
    if (player) DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.EnterServer, player);
    DI.submitCollect('load_finish');
  }

  override exit(): void {
    this.script?.recover();
    const { CtrlAudio } = DI.CtrlMgr;
    CtrlAudio.stopAllEffect();
    CtrlAudio.playMainWorldBgm();
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_OUT);
  }

  override release(): void {
    // The button may sit in the guide's layer instead of this screen, so it has to be deleted
    // separately.
    this.removeSkipButton();
  }
}
