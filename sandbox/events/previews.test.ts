/*
 * Opens two activities by hand on a simulated clock and collects the popups that heartbeat answers
 * carry. Nothing may be told at first, and after six minutes each name may appear only once, on
 * different days.
 */
import { expect, it } from 'vitest';
import type { CmdActivityPopupBC } from '#app/generated/messages';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, messagesOf } from '#sandbox/core/test-client';
import { openActivity } from './running-activities';

const minute = 60_000;

it('announces a running event once, but not right after the login', async () => {
  let now = Date.UTC(2027, 0, 16, 4);
  const rules = await rulesOf('events', 'mid-autumn', 'panda');
  const client = enterAsNewRole({ rules, now: () => now });
  const told = () => {
    const answer = client.send('CmdHeartBeatReqMsg');
    const news = messagesOf(answer).filter(({ name }) => name === 'CmdActivityPopupBC');
    return news.map(({ message }) => (message as CmdActivityPopupBC).name);
  };
  client.world.change(() => openActivity(client.world, 'midAutumn'));
  client.world.change(() => openActivity(client.world, 'panda'));
  expect(told()).toEqual([]);
  now += 6 * minute;
  const days = Array.from({ length: 5 }, () => {
    // Two heartbeats a day expose repeats: a name told twice would join as two names with a comma.
    const today = [...told(), ...told()].join();
    now += day;
    return today;
  });
  expect(days).toEqual(['中秋赏月', '', '熊猫滚滚', '', '']);
});
