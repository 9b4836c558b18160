/*
 * Checks which milestones are sent and when a device stops reporting, by reading the calls of a
 * mocked HTTP getter. The models behind a report are plain objects, reset before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { HttpUtil } from '#main/http-util';
import { storage } from '#platform/host/storage';
import { ModelCollect } from './model-collect';

const send = vi.spyOn(HttpUtil, 'httpGet').mockResolvedValue(undefined);
const versionData = { channel: 'h5' };
let account: object | null;

beforeEach(() => {
  send.mockClear();
  // A stored end flag would make `collectStart` close the next test's model before it reports
  // anything.
  storage.remove('end');
  versionData.channel = 'h5';
  account = null;
  DI.SDKMgr = { getDeviceId: () => 'device' } as never;
  DI.ModelMgr = {
    ModelAccount: { getUserInfo: () => account },
    ModelPublicData: { versionData, deviceInfo: {} },
    ModelServer: { serverId: 7 },
  } as never;
});

function start(): ModelCollect {
  const model = new ModelCollect();
  model.collectStart();
  // Set after `collectStart`, as in the real startup, so the 'setup' milestone meets an empty URL
  // and never shows up among the reports.
  model.collectUrl = 'https://track.example/';
  return model;
}

const reported = () => send.mock.calls.map(([, report]) => [report?.kingdom, report?.serverId]);

it('reports the milestones of a device until its player is in the city', () => {
  const model = start();
  model.submitCollect('sdk_login');
  model.submitCollect('');
  account = {};
  model.submitCollect('load_finish');
  model.submitCollect('start_game');
  // The empty milestone is skipped, 'load_finish' adds 'end', and 'start_game' comes too late.
  expect(reported()).toEqual([
    ['sdk_login', ''],
    ['load_finish', '7'],
    ['end', '7'],
  ]);
  // A new model finds the stored flag, so the count stays at 3.
  start().submitCollect('start_game');
  expect(send).toHaveBeenCalledTimes(3);
});

it('sends nothing for the developers’ own tests', () => {
  versionData.channel = 'neiwang-neiwang-01';
  start().submitCollect('sdk_login');
  expect(send).not.toHaveBeenCalled();
});
