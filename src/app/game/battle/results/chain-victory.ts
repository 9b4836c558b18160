import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import type { BattleEnterParam } from '../battle-enter-param';
import { rewardOf, showRewards } from './battle-rewards';
import { ResultLayer } from './result-layer';

/** Victory screen that can start the next battle, by a button or automatically after a countdown. */
export abstract class ChainVictory<Proxy extends AnyProxy> extends ResultLayer<Proxy> {
  protected override readonly isWon = true;

  private isGoingOn = false;

  /** Function that unlocks automatic battles. */
  protected abstract readonly unlockButton: eCARD_FUNCTION_TYPE;

  /** Whether the next battle starts automatically. */
  protected abstract get isAuto(): boolean;

  protected abstract sendAutoMark(on: boolean): void;

  /** Starts the battle after this stage, if there is one. The screen closes afterwards. */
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
      this.unlockButton,
    );
    if (isOpen) this.sendAutoMark(checkBoxState);
    this.showWhatFollows();
  }

  /** Shows whether the countdown starts the next battle or closes the screen. */
  private showWhatFollows(): void {
    this.com.setSelectedPage('接着', this.autoBox.selected ? '下一关' : '返回');
  }

  protected override onTimeOver(): void {
    if (this.isAuto) void this.goOn();
    else if (!this.isGoingOn) this.unload();
  }

  /** Starts the next battle. Ignores further calls. */
  private async goOn(): Promise<void> {
    if (this.isGoingOn) return;
    this.isGoingOn = true;
    await this.fightNext(this.proxy.initParams.report.stageRefId);
    if (this.isEnter && this.proxy.isLoad) this.unload();
  }
}
