import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { DIEventType } from '#app/controller/di-event-type';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { SmallGameController } from './small-game-controller';

interface ResultRules {
  /** Controller of the game. */
  game: () => SmallGameController;
  /** Names of the buttons that leave the game. */
  leave: readonly string[];
  /** Names of the buttons that continue the game. */
  goOn: readonly string[];
  /** Event that continues the game. */
  event:
    | DIEventType.zombieGameRetry
    | DIEventType.zombieGameNext
    | DIEventType.defendZombieRetry
    | DIEventType.defendZombieNext
    | DIEventType.gunMasterRetry
    | DIEventType.gunMasterNext;
}

/** Base class of the windows that show the result of a stage. After a defeat, `stage` is `null`. */
export abstract class ResultWindow<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  protected abstract readonly rules: ResultRules;
  /** The stage that was just won. */
  protected stage: number | null = null;
  /** Whether the player came from the city. New players haven't seen it yet. */
  protected readonly isPassMiniGame = DI.ModelMgr.ModelLogin.isPassMiniGame;

  override blackClose = false;

  override enter(): void {
    const { leave, goOn, game } = this.rules;
    this.com.setSelectedPage('退出按钮', this.isPassMiniGame);
    this.com.tm('文本_战绩').text = game().resultText;
    for (const name of leave) this.com.tm(name).setClick(this.leave, this);
    for (const name of goOn) this.com.tm(name).setClick(this.goOn, this);
    DI.CtrlMgr.CtrlAudio.pauseMusic();
    DI.CtrlMgr.CtrlAudio.playSound(this.stage === null ? 'sound_defeat' : 'sound_victory');
  }

  /** @param isLast - whether this was the last stage */
  protected showVictory(stage: number, isLast: boolean): void {
    this.stage = stage;
    this.com.setSelectedPage('通关', isLast);
  }

  override exit(): void {
    DI.CtrlMgr.CtrlAudio.resumeMusic();
  }

  private leave(): void {
    this.unload();
    this.rules.game().leave(this.stage, this.isPassMiniGame);
  }

  /** If a caller waits for the result, the game ends after one stage. */
  private goOn(): void {
    if (this.rules.game().getFinishCallback()) {
      this.leave();
      return;
    }
    this.unload();
    DI.DIEvent.dispatchEvent(this.rules.event);
  }
}
