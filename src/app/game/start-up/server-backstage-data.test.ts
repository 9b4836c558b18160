/*
 * Runs `requestGameInfo` against a faked HTTP client and reads the logged errors to see which
 * settings are reported. The first answer is incomplete and forces a retry; the second is accepted
 * although settings are missing. The channel code falls back to `web-01`, so it isn't reported as
 * lacking.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import '#framework/net/http';
import { LocalVersionData } from './local-version-data';
import { ServerBackstageData } from './server-backstage-data';

const url = 'https://game.example/backstage';

afterEach(() => vi.restoreAllMocks());

it.each([
  [undefined, 'lacks centerUrl', 'lacks registerUrl'],
  ['OstraSDK', 'lacks centerUrl', 'lacks registerUrl'],
  ['Weixin', 'lacks centerUrl', 'lacks sdkLoginUrl'],
])('logs which settings are missing for players of channel %s', async (sdkType, ...lacks) => {
  vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
  const error = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
  DI.ModelMgr = { ModelServer: { injectServerListData: vi.fn() } } as never;
  // `showLog` is set because `take` would otherwise replace the console's methods whenever there
  // is an `sdkType`, and `restoreAllMocks` wouldn't bring them back.
  const answers = [
    { gameConfig: {} },
    { gameConfig: { loginUrl: 'a' }, creative: { extra: { showLog: 1 } }, versionConfig: {} },
  ];
  vi.spyOn(FW.Http, 'get').mockImplementation(async address =>
    address === url ? answers.shift() : undefined,
  );
  vi.spyOn(FW.Task, 'delay').mockResolvedValue(undefined);
  const backstage = new ServerBackstageData();
  await backstage.requestGameInfo(Object.assign(new LocalVersionData(), { url, channel: 'web-01', sdkType }));
  expect(backstage.getChannelCode()).toBe('web-01');
  expect(error.mock.calls.filter(call => call.includes(url)).map(call => call.at(-1))).toEqual([
    'lacks gameConfig, creative or versionConfig',
    ...lacks,
  ]);
});
