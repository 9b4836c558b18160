import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import type { BattleEnterParam } from '../battle-enter-param';
import { rewardOf, showRewards } from './battle-rewards';
import { ResultLayer } from './result-layer';

/** What was won, and the way on to the next battle, by hand or by itself when the time is over. */
export abstract class ChainVictory<Proxy extends AnyProxy> extends ResultLayer<Proxy> {
  protected override readonly isWon = true;

  private isGoingOn = false;

  /** Where the campaign has to be for battles to follow by themselves: a key of that condition. */
  protected abstract readonly unlockKey: eCARD_FUNCTION_TYPE;

  /** Whether the next battle follows by itself. */
  protected abstract get isAuto(): boolean;

  protected abstract sendAutoMark(on: boolean): void;

  /** Begins the battle after that of a stage, if there is one. The screen closes after it. */
  protected abstract fightNext(stageRefId: number): void | Promise<void>;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { com } = this;
    com.tm('btn_next').setClick(this.goOn, this);
    com.tm('btnAuto').setClick(this.switchAuto, this);
    this.autoBox.touchable = false;
    this.autoBox.selected = this.isAuto;
    this.showWhatFollows();
    showRewards(com.tm('list_reward', List), rewardOf(battle.report), this.toolSet);
    this.startCountdown();
  }

  private get autoBox(): Toggle {
    return this.com.tm('autoBattle', Toggle);
  }

  private switchAuto(): void {
    const { isOpen, checkBoxState } = DI.ModelMgr.ModelStage.checkAutoBattleNext(
      this.autoBox,
      this.unlockKey,
    );
    if (isOpen) this.sendAutoMark(checkBoxState);
    this.showWhatFollows();
  }

  /** Says what happens by itself in a few seconds. */
  private showWhatFollows(): void {
    this.com.setSelectedPage('接着', this.autoBox.selected ? '下一关' : '返回');
  }

  protected override onTimeOver(): void {
    if (this.isAuto) void this.goOn();
    else if (!this.isGoingOn) this.unload();
  }

  /** However often it is asked for, only one battle begins. */
  private async goOn(): Promise<void> {
    if (this.isGoingOn) return;
    this.isGoingOn = true;
    await this.fightNext(this.proxy.initParams.report.stageRefId);
    if (this.isEnter && this.proxy.isLoad) this.unload();
  }
}
