import { Log } from '#framework/log';
import { Timer } from '#framework/timer';

/** What of an action can still be going on: the blow, what comes before it, and what it brings about. */
type ActionPart = 'action' | 'relive' | 'helpShow' | 'wife' | 'sky';

/** Whatever an action shows is over by then, in milliseconds. */
const longestAction = 6000;

/** Knows what of an action is still to be seen. An action that hangs doesn't hold up the battle for ever. */
export class PendingParts {
  private readonly parts = new Set<ActionPart>();
  private readonly watchdog = Timer.getTimer(this.giveUp, this, longestAction);

  get isFinish(): boolean {
    return !this.parts.size;
  }

  begin(part: ActionPart): void {
    this.parts.add(part);
  }

  end(part: ActionPart): void {
    this.parts.delete(part);
  }

  /** Begins to count the time of an action. */
  watch(): void {
    this.watchdog.start();
  }

  private giveUp(): void {
    if (this.isFinish) return;
    Log.instance.error('播放战报 ->行动超时，自动执行下一回合，当前战报:', [...this.parts]);
    this.parts.clear();
  }

  destroy(): void {
    this.watchdog.destroy();
  }
}
