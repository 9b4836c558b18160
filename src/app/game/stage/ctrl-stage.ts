import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { closeIfOpen } from '#app/utils/close-if-open';
import { uncoverHome } from '#app/utils/opened-screens';
import { StageIncome, type StageIncomeParams } from './income/stage-income';
import { StageQuickFight } from './income/stage-quick-fight';
import { Stage } from './march/stage';
import { StageBottom } from './stage-bottom';
import { StageChapter } from './stage-chapter';
import { StageOnlineReward } from './stage-online-reward';
import { StageTopRight } from './stage-top-right';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Switches the home view to the marching team. */
    [DIEventType.GOTO_AUTOBATTLE]: [];
    /** The campaign's screens were closed: stop the animations of the march. */
    [DIEventType.CHANGE_OUT_AUTOMAP]: [];
  }
}

/** Controller of the campaign's screens. */
export class CtrlStage extends CtrlBehavior {
  declare static readonly instance: CtrlStage;

  // ---- Bars above the marching team
  private readonly _stage = this.createUI(Stage);
  private readonly _stageTopRight = this.createUI(StageTopRight);
  private readonly _stageBottom = this.createUI(StageBottom);
  private readonly bars = [this._stage, this._stageTopRight, this._stageBottom];

  // ---- Screens that they open
  private readonly _stageChapter = this.createUI(StageChapter);
  private readonly _stageQuickFight = this.createUI(StageQuickFight);
  private readonly _stageOnlineReward = this.createUI(StageOnlineReward);

  get stage(): Stage {
    return this._stage;
  }

  /** Shows the campaign's bars. Those that are open already are moved to the front. */
  loadStageUI(): void {
    for (const bar of this.bars) bar.load();
  }

  /** Opens those bars that failed to load. */
  loadMissingBars(): void {
    for (const bar of this.bars) if (!bar.isLoad) bar.load();
  }

  unloadStageUI(): void {
    for (const screen of [
      this._stage,
      this._stageTopRight,
      this._stageBottom,
      this._stageQuickFight,
      this._stageMeeting,
      this._stageOnlineReward,
    ]) {
      closeIfOpen(screen);
    }
    DI.DIEvent.dispatchEvent(DIEventType.CHANGE_OUT_AUTOMAP);
  }

  /** Switches to the marching team and shows its idle income. */
  loadRewardPreview(): void {
    uncoverHome();
    DI.DIEvent.dispatchEvent(DIEventType.GOTO_AUTOBATTLE);
    void this._stageBottom.onclickIncomePreview();
  }

  showChapter(): void {
    this._stageChapter.load();
  }

  /** Opens the quick fights after requesting how many are left. Returns whether that succeeded. */
  async showStageQuickFight(): Promise<boolean> {
    const answer = await DI.ModelMgr.ModelStage.requestCmdMainInfo();
    if (answer) this._stageQuickFight.load();
    return !!answer;
  }

  /** Opens the voyages after requesting them. Returns whether that succeeded. */
  async showStageMeeting(): Promise<boolean> {
    const { ModelStage, ModelTask } = DI.ModelMgr;
    if (!ModelTask.checkOpen(eCARD_FUNCTION_TYPE.XUNBAORENWU)) return false;
    const answer = await ModelStage.requestCmdVoyageInfo();
    if (answer) this._stageMeeting.load();
    return !!answer;
  }

  showStageOnlineReward(): void {
    this._stageOnlineReward.load();
  }

  /** Shows the idle income that the player has just collected. */
  showStageIncome(income: StageIncomeParams): void {
    this._stage.addPanel(StageIncome, income);
  }

  showMJ(): void {
    this._stageMJ.load();
  }

  unloadMJ(): void {
    closeIfOpen(this._stageMJ);
  }

  showMJReward(): void {
    this._stageMJReward.load();
  }

  openPassWord(): void {
    this._superPw.load();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlStage: CtrlStage;
  }
}
