/*
 * Checks how a pending request settles: the tests package a sample request with callbacks, settle
 * it directly without a socket, then compare what the promise yields with the calls that were
 * made.
 */
import { expect, test, vi } from 'vitest';
import { NetworkRequest } from './network-request';
import { RequestMsg } from './request-msg';

class RequestSample extends RequestMsg<{ id: number }, string> {
  override getReqMsgProtoName(): string {
    return 'CmdSampleReqMsg';
  }
}

function sent(success?: (answer: string) => void, failure?: (reason: null) => void): NetworkRequest<string> {
  const record = new NetworkRequest<string>();
  record.packageRequest(4, new Uint8Array([1]), new RequestSample({ id: 1 }, undefined, success, failure));
  return record;
}

test('only the first outcome counts and reaches the sender once', async () => {
  const [success, failure] = [vi.fn(), vi.fn()];
  const record = sent(success, failure);
  record.resolve('answer');
  // The record is already settled by the first `resolve`, so this rejection and the second answer
  // reach neither the callbacks nor the promise.
  record.reject();
  record.resolve('again');
  expect(await record.promise).toBe('answer');
  expect([success.mock.calls, failure.mock.calls]).toEqual([[['answer']], []]);
});

test('a refused request resolves to `undefined` after its failure callback', async () => {
  const failure = vi.fn();
  const record = sent(undefined, failure);
  record.reject();
  expect(await record.promise).toBeUndefined();
  expect(failure).toHaveBeenCalledExactlyOnceWith(null);
});

test('resolves even if a callback throws', async () => {
  // The callback's error ends up in `reportError`, replaced here so that the call can be counted,
  // while the promise still gets the answer.
  const reported = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  const record = sent(() => {
    throw new Error('The screen is gone.');
  });
  record.resolve('answer');
  expect(await record.promise).toBe('answer');
  expect(reported).toHaveBeenCalledOnce();
});
