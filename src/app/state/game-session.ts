import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { showFailure } from '#framework/show-failure';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

export type Step = (session: GameSession) => unknown;

/**
 * A game session, from an account's entry until it leaves or loses its connection for good. Asynchronous code compares
 * `isOver` after each wait, so that it doesn't go on in the next session:
 *
 * ```ts
 * const session = GameSession.current;
 * const answer = await askServer();
 * if (session.isOver) return;
 * ```
 */
export class GameSession {
  static current = new GameSession();

  isOver = false;

  /** Progress of the loading screen, in percent. */
  private progress = 0;

  end(): void {
    this.isOver = true;
    GameSession.current = new GameSession();
  }

  /**
   * Runs steps one after another. Returns false if the session ended before the last one. An error in a step leads back
   * to the login, so that the player isn't stuck on the loading screen.
   *
   * @param end - progress of the loading screen after the last step, in percent
   */
  async runSteps(steps: readonly Step[], end = 100): Promise<boolean> {
    const begin = this.progress;
    for (const [index, step] of steps.entries()) {
      try {
        await step(this);
      } catch (error) {
        reportError(error);
        await this.giveUp('进入游戏失败，请稍后再试');
      }
      if (this.isOver) return false;
      // A step may have increased the progress itself.
      this.progress = Math.max(begin + ((end - begin) * (index + 1)) / steps.length, this.progress);
      DI.CtrlMgr.CtrlLoading.reachLoadingViewProgress(this.progress);
    }
    return true;
  }

  /** Resolves when the predicate is true or the session is over. */
  waitUntil(predicate: () => boolean): Promise<void> {
    return FW.Task.waitUntil(() => this.isOver || predicate());
  }

  /**
   * Waits until a screen has opened, or until `isReady` returns true. Returns to the login if the screen fails to open;
   * the screen then shows the error itself.
   *
   * @param screen - must be loading already
   */
  async waitForScreen(screen: AnyProxy, isReady = () => !!screen.ui?.isEnter): Promise<void> {
    await this.waitUntil(() => !screen.isLoad || isReady());
    if (!screen.isLoad) await this.giveUp();
  }

  /**
   * Shows the reason, if given, and returns to the login. The account stays logged in. Does nothing if the session is
   * over.
   */
  async giveUp(reason?: string): Promise<void> {
    if (this.isOver) return;
    if (reason) await showFailure(reason);
    DI.ModelMgr.ModelAccount.reconnect = true;
    await DI.GameStateMgr.switchToLogin();
  }
}
