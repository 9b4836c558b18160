import { frames } from '#platform/time/time';
import { Button } from '#platform/ui/button';
import type { UIEvent } from '#platform/ui/ui-event';

/** An invisible button that ignores further taps for a moment. */
export class ViewBtnTime extends Button {
  static readonly urls = ['ui://公用0组件/公用_按钮_空_时间'];

  static readonly __cname = 'ViewBtnTime';

  /** Milliseconds before the next tap counts. */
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
