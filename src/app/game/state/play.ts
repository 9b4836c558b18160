import { FW } from '#framework/fw';
import { DI } from '../../controller/di';

export type Step = () => unknown;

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

  end(): void {
    this.isOver = true;
    Play.current = new Play();
  }

  /**
   * Takes the steps, each when the one before has ended. Gives false when play ended before the last. A step that throws
   * leads back to the login: nobody looks at a loading page for ever.
   */
  async take(steps: readonly Step[]): Promise<boolean> {
    for (const step of steps) {
      try {
        await step();
      } catch (error) {
        reportError(error);
        if (!this.isOver) await this.giveUp();
      }
      if (this.isOver) return false;
    }
    return true;
  }

  /** Waits until the predicate holds, but no longer than play goes on. */
  waitUntil(predicate: () => boolean): Promise<void> {
    return FW.Task.waitUntil(() => this.isOver || predicate());
  }

  private async giveUp(): Promise<void> {
    FW.showTip(FW.G_W('进入游戏失败，请稍后再试'));
    await DI.GameStateMgr.switchToLogin();
  }
}
