/*
 * Checks which repeated claims `claimOnce` holds back, with a mocked `DI.Net.send` and a test
 * clock.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { RequestTaskTakeReward } from '#app/generated/requests';
import { clock } from '#test/headless/clock';
import { createServices } from '#test/headless/create-services';
import { claimOnce } from './claim-once';

beforeAll(() => createServices());

it('ignores a repeated claim until the list has reloaded, but not after a refusal', async () => {
  const accepted = { reward: null };
  const send = vi.spyOn(DI.Net, 'send').mockResolvedValue(accepted);
  const claim = (taskRefId: number) => claimOnce(new RequestTaskTakeReward({ taskRefId }));
  expect(await Promise.all([claim(1), claim(1)])).toEqual([accepted, undefined]);
  // Task 1 stays blocked although its answer has arrived; task 2 is independent of it.
  expect([await claim(1), await claim(2)]).toEqual([undefined, accepted]);
  await clock.pass(500);
  // Tomorrow, the same task can be claimed again.
  send.mockResolvedValueOnce(undefined);
  // Here the first `undefined` is the server's refusal, which lifts the block at once.
  expect([await claim(1), await claim(1)]).toEqual([undefined, accepted]);
  // Of six claims, two were held back.
  expect(send).toHaveBeenCalledTimes(4);
});
