import { onTestFinished, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { RequestName } from '#framework/proto/messages';
import { screensSettled } from '../headless/screens';

/**
 * Holds back the next request of this name in a `LocalGame`, and all requests after it. Call the result to have them
 * answered in their order:
 *
 * ```ts
 * const answer = holdAnswer('CmdMailDeleteReqMsg');
 * for (const _ of [1, 2]) await tap(button);
 * await answer();
 * ```
 */
export function holdAnswer(name: RequestName): () => Promise<void> {
  const send = vi.mocked(DI.Net.send);
  const answerTo = send.getMockImplementation()!;
  let isHolding = false;
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  send.mockImplementation(async request => {
    isHolding ||= request.getReqMsgProtoName() === name;
    if (isHolding) await released;
    return answerTo(request);
  });
  const answer = async () => {
    send.mockImplementation(answerTo);
    release();
    await screensSettled();
  };
  // A failed test must not block those after it.
  onTestFinished(answer);
  return answer;
}
