import { Log } from '#framework/log';
import { Timer } from '#framework/timer';

/** Parts of an action that can run at the same time. */
type ActionPart = 'action' | 'relive' | 'helpShow' | 'wife' | 'sky';

/** Milliseconds after which an action counts as finished. Longer than any animation. */
const actionTimeout = 6000;

/**
 * Tracks which parts of an action are still running. A timeout keeps a part that never ends from blocking the battle.
 */
export class PendingParts {
  private readonly parts = new Set<ActionPart>();
  private readonly watchdog = Timer.getTimer(this.onTimeout, this, actionTimeout);

  get isFinish(): boolean {
    return !this.parts.size;
  }

  begin(part: ActionPart): void {
    this.parts.add(part);
  }

  end(part: ActionPart): void {
    this.parts.delete(part);
  }

  /** Restarts the timeout. */
  watch(): void {
    this.watchdog.start();
  }

  private onTimeout(): void {
    if (this.isFinish) return;
    Log.instance.error('播放战报 ->行动超时，自动执行下一回合，当前战报:', [...this.parts]);
    this.parts.clear();
  }

  destroy(): void {
    this.watchdog.destroy();
  }
}
