import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { DIEventType } from '#app/controller/di-event-type';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { SmallGameController } from './small-game-controller';

interface ResultRules {
  /** The game that the window belongs to. */
  game: () => SmallGameController;
  /** The keys that lead out of the game. */
  leave: readonly string[];
  /** The keys after which the game goes on. */
  goOn: readonly string[];
  /** Tells the game's field that it goes on. */
  event:
    | DIEventType.zombieGameRetry
    | DIEventType.zombieGameNext
    | DIEventType.defendZombieRetry
    | DIEventType.defendZombieNext
    | DIEventType.gunMasterRetry
    | DIEventType.gunMasterNext;
}

/** The view of a window that tells how a stage has ended, and leads on. One that was lost has no stage. */
export abstract class ResultWindow<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  protected abstract readonly rules: ResultRules;
  /** The stage that was just won. */
  protected stage: number | null = null;
  /** Whether the player came from the city; otherwise he is on his way there. */
  protected readonly isPassMiniGame = DI.ModelMgr.ModelLogin.isPassMiniGame;

  override blackClose = false;

  override enter(): void {
    const { leave, goOn, game } = this.rules;
    this.com.setSelectedPage('退出按钮', this.isPassMiniGame);
    this.com.tm('文本_战绩').text = game().tally;
    for (const name of leave) this.com.tm(name).setClick(this.leave, this);
    for (const name of goOn) this.com.tm(name).setClick(this.goOn, this);
    DI.CtrlMgr.CtrlAudio.pauseMusic();
    DI.CtrlMgr.CtrlAudio.playSound(this.stage === null ? 'sound_defeat' : 'sound_victory');
  }

  /** @param isLast - whether no other stage comes after it */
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

  /** Whoever waits for the player gets him back after one stage. */
  private goOn(): void {
    if (this.rules.game().getFinishCallback()) {
      this.leave();
      return;
    }
    this.unload();
    DI.DIEvent.dispatchEvent(this.rules.event);
  }
}
