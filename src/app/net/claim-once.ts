import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { RequestMsg } from '#framework/proto/request-msg';
import { sendOnce } from './send-once';

/** Milliseconds until the list shows a reward as claimed, or the reward's popup covers it. */
const reloadTime = 400;

/**
 * Like `sendOnce`, for rewards in lists that reload after each claim. Also ignores an identical claim shortly after the
 * server has accepted it, while the list still offers the reward. A refused claim can be repeated at once.
 */
export function claimOnce<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
  return new Promise(resolve => {
    const ended = sendOnce(request, async () => {
      const answer = await DI.Net.send(request);
      if (answer) {
        resolve(answer);
        await FW.Task.delay(reloadTime);
      }
      return answer;
    });
    void ended.then(resolve);
  });
}
