/*
 * Rewards players by mail for goals reached during a test event. After each request, it compares
 * the progress since the start of the run with each goal, and remembers per player which ones have
 * been thanked for.
 */
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import type { Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';
import { offerTimeOf } from '#sandbox/events/runs';
import { sendMail } from '#sandbox/mail/mails';
import { progressOf } from '#sandbox/task/tasks';

/** Returns the time of the test event, or `undefined` while it isn't running. */
const testNow = (world: World) => offerTimeOf(world, 'JINGYINGCESHI');

const tests = playerState('eliteTest', () => ({ start: 0, thankedFor: [] as string[] }));

export const displays: Displays = {
  JINGYINGCESHI: ({ world }) => (testNow(world) ? {} : undefined),
};

/** Mails each reward as soon as it is earned. */
export function afterRequest(player: Player): void {
  // Comes before the early return, so that the display is also updated when the event is over.
  updateDisplay(player, 'JINGYINGCESHI');
  const time = testNow(player.world);
  if (!time) return;
  const test = tests(player);
  // A different start means a new run, in which every reward can be earned again.
  if (test.start !== time.start) Object.assign(test, { start: time.start, thankedFor: [] });
  for (const { desc, finishCondition, reward } of rows('shanceRef').rows) {
    const done = progressOf(player, finishCondition, time.start * 1000) ?? 0;
    // Rewards are remembered by `desc`, so descriptions must be unique, and rewording one during a
    // run mails its reward again.
    if (done < finishCondition.target || test.thankedFor.includes(desc)) continue;
    test.thankedFor.push(desc);
    const content = `主公亲启：<br/>${desc}，诚意可嘉。薄礼随信奉上，聊表谢意。`;
    sendMail(player, { title: '精英测试：谢礼', content, goods: reward });
  }
}
