import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { GameSession } from '#app/state/game-session';
import { enterCity } from './enter-city';

/** Told how a game ended: with the stage that was won, or with nothing. */
type FinishCallback = (stage: number | null, won: boolean) => void;

interface BattleWish {
  /** Covers the display until the game can be seen. */
  showLoadingView?: boolean;
  /** Whoever sends the player here may want him back. */
  onFinish?: FinishCallback;
}

/** The base of the controllers of the three small games, with which a new player may begin. */
export abstract class SmallGameController extends CtrlBehavior {
  /** The field, on which the game is played. */
  protected abstract readonly main: GameLayerProxy;

  /** What the player has done in the stage that ended last, in words. */
  tally = '';

  /** Whether the field could be opened. */
  hasField = false;

  private finishCallback: FinishCallback | undefined;

  enterBattle({ showLoadingView, onFinish }: BattleWish = {}): void {
    this.finishCallback = onFinish;
    if (showLoadingView) DI.CtrlMgr.CtrlLoading.showLoadingView();
    const play = GameSession.current;
    this.hasField = false;
    this.main.setCloseCallBack(() => {
      // What could not be downloaded bars nobody's way.
      if (!this.hasField && !play.isOver) this.leave(null, DI.ModelMgr.ModelLogin.isPassMiniGame);
    });
    this.main.load();
  }

  getFinishCallback(): FinishCallback | undefined {
    return this.finishCallback;
  }

  /** Ends the game, whatever goes on there. */
  closeBattle(): void {
    this.finishCallback = undefined;
    this.closeScreens();
  }

  /**
   * Leaves the game for where the player came from: whoever waits for him, or the city, which a new player has not
   * seen yet.
   *
   * @param stage - the one that was just won, or nothing
   * @param isPassMiniGame - whether he came from the city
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
