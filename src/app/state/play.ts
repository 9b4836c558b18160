import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { showFailure } from '#framework/show-failure';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

export type Step = (play: Play) => unknown;

/**
 * One play, from an account's entry until it leaves or its connection is lost for good. What was begun in it does not go
 * on in the next:
 *
 * ```ts
 * const play = Play.current;
 * const answer = await askServer();
 * if (play.isOver) return;
 * ```
 */
export class Play {
  static current = new Play();

  isOver = false;

  /** How far the player is on his way into the city, in percent. */
  private progress = 0;

  end(): void {
    this.isOver = true;
    Play.current = new Play();
  }

  /**
   * Takes the steps, each when the one before has ended. Gives false when play ended before the last. A step that throws
   * leads back to the login: nobody looks at a loading page for ever.
   *
   * @param end - how much of the way into the city they are the last part of, in percent
   */
  async take(steps: readonly Step[], end = 100): Promise<boolean> {
    const begin = this.progress;
    for (const [index, step] of steps.entries()) {
      try {
        await step(this);
      } catch (error) {
        reportError(error);
        await this.giveUp('进入游戏失败，请稍后再试');
      }
      if (this.isOver) return false;
      // A step may have gone further itself.
      this.progress = Math.max(begin + ((end - begin) * (index + 1)) / steps.length, this.progress);
      DI.CtrlMgr.CtrlLoading.reachLoadingViewProgress(this.progress);
    }
    return true;
  }

  /** Waits until the predicate holds, but no longer than play goes on. */
  waitUntil(predicate: () => boolean): Promise<void> {
    return FW.Task.waitUntil(() => this.isOver || predicate());
  }

  /**
   * Waits until a screen has opened without which the player can't go on, or until something else lets him. Leads back to
   * the login if the screen fails to open, of which it tells the player itself.
   *
   * @param screen - has been told to load
   */
  async waitForScreen(screen: AnyProxy, isReady = () => !!screen.ui?.isEnter): Promise<void> {
    await this.waitUntil(() => !screen.isLoad || isReady());
    if (!screen.isLoad) await this.giveUp();
  }

  /**
   * Leads back to the login and says why, unless the player knows. The account stays logged in. A player who has left by
   * himself hears nothing.
   */
  async giveUp(reason?: string): Promise<void> {
    if (this.isOver) return;
    if (reason) await showFailure(reason);
    DI.ModelMgr.ModelAccount.reconnect = true;
    await DI.GameStateMgr.switchToLogin();
  }
}
