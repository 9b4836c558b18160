import { frames } from '#platform/time/time';
import { Button } from '#platform/ui/button';
import type { UIEvent } from '#platform/ui/ui-event';

/** A place to tap that hears only one tap in a while, however fast a player taps. */
export class ViewBtnTime extends Button {
  static readonly urls = ['ui://公用0组件/公用_按钮_空_时间'];

  static readonly __cname = 'ViewBtnTime';

  /** Milliseconds until the next tap is heard. */
  interval = 500;

  private heardAt = Number.NEGATIVE_INFINITY;

  override receive(event: UIEvent): void {
    if (event.type === 'click') {
      if (frames.now - this.heardAt < this.interval) return;
      this.heardAt = frames.now;
    }
    super.receive(event);
  }
}
