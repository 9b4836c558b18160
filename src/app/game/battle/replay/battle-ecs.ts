import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { enumBattleType } from '#app/enum/battle-type';
import { PlayerActionType } from '#app/enum/fight';
import type {
  CmdBattleAction,
  CmdBattleReportVO,
  CmdMonsterBattleInfo,
  CmdMonsterInfo,
} from '#app/generated/messages';
import { ECSSystemStateEnum } from '#framework/ecs/ecs-system';
import { FW } from '#framework/fw';
import { Timer } from '#framework/timer';
import { type BeatListener, UpdateBeat } from '#framework/update-beat';
import type { Component } from '#platform/ui/component';
import type { BattleEnterParam } from '../battle-enter-param';
import { BattleUtil } from '../battle-util';
import { fightTypeOf } from '../fight-type';
import { BattleUISystem } from '../hud/battle-ui-system';
import { isHelpShow, type PlayedAction, queueActions } from './action-queue';
import { BattleActionSystem } from './battle-action-system';
import { BattleData } from './battle-data';
import { BattleECSBase } from './battle-ecs-base';
import { BattleHerosSystem } from './battle-heros-system';
import { BattleResData } from './battle-res-data';
import { BattlerPlayStep } from './battler-play-step';
import { BattleMapSystem } from './map/battle-map-system';

/** Milliseconds to wait for the screen to become visible. Then the battle continues anyway. */
const visibleTimeout = 1500;
/** Milliseconds between the last action and the result. */
const resultDelay = 500;

/**
 * Replays a battle, or a chain of battles: the armies march in, the actions of the report are played one after another,
 * and `PLAYER_END` is raised after the last one.
 *
 * ```ts
 * const battle = new BattleECS();
 * await battle.initWrap(com.tm('container'), { report });
 * …
 * battle.destroy();
 * ```
 */
export class BattleECS extends BattleECSBase<BattleEnterParam> {
  param!: BattleEnterParam;
  battleTargetType!: enumBattleType;
  battleData: BattleData | undefined;
  /** UI packages that this battle has loaded. */
  URLData: BattleResData | undefined;
  isShow = false;

  protected _allBattleActions: PlayedAction[] = [];
  /** Last states of fighters in the actions that were skipped because the player entered late, by fighter id. */
  private _oldBattleHeroInfos = new Map<number, CmdMonsterBattleInfo>();
  /** Reinforcements that arrived in the skipped actions. */
  private lateHeroes: CmdMonsterInfo[] = [];
  /** Milliseconds by which the replay is behind the times of the report, because the battle had to load first. */
  private _readyTime = 0;
  private _startTime: number | undefined;
  private endTimer: Timer | undefined;
  private beat: BeatListener | undefined;

  private readonly steps: {
    readonly [step in BattlerPlayStep]?: (this: BattleECS, elapsed: number) => void;
  } = {
    [BattlerPlayStep.playStartEff]: this.playStartEff,
    [BattlerPlayStep.waitStartEff]: this.waitStartEff,
    [BattlerPlayStep.toStart]: this.toStart,
    [BattlerPlayStep.checkOldAction]: this.checkOldAction,
    [BattlerPlayStep.playOldReport]: this.playOldReport,
    [BattlerPlayStep.playReport]: this.playReport,
    [BattlerPlayStep.checkActionFinish]: this.checkActionFinish,
    [BattlerPlayStep.initNextBattleData]: this.initNextBattleData,
    [BattlerPlayStep.hasBattleDataToShowResult]: this.waitForResult,
    [BattlerPlayStep.finish]: this.finish,
    [BattlerPlayStep.checkExit]: this.exit,
  };

  // ---- Loading

  protected override async initAsync(container: Component): Promise<void> {
    this.param = this.initParams!;
    this.battleTargetType = fightTypeOf(this.param);
    this.URLData ??= new BattleResData();
    this._readyTime = 0;
    this.battlerPlayStep = BattlerPlayStep.init;
    DI.DIEvent.addEvent(DIEventType.SERVER_CLOSE, this, this.destroy);
    this.initBattleDataByCmdBattleWrap();
    if (this.battleData) {
      this.createStageCom(container);
      this.createRootCom(BattleUtil.mapWidth, BattleUtil.mapHeight);
      this.createUICom();
      this.stageCom!.setOn('sizeChanged', this.fitDisplay, this);
      this.isShow = true;
      this.changeReportForHelp();
      this.initSystem();
      this.battlerPlayStep = BattlerPlayStep.playStartEff;
      DI.CtrlMgr.CtrlAudio.playBattleBgm();
    } else {
      // All battles of the chain are over.
      this.battlerPlayStep = BattlerPlayStep.hasBattleDataToShowResult;
    }
    this.start();
  }

  private fitDisplay(): void {
    this.ecs.systemMgr.get(BattleMapSystem)?.fitDisplay();
    this.heros?.fitDisplay();
  }

  protected initSystem(): void {
    this.ecs.systemMgr
      .add(new BattleMapSystem(this))
      .add(new BattleUISystem(this))
      .add(new BattleHerosSystem(this))
      .add(new BattleActionSystem(this));
  }

  /** Loads the report of the current battle. */
  initBattleDataByCmdBattleWrap(): void {
    const report = this.getCurReport();
    this.battleData?.destroy();
    this.battleData = report && new BattleData(report);
  }

  /**
   * Report of the battle that is running now. Drops the earlier ones of a chain. `undefined` if all are over.
   */
  getCurReport(): CmdBattleReportVO | undefined {
    const { report, extraReport = [], chain = [report, ...extraReport], justWatch } = this.param;
    if (chain.length === 1 || justWatch) return report;
    const now = serverTime();
    const current = chain.findIndex(({ battleEndTime }) => battleEndTime > now);
    const ahead = current < 0 ? [] : chain.slice(current + 1);
    extraReport.splice(0, extraReport.length, ...ahead);
    return chain[current];
  }

  changeReportForHelp(): void {
    this._allBattleActions = this.battleData ? queueActions(this.battleData.report) : [];
  }

  // ---- Running

  start(): void {
    this.ecsRunning = true;
    this.ecs.start();
    this.beat ??= UpdateBeat.addListener(this.update, this);
  }

  stop(): void {
    this.ecsRunning = false;
    this.stopUpdate();
    this.ecs.stop();
  }

  stopUpdate(): void {
    UpdateBeat.removeListener(this.beat);
    this.beat = undefined;
  }

  update(elapsed: number): void {
    if (this.battlerPlayStep >= BattlerPlayStep.exit) this.error('update error exit');
    this.steps[this.battlerPlayStep]?.call(this, elapsed);
    if (this.ecsRunning) this.ecs.update(elapsed);
    else if (this.battlerPlayStep === BattlerPlayStep.exit) this.stopUpdate();
  }

  /**
   * Skips the rest of the battle. When called after the end, raises `PLAYER_END` again, in case the server has refused
   * it.
   */
  tryEnd(): void {
    if (this.battlerPlayStep < BattlerPlayStep.finish) this.battlerPlayStep = BattlerPlayStep.finish;
    else if (this.battlerPlayStep === BattlerPlayStep.exit) this.notifyEnd();
  }

  resetUIClick(): void {
    this.hud?.resetClick();
  }

  /** Whether the battle is ready to be shown. */
  get canOpen(): boolean {
    if (!this.battleData) return true;
    return this.param.isMidEnter ? this.ecs.systemMgr.isLoadedAndRunningAll : !!this.hud?.canOpen;
  }

  /** Waits until the battle is visible. A screen that is opening is hidden first, and then transparent. */
  async hasAppeared(): Promise<void> {
    const isSeen = (): boolean =>
      !this.stageCom || [...this.stageCom.selfAndParents()].every(({ shown, alpha }) => shown && alpha > 0);
    await FW.Task.waitUntil(isSeen, undefined, 0, visibleTimeout);
  }

  get hud(): BattleUISystem | undefined {
    return this.ecs.systemMgr.get(BattleUISystem);
  }

  protected get heros(): BattleHerosSystem | undefined {
    return this.ecs.systemMgr.get(BattleHerosSystem);
  }

  // ---- Steps

  private playStartEff(): void {
    const { hud } = this;
    if (hud && hud.state < ECSSystemStateEnum.running) return;
    if (this.param.isMidEnter) hud?.hideEff();
    else void hud?.playFightEff();
    this.battlerPlayStep = BattlerPlayStep.waitStartEff;
  }

  private waitStartEff(): void {
    const { hud, param } = this;
    if (!param.isMidEnter && hud && !hud.isPlayFightEffComp) return;
    this.battlerPlayStep = BattlerPlayStep.toStart;
    // Called in the same frame: slow phones would show an empty field for some frames otherwise.
    this.toStart();
  }

  private toStart(): void {
    if (!this.ecs.systemMgr.isLoadedAndRunningAll) return;
    this._startTime = serverTime();
    this._readyTime += this._startTime - DI.CtrlMgr.CtrlBattle.enterBattleTime;
    this.battlerPlayStep = BattlerPlayStep.wait;
    const arrived = (): void => {
      if (this.battlerPlayStep === BattlerPlayStep.wait) {
        this.battlerPlayStep = BattlerPlayStep.checkOldAction;
      }
    };
    if (this.heros) this.heros.playArmyMoveToBasePosHasCompeteFunc(arrived, !this.param.isMidEnter);
    else arrived();
  }

  private checkOldAction(): void {
    this.getOldBattleAction();
    this.battlerPlayStep = BattlerPlayStep.playOldReport;
  }

  /** If the player enters late, removes all past actions and keeps only the states that they lead to. */
  private getOldBattleAction(): void {
    const actions = this._allBattleActions;
    if (!this.param.isMidEnter) return;
    const now = serverTime();
    const next = actions.findIndex(({ curTime }) => curTime + this._readyTime >= now);
    for (const action of actions.splice(0, next < 0 ? actions.length : next)) {
      if (isHelpShow(action)) {
        this.lateHeroes.push(...action.heros);
      } else {
        for (const { info } of BattleUtil.getHeroInfoLst(action, true)) {
          this._oldBattleHeroInfos.set(info.id, info);
        }
      }
    }
  }

  private playOldReport(): void {
    this.heros?.catchUp(this.lateHeroes, this._oldBattleHeroInfos);
    this.lateHeroes = [];
    this._oldBattleHeroInfos.clear();
    this.battlerPlayStep = BattlerPlayStep.playReport;
  }

  private playReport(): void {
    if (this._startTime !== undefined) {
      this._readyTime += serverTime() - this._startTime;
      this._startTime = undefined;
    }
    const action = this._allBattleActions.shift();
    if (action) this.present(action);
    else if (this.checkPlayerFinish()) this.battlerPlayStep = BattlerPlayStep.hasBattleDataToShowResult;
    else this.battlerPlayStep = BattlerPlayStep.initNextBattleData;
  }

  protected present(action: PlayedAction): void {
    if (isHelpShow(action)) {
      this.playingAction(action);
      return;
    }
    this.hud?.refreshRound(action.round);
    if (isCount(action)) this.hud?.refreshPetBar(action.magicCubePower);
    else this.playingAction(action);
  }

  /** Plays an action. The next one starts after its end. */
  protected playingAction(action: PlayedAction): void {
    const actions = this.ecs.systemMgr.get(BattleActionSystem);
    if (isHelpShow(action)) actions?.playActionHelpShow(action);
    else actions?.playAction(action);
    this.battlerPlayStep = BattlerPlayStep.checkActionFinish;
  }

  protected checkActionFinish(): void {
    const actions = this.ecs.systemMgr.get(BattleActionSystem);
    if (actions?.isFinish ?? true) this.battlerPlayStep = BattlerPlayStep.playReport;
    else if (this._allBattleActions.every(isCount)) this.heros?.celebrateOnceWon();
  }

  checkPlayerFinish(): boolean {
    return !this._allBattleActions.length && !this.param.extraReport?.length;
  }

  private initNextBattleData(): void {
    const report = this.param.extraReport!.shift()!;
    this.battleData?.destroy();
    this.battleData = new BattleData(report);
    this.changeReportForHelp();
    this.ecs.clear();
    this.initSystem();
    this.battlerPlayStep = BattlerPlayStep.toStart;
  }

  private waitForResult(): void {
    if (this.endTimer) return;
    this.heros?.celebrate();
    this.endTimer = Timer.getTimer(this.tryEnd, this, resultDelay);
    this.endTimer.start();
  }

  private finish(): void {
    this.battlerPlayStep = BattlerPlayStep.checkExit;
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_FINISH);
  }

  private exit(): void {
    this.ecsRunning = false;
    this.ecs.stop();
    this.battlerPlayStep = BattlerPlayStep.exit;
    this.notifyEnd();
  }

  private notifyEnd(): void {
    DI.DIEvent.dispatchEvent(DIEventType.PLAYER_END, this.battleTargetType);
  }

  // ---- End

  override destroy(): void {
    if (this.destroyed) return;
    DI.DIEvent.removeEvent(DIEventType.SERVER_CLOSE, this, this.destroy);
    this.endTimer?.destroy();
    this.stop();
    this.isShow = false;
    this._allBattleActions = [];
    this.battleData?.destroy();
    this.battleData = undefined;
    super.destroy();
    // Packages can be released only after all objects from them are destroyed.
    this.URLData?.destory();
    this.URLData = undefined;
  }
}

/** Whether an action only updates the power of divine beasts. One often follows the last attack. */
function isCount(action: PlayedAction): action is CmdBattleAction {
  return action.type === PlayerActionType.updateMagicCubePower;
}

function serverTime(): number {
  return DI.ModelMgr.ModelTime.millisecondServerTime;
}
