import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { GameSession } from '#app/state/game-session';
import { enterCity } from './enter-city';

/** Called when a game has ended. `stage` is the stage that was won, or `null`. */
type FinishCallback = (stage: number | null, won: boolean) => void;

interface BattleOptions {
  /** Covers the display until the game is visible. */
  showLoadingView?: boolean;
  /** Called with the result. The game then ends after one stage. */
  onFinish?: FinishCallback;
}

/** Base class of the controllers of the three mini-games that new players may play first. */
export abstract class SmallGameController extends CtrlBehavior {
  /** Screen with the game's field. */
  protected abstract readonly main: GameLayerProxy;

  /** Text on the player's result in the last stage. */
  resultText = '';

  /** Whether the screen with the field could be opened. */
  hasField = false;

  private finishCallback: FinishCallback | undefined;

  enterBattle({ showLoadingView, onFinish }: BattleOptions = {}): void {
    this.finishCallback = onFinish;
    if (showLoadingView) DI.CtrlMgr.CtrlLoading.showLoadingView();
    const play = GameSession.current;
    this.hasField = false;
    this.main.setCloseCallBack(() => {
      // If the game fails to load, continue to the city.
      if (!this.hasField && !play.isOver) this.leave(null, DI.ModelMgr.ModelLogin.isPassMiniGame);
    });
    this.main.load();
  }

  getFinishCallback(): FinishCallback | undefined {
    return this.finishCallback;
  }

  /** Closes all screens of the game. */
  closeBattle(): void {
    this.finishCallback = undefined;
    this.closeScreens();
  }

  /**
   * Leaves the game: calls `onFinish` or, for new players, opens the city.
   *
   * @param stage - the stage that was just won, or `null`
   * @param isPassMiniGame - whether the player came from the city
   */
  leave(stage: number | null, isPassMiniGame: boolean): void {
    const won = stage !== null;
    const finish = this.finishCallback;
    finish?.(stage, won);
    this.closeBattle();
    if (finish || isPassMiniGame) return;
    if (won) DI.CtrlMgr.CtrlMainCity.setPassFirstMiniFlag2();
    void enterCity();
  }
}
