/*
 * Runs `AppNetwork` with the real `ProtoHttp` and message coding; only `fetch`, the loading masks,
 * the log and the server address are replaced. The fake `fetch` decodes each request into `calls`
 * and encodes whatever `reply` yields, so a test sets `reply` to choose the server's behaviour.
 * Both are reset before each test, while the schema and the connection are shared.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { CmdMessage } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { ProtoHttp } from '#framework/net/proto-http';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { Schema } from '#framework/proto/schema';
import { ScriptObject } from '#framework/script-object';
import { schemaText } from '#protobuf/generated/schema';
import { AppNetwork } from './app-network';

const protoMgr = ProtoMgr.get();
const encoder = new TextEncoder();
/**
 * The `openId` is a marker that the first test searches for in everything logged.
 */
const login = { cmdUser: { userType: 0, openId: 'secret id' } };
const logged = vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
const reported = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});

/** Calls that the center server received, and its answer to the next one. */
let calls: CmdMessage[];
let reply: () => Promise<Partial<CmdMessage>>;
/** Loading masks on display. */
const masks = new Set<string>();

beforeAll(async () => {
  // The schema has to be in place before `ProtoHttp` is initialised and messages are coded.
  Schema.current = new Schema(schemaText);
  FW.ProtoHttp = new ProtoHttp();
  await FW.ProtoHttp.init();
  vi.spyOn(FW, 'showLoading').mockImplementation(key => void masks.add(key));
  vi.spyOn(FW, 'removeLoading').mockImplementation(key => void masks.delete(key!));
  // A `reply` that rejects makes `fetch` reject too, which is how the tests imitate network
  // errors.
  vi.stubGlobal('fetch', async (_address: string, { body }: { body: Uint8Array }) => {
    calls.push(protoMgr.decodeDataByName('CmdMessage', body)!);
    return new Response(protoMgr.encodeDataByName('CmdMessage', await reply()) as BodyInit);
  });
  const serverBackstageData = { getCenterUrl: () => 'https://center.example' };
  DI.ModelMgr = { ModelPublicData: { serverBackstageData } } as typeof DI.ModelMgr;
});

beforeEach(() => {
  calls = [];
  reply = async () => {
    const data = protoMgr.encodeDataByName('CmdUserLoginRspMsg', { extra: 'x' })!;
    return { messageId: 1969169858, data, result: true };
  };
});

afterAll(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('calls are made one after another, each behind its mask', async () => {
  const order: string[] = [];
  // Both values are read inside the callback. If the requests overlapped, the first answer would
  // already see two calls; the one mask shows that it stays until the callback has run.
  const success = () => order.push(`answer to ${calls.length}, ${masks.size} mask`);
  const answers = [1, 2].map(() => AppNetwork.instance.sendHttp('CmdUserLoginReqMsg', login, success));
  expect(await Promise.all(answers)).toMatchObject([{ extra: 'x' }, { extra: 'x' }]);
  expect(order).toEqual(['answer to 1, 1 mask', 'answer to 2, 1 mask']);
  expect(calls.map(({ index, messageId, result }) => [index, messageId, result])).toEqual([
    [1, 1969169858, true],
    [2, 1969169858, true],
  ]);
  expect(masks.size).toBe(0);
  expect(JSON.stringify([logged.mock.calls, reported.mock.calls])).not.toContain('secret');
});

// A refusal carries its reason as UTF-8 text in `data`. A timeout has no text, yet the failure
// callback must still be called, with `undefined`.
test.each<[what: string, answer: () => Promise<Partial<CmdMessage>>, reason: string | undefined]>([
  ['a refusal', async () => ({ result: false, data: encoder.encode('账号被封') }), '账号被封'],
  ['a server out of reach', () => Promise.reject(new TypeError()), '网络连接失败，请检查网络后重试'],
  ['a late answer', () => Promise.reject(new DOMException('', 'TimeoutError')), undefined],
])('%s fails the call', async (_what, answer, reason) => {
  reply = answer;
  const failure = vi.fn();
  expect(await AppNetwork.instance.sendHttp('CmdUserLoginReqMsg', login, undefined, failure)).toBeUndefined();
  expect(failure).toHaveBeenCalledExactlyOnceWith(reason);
  expect(masks.size).toBe(0);
});

test('a caller that is destroyed while waiting gets no answer', async () => {
  const caller = new ScriptObject();
  const success = vi.fn();
  const answer = AppNetwork.instance.sendHttp('CmdUserLoginReqMsg', login, success, undefined, caller);
  // The flag is set after the request is queued but before its answer is handled. `sendHttp` tests
  // it before sending and again before the callbacks, so this holds whether or not the request has
  // gone out.
  caller.destroyed = true;
  expect(await answer).toBeUndefined();
  // The mask must not stay behind just because nobody waits for the answer.
  expect([success.mock.calls.length, masks.size]).toEqual([0, 0]);
});
