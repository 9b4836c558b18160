import { inspect } from 'node:util';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import '#framework/net/http';
import { DI } from '#app/controller/di';
import { loginTimeout } from '#app/game/sdk/ask';
import { CallAndroid } from '#app/game/sdk/hosts/call-android';
import { CallIOS } from '#app/game/sdk/hosts/call-ios';
import { SendInfoType } from '#app/game/sdk/sdk-interface';
import type { SDK_TYPE } from '#app/game/sdk/sdk-type';
import type { UserInfo } from '#app/game/sdk/user-info';
import { settings } from '#app/utils/settings';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { ProtoHttp } from '#framework/net/proto-http';
import { clock } from '#test/headless/clock';
import { LocalGame } from '#test/net/local-game';
import { serveLocally } from '#test/net/local-services';
import { ChannelDouble } from './channel-double';

/** Editions that run in the same host and use the same channel API. */
interface HostCase {
  /** Globals that the host sets. */
  readonly host: (channel: ChannelDouble) => object;
  /** Flags of `EngineMain` that this host sets: `{ isMiniGameWeiXin: true }`. */
  readonly engine?: Partial<Record<keyof typeof EngineMain, unknown>>;
  /** Settings of the build. */
  readonly settings?: Partial<typeof settings.channel>;
  /** Tip after a failed payment. Default: none, for channels that don't report failures. */
  readonly paymentTip?: string;
  /** Name of the channel call at logout, if there is one. */
  readonly logout?: string;
  /** Name of the channel call that reports roles, if there is one. */
  readonly report?: string;
  /** User types of the builds, by their names in `adapter-names.ts`. */
  readonly editions: Readonly<Record<string, SDK_TYPE>>;
}

let started: LocalGame | undefined;
const print = vi.fn<(...values: unknown[]) => void>();

/**
 * Tests login, payment and logout of each edition with the whole client and the stand-in server:
 *
 * ```ts
 * testEditions({ host: someHost, paymentTip: '支付失败', editions: { Some: SDK_TYPE.Some } });
 * ```
 *
 * Returns the channel and game of the edition under test, for further tests. Files with several hosts wrap each call in
 * a `describe`.
 */
export function testEditions(family: HostCase): { channel: ChannelDouble; game: LocalGame } {
  const play = {} as { channel: ChannelDouble; game: LocalGame };
  const known = { ...EngineMain };
  const ownSettings = settings.channel;

  beforeAll(async () => {
    started ??= await LocalGame.enter();
    play.game = started;
    serveLocally(play.game.player.world);
    FW.ProtoHttp = new ProtoHttp();
    await DI.ModelMgr.ModelPublicData.init();
    DI.ModelMgr.ModelServer.serverId = started.player.serverId;
    for (const method of ['log', 'warn', 'error'] as const) {
      for (const log of [console, Log.instance]) vi.spyOn(log, method).mockImplementation(print);
    }
    Object.assign(EngineMain, family.engine);
    settings.channel = { ...ownSettings, ...family.settings };
  });

  afterAll(() => {
    Object.assign(EngineMain, known);
    settings.channel = ownSettings;
    vi.unstubAllGlobals();
  });

  describe.each(Object.entries(family.editions))('%s', (sdkType, userType) => {
    beforeAll(async () => {
      print.mockClear();
      play.channel = new ChannelDouble();
      for (const [name, value] of Object.entries(family.host(play.channel))) vi.stubGlobal(name, value);
      if (EngineMain.isNative) (EngineMain.isIOS ? CallIOS : CallAndroid).getInatance().init();
      await DI.SDKMgr.createSDK(sdkType);
    });

    beforeEach(() => {
      Object.assign(play.channel, { mood: 'willing', delay: 0 });
      DI.ModelMgr.ModelPublicData.payFinish = true;
    });

    it('logs in with a slow channel, and the server rejects forged tokens', async () => {
      play.channel.delay = 20;
      const account = await logIn();
      expect(account).toMatchObject({ userType, isOK: true });
      const { ModelAccount, ModelPublicData } = DI.ModelMgr;
      ModelAccount.setUserInfo(account);
      expect(await ModelPublicData.getDataAfterLogin()).toBe(true);
      expect(account.openId).toMatch(`${DI.SDKMgr.loginSdkType}-`);
      ModelAccount.setUserInfo({ ...account, token: 'made up' });
      expect(await ModelPublicData.getDataAfterLogin()).toBe(false);
    });

    it.each(['refusing', 'silent'] as const)('can log in after a %s channel', async mood => {
      play.channel.mood = mood;
      const given = askForAccount();
      await clock.pass(loginTimeout + 1000, 10_000);
      expect(given.mock.calls.flat()).not.toContainEqual(expect.objectContaining({ isOK: true }));
      play.channel.mood = 'willing';
      await logIn();
    });

    it('delivers a purchase after the channel has confirmed it', async () => {
      const before = play.game.player.role.diamond;
      await buy(play.game);
      const diamonds = () => {
        play.game.change(() => {});
        return play.game.player.role.diamond;
      };
      await expect.poll(diamonds).toBeGreaterThan(before);
      expect([DI.ModelMgr.ModelPublicData.payFinish, play.game.tips]).toEqual([true, []]);
    });

    it.each(['refusing', 'silent'] as const)('can pay again after a %s channel', async mood => {
      const before = play.game.player.role.diamond;
      play.channel.mood = mood;
      await buy(play.game);
      await clock.pass(11_000, 1000);
      play.game.change(() => {});
      expect([DI.ModelMgr.ModelPublicData.payFinish, play.game.player.role.diamond]).toEqual([true, before]);
      const tips = mood === 'refusing' && family.paymentTip ? [family.paymentTip] : [];
      expect(play.game.tips).toEqual(tips);
    });

    it('reports roles and logouts to channels that support it', () => {
      const sdk = DI.SDKMgr.getSDK();
      sdk.upDateUserInfo(SendInfoType.EnterServer);
      sdk.loginOut();
      for (const name of [family.report, family.logout]) {
        if (name) expect(play.channel.heard.map(told => told.name)).toContain(name);
      }
    });

    it("doesn't log tokens", async () => {
      const { token } = await logIn();
      expect(inspect(print.mock.calls, { depth: 9, maxArrayLength: null })).not.toContain(token);
    });
  });
  return play;
}

/** Requests the account and returns the callback mock. The channel may call it later. */
function askForAccount() {
  const given = vi.fn<(account: UserInfo | null) => void>();
  const sdk = DI.SDKMgr.getSDK();
  sdk.setLoginCallBack(given);
  void sdk.login(given);
  return given;
}

async function logIn(): Promise<UserInfo> {
  const given = askForAccount();
  await expect.poll(() => given.mock.calls[0]?.[0]).toBeTruthy();
  return given.mock.calls[0][0]!;
}

/** The test's role belongs to an account of the game itself, not of the channel. */
function buy({ player }: LocalGame): Promise<void> {
  const { ModelAccount, ModelPublicData } = DI.ModelMgr;
  ModelAccount.setUserInfo({ ...ModelAccount.getUserInfo(), openId: String(player.accountId) });
  const product = DI.Ref.RefMgrpayChannelRef.getRef('key', 'pay_30');
  return ModelPublicData.creatPayOrder(product, {}, undefined, undefined, false, false);
}
