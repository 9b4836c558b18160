/*
 * Runs one model through two sessions. `exit` must detach what `enter` attached, while the model's
 * own fields keep their values from one session to the next.
 */
import { expect, it } from 'vitest';
import { EventProxy } from '#framework/event-proxy';
import { frames } from '#platform/time/time';
import { ModelBehavior } from './model-behavior';

const events = new EventProxy<{ sold: [count: number] }>();

class ModelStall extends ModelBehavior {
  sold = 0;
  seconds = 0;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(events, 'sold', count => {
      this.sold += count;
    });
    this.toolSet.addTimer(1000, () => this.seconds++, this);
  }
}

it('removes its listeners and timers at the end of a session, and works again in the next', async () => {
  const stall = new ModelStall();
  for (const play of [1, 2]) {
    await stall.enter();
    events.execute('sold', 5);
    frames.turn(1000);
    await stall.exit();
    events.execute('sold', 7);
    frames.turn(1000);
    // Totals are 5 and 1, then 10 and 2. A listener that outlived `exit` would make `sold` 12 in
    // the first round.
    expect(stall).toMatchObject({ sold: play * 5, seconds: play });
  }
  expect(events.size).toBe(0);
});
