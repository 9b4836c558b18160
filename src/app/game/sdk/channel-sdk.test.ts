/*
 * Tests the base class of channel adapters through a minimal adapter whose login screen each test
 * can replace. The cases cover loading scripts, recovering from a missing script, the precedence
 * of settings and overlapping logins. Served scripts, the global channel settings and the clock
 * are shared, so a test sets what it needs before it calls the adapter.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { settings } from '#app/utils/settings';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { clock } from '#test/headless/clock';
import { serveScripts } from '#test/hosts/page-double';
import { ask, loginTimeout } from './ask';
import { ChannelSDK, type LoginOutcome } from './channel-sdk';
import { editions } from './editions';
import { SDK_TYPE } from './sdk-type';

class WebSDK extends ChannelSDK<{ appId: string; appKey: string }> {
  protected override readonly defaults = { appId: '1', appKey: '' };

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.HalderZhiBo;
  }

  override async init(): Promise<void> {
    await this.loadScripts();
  }

  /**
   * Overridden without a change in behaviour, only to make the protected method public for the
   * tests. The getter `settings` below does the same.
   */
  override loadScripts(): Promise<boolean> {
    return super.loadScripts();
  }

  override get settings() {
    return super.settings;
  }

  protected override logIn(): Promise<LoginOutcome> {
    return ask(answer => this.show(answer), loginTimeout);
  }

  /** Mock login screen of the channel. */
  show(_answer: (account: LoginOutcome) => void): void {}
}

const tip = vi.spyOn(FW, 'showTip').mockImplementation(() => {});
for (const method of ['log', 'error'] as const) vi.spyOn(Log.instance, method).mockImplementation(() => {});
const script = { address: 'https://channel.example/sdk.js' };

beforeEach(() => {
  tip.mockClear();
  serveScripts({ [script.address]: () => ({ Sdk: 1 }), 'https://slow.example/': () => undefined });
});

it.each([
  ['its own', [script], true],
  ['none', [], false],
  ['one that others can change on its way', [{ address: 'http://channel.example/sdk.js' }], false],
  ['one that is gone', [script, { address: 'https://channel.example/old.js' }], false],
  ['one that never comes', [{ address: 'https://slow.example/sdk.js' }], false],
])('a channel whose script is %s', async (_case, scripts, isLoaded) => {
  settings.channel = { scripts, own: {} };
  const loading = new WebSDK().loadScripts();
  await clock.pass(20_000, 5000);
  // A failure resolves to false instead of rejecting, and shows exactly one tip.
  expect([await loading, tip.mock.calls.length]).toEqual([isLoaded, isLoaded ? 0 : 1]);
});

it('a player can log in even if the script was missing at the start', async () => {
  settings.channel = { scripts: [script], own: {} };
  const sdk = new WebSDK();
  // With nothing served, `init` fails and sets `lacksScripts`. The login then runs `init` again
  // before it asks for an account. The token "t" comes from the script served second, which proves
  // that it was loaded.
  serveScripts({});
  await sdk.init();
  serveScripts({ [script.address]: () => ({ Sdk: 't' }) });
  sdk.show = answer => answer({ token: (globalThis as { Sdk?: string }).Sdk });
  expect(await sdk.login()).toMatchObject({ token: 't' });
});

it('an edition overrides the defaults, and the build overrides both', () => {
  const adapters = editions(WebSDK, { OwnSDK: { userType: SDK_TYPE.ZKArdel, appId: '500' } });
  const sdk = new adapters.OwnSDK() as WebSDK;
  // `appId` is "1" by default and "500" in the edition. `appKey` is empty by default and "k" in
  // the build. The merged result therefore shows both levels of overriding.
  settings.channel = { scripts: [], own: { appKey: 'k' } };
  expect([sdk.getUserType(), sdk.className, sdk.settings]).toEqual([
    SDK_TYPE.ZKArdel,
    'OwnSDK',
    { appId: '500', appKey: 'k' },
  ]);
});

it('ignores the result of a login that was replaced by another one', async () => {
  const sdk = new WebSDK();
  const left = vi.fn();
  // `show` does nothing yet, so this login stays open until its timeout of 180 seconds. The second
  // login raises the counter to 2. When the first one then fails, its number 1 no longer matches,
  // so it returns null without calling `left`.
  const login = sdk.login(left);
  sdk.show = answer => answer({ token: 't' });
  expect(await sdk.login()).toMatchObject({ token: 't' });
  await clock.pass(loginTimeout + 1000, 10_000);
  expect([await login, left.mock.calls.length]).toEqual([null, 0]);
});
