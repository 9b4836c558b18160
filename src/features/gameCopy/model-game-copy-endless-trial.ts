import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO, CmdEndlessTrialInfoRspMsg } from '#app/generated/messages';
import {
  RequestEndlessTrialBuffList,
  RequestEndlessTrialGiveUp,
  RequestEndlessTrialInfo,
  RequestEndlessTrialSelectBuff,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { StageRow } from '#app/ref/rows/battle';
import { closeIfOpen } from '#app/utils/close-if-open';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Task } from '#framework/task';
import { pendingWaves } from './endless-trial/pending-waves';
import { TrialRewards } from './endless-trial/trial-rewards';
import { TrialSupport } from './endless-trial/trial-support';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has chosen a buff for the next waves. */
    [DIEventType.ENDLESS_BUFF]: [];
  }
}

/** Milliseconds until the report of the first wave has arrived. */
const firstWaveDelay = 100;
/** Milliseconds between two waves. */
const waveDelay = 500;

const buffTip = 'endlessTrial_buff';

/**
 * Runs the endless trial. The server fights the waves. This model shows their reports or runs them in the background,
 * and stops when the player has to choose a buff.
 */
export class ModelGameCopyEndlessTrial extends modelOf({ rewards: TrialRewards, support: TrialSupport }) {
  declare static readonly instance: ModelGameCopyEndlessTrial;

  readonly SceneType = enumBattleType.endlessTrail;
  /** Reports of the waves that aren't over for the player, in the order of the waves. */
  NowFightReports: readonly CmdBattleReportVO[] = [];
  NowFightStageIds: readonly number[] = [];
  /** Whether the trial waits for the player to choose a buff. */
  IS_BUFF_TIME = false;
  /** Id of the last chosen buff. */
  buffId: number | undefined;
  /** Whether the player watches the waves. */
  ishowBattle = true;
  /**
   * Whether the next wave starts by itself. Set when a buff is chosen, and reset when the player gives up or logs out.
   */
  fightNext = false;
  /** Runs after the next choice of a buff, instead of starting the next wave in the background. */
  chooseBuffCB: (() => unknown) | undefined;

  /** Rewards of past waves that haven't been shown yet. */
  #won: Goods[] = [];

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.DIEvent, DIEventType.REPORT_END_RETURN, this.onWaveEnd);
    this.listen(DI.DIEvent, DIEventType.ENDLESS_BUFF, this.onBuffChosen);
    this.listen(DI.DIEvent, DIEventType.OPEN_FIRST_LAYER, this.onPlayerLeft);
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.CacheMgr.added, 'CmdBattleReportVO', () => {
      const isFighting = !!DI.CtrlMgr.CtrlBattle.battleMgr.getCombatByType(this.SceneType);
      if (!isFighting) this.updateFightIdAndReport();
    });
    this.listen(DI.CacheMgr.removed, 'CmdBattleReportVO', this.updateFightIdAndReport);
    this.listen(DI.DIEvent, DIEventType.MAINUI_LEFT_TIP, this.mainUIbtnCb);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.fightNext = false;
    this.chooseBuffCB = undefined;
    this.#won = [];
  }

  /** Stages of all waves, in order. */
  get ref(): readonly StageRow[] {
    return this.getWaves();
  }

  // ---- The run

  /**
   * Loads the state of the trial.
   *
   * @param opensScreen - also opens the screen of the trial
   * @param opensBuffs - also opens the choice of a buff, if one is due
   */
  async cmdEndlessTrialInfoReqMsg(_flag = false, opensScreen = true, opensBuffs = false): Promise<void> {
    this.chooseBuffCB = undefined;
    const info = await DI.Net.send(new RequestEndlessTrialInfo());
    if (!info) return;
    this.setInfo(info);
    this.IS_BUFF_TIME = hasBuffToChoose(info);
    if (opensScreen) await this.openScreen();
    if (!this.IS_BUFF_TIME || !opensBuffs) return;
    this.chooseBuffCB = () => this.showFirstWave();
    await this.cmdEndlessTrialBuffListReqMsg();
  }

  private async openScreen(): Promise<void> {
    await DI.CtrlMgr.getCtrlGameCopy();
    await FW.Task.delayFrame(1);
    DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_TRIAL_INFO);
  }

  /** Opens the choice of a buff. */
  async cmdEndlessTrialBuffListReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestEndlessTrialBuffList());
    if (!answer) return;
    const { refId, stageRefId } = answer;
    if (!DI.Ref.getStageRefByRefId(stageRefId)) {
      this.error('无尽试炼异常..找不到配置..', stageRefId);
      return;
    }
    await DI.CtrlMgr.getCtrlGameCopy(copies =>
      copies.gameCopyEndlessTrialChooseBuff.load({ refId, stageRefId }),
    );
  }

  async cmdEndlessTrialSelectBuffReqMsg(refId: number): Promise<void> {
    const answer = await sendOnce(new RequestEndlessTrialSelectBuff({ refId }));
    if (!answer) return;
    this.buffId = answer.refId;
    this.IS_BUFF_TIME = false;
    DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_BUFF);
    this.closeBuffUi();
  }

  async cmdEndlessTrialGiveUpReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestEndlessTrialGiveUp());
    if (answer) this.fightNext = false;
  }

  closeBuffUi(): void {
    const copies = DI.CtrlMgr.CtrlGameCopy;
    if (copies) closeIfOpen(copies.gameCopyEndlessTrialChooseBuff);
  }

  /** Called when the buff notice on the home view appears or disappears. */
  mainUIbtnCb(key: string, isShown: boolean): void {
    if (key === buffTip && !isShown) this.closeBuffUi();
  }

  // ---- Its waves

  updateFightIdAndReport(): void {
    this.NowFightReports = pendingWaves(DI.CacheMgr.getTlCmdBattleReportVO());
    this.NowFightStageIds = this.NowFightReports.map(({ stageRefId }) => stageRefId);
  }

  /** Runs a wave in the background. */
  backgroundBattle(report: CmdBattleReportVO): void {
    DI.CtrlMgr.CtrlBattle.enterBattle({ report, autoHide: true });
  }

  /**
   * Starts a pending wave, or returns to it if it runs already. Returns whether there is one.
   *
   * @param isShown - opens the battle screen
   */
  gotoBattleLayer(stageRefId: number | undefined, isShown = false): boolean {
    const report = this.NowFightReports.find(wave => wave.stageRefId === stageRefId);
    if (!report) return false;
    const { CtrlBattle, CtrlGameCopy } = DI.CtrlMgr;
    const isRunning = CtrlBattle.battleMgr.checkIsCombat(stageRefId, isShown);
    if (!isShown) {
      if (!isRunning) this.backgroundBattle(report);
      return true;
    }
    if (!isRunning && !report.tlCmdBattleCombat.length) return false;
    if (!isRunning) CtrlBattle.enterBattle({ report });
    if (CtrlGameCopy) closeIfOpen(CtrlGameCopy.gameCopyEndlessTrial);
    return true;
  }

  /** Shows the first wave as soon as its report has arrived. Returns whether there is one. */
  async showFirstWave(): Promise<boolean> {
    await FW.Task.delay(firstWaveDelay);
    return this.gotoBattleLayer(this.NowFightStageIds[0], true);
  }

  private async onBuffChosen(): Promise<void> {
    this.fightNext = true;
    if (this.chooseBuffCB) {
      await this.chooseBuffCB();
    } else {
      await Task.whileHidden.delay(firstWaveDelay);
      const [next] = this.NowFightReports;
      if (next) this.backgroundBattle(next);
    }
    this.chooseBuffCB = undefined;
  }

  /** Called when the player opens another screen. Between two waves there is no battle screen that could notice it. */
  private onPlayerLeft(): void {
    const { CtrlBattle } = DI.CtrlMgr;
    const { opened } = CtrlBattle;
    this.ishowBattle = false;
    if (opened && CtrlBattle.battleMgr.getFightType(opened) === this.SceneType) CtrlBattle.closeBattle();
  }

  private async onWaveEnd({ stageRefId, isVictory }: { stageRefId: number; isVictory: boolean }) {
    const stage = DI.Ref.getStageRefByRefId(stageRefId);
    if (stage?.fightType !== this.SceneType) return;
    if (isVictory) this.#won.push(...(stage.reward ?? []));
    this.updateFightIdAndReport();
    if (!this.fightNext) {
      this.showWon();
      return;
    }
    const [next] = this.NowFightReports;
    await Task.whileHidden.delay(waveDelay);
    if (!this.fightNext) return;
    if (next && this.ishowBattle) this.gotoBattleLayer(next.stageRefId, true);
    else if (next) this.backgroundBattle(next);
    await this.cmdEndlessTrialInfoReqMsg(false, false, this.ishowBattle);
    if (!next && !this.getInfo()?.curBattleStageRefId) await this.onTrialEnd();
  }

  /** Called after a defeat. If the player was watching, the screen of the trial opens again. */
  private async onTrialEnd(): Promise<void> {
    const { todayPassCount = 0 } = this.getInfo() ?? {};
    DI.showTip(StringUtil.format(FW.G_W('神将试炼结束，今日已通关{0}波'), todayPassCount));
    if (this.ishowBattle) await this.openScreen();
    this.showWon();
  }

  /** Shows the rewards of all waves together. The player owns them already. */
  private showWon(): void {
    DI.CtrlMgr.CtrlTip.showRewardGet(this.#won);
    this.#won = [];
  }
}

function hasBuffToChoose({ curBuff, curBattleStageRefId }: CmdEndlessTrialInfoRspMsg): boolean {
  return !curBuff && !!curBattleStageRefId;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopyEndlessTrial: ModelGameCopyEndlessTrial;
  }
}
