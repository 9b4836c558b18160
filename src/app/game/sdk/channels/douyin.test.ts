/*
 * Tests the Douyin editions against mock hosts. `testEditions` prepares each channel and returns
 * `play`, whose `channel` and `game` hold what the adapters sent and showed. The tests then call
 * the SDK through `DI` and compare those records. The recorder's test builds its own `tt` host
 * instead, because it needs listeners that answer at once.
 */
import { describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { douyinDouble } from '#test/hosts/douyin-double';
import { mirraMiniGameDouble } from '#test/hosts/mirra-mini-game-double';
import { testEditions } from '#test/hosts/test-editions';
import { torvDouble } from '#test/hosts/torv-double';
import type { RecorderManager } from '../hosts/game-recorder';
import { SendInfoType } from '../sdk-interface';
import { SDK_TYPE } from '../sdk-type';

const engine = { isMiniGameDouyin: true, isMiniGame: true };
/**
 * Asks through the game's model and not the adapter, so these tests also cover the way from the
 * model to the channel's check.
 */
const allows = (text: string) => DI.ModelMgr.ModelPublicData.checkWorldForbid(text);

describe('the publisher', () => {
  const play = testEditions({
    host: channel => ({ tt: douyinDouble(channel), TORVJS: torvDouble(channel) }),
    engine,
    settings: { own: { textCheckUrl: 'https://texts.example' } },
    paymentTip: '支付失败',
    report: 'role',
    editions: { VeskoDouyin: SDK_TYPE.VeskoDouyin },
  });

  // Each row holds a name, the service's answer, whether the text may pass, and the tips shown.
  // The second answer has a hit only inside `predicts`, which must be enough to refuse. The third
  // has a code other than 0: a check that fails refuses the text too, but with a tip about the
  // network.
  it.each([
    ['nothing bad', [{ code: 0, hit: false, predicts: [{ hit: false }] }], true, []],
    ['something bad in one way', [{ code: 0, predicts: [{ hit: true }] }], false, ['文本有敏感字符']],
    ['that it could not look', [{ code: 2 }], false, ['网络连接失败，请检查网络后重试']],
  ])('a text check that finds %s', async (_case, data, isAllowed, tips) => {
    DI.ModelMgr.ModelAccount.setUserInfo({ douyinAccessToken: 't' });
    // Gives the same answer to every request, so the address and the body sent are not checked
    // here.
    vi.stubGlobal('fetch', async () => Response.json({ data }));
    expect([await allows('桃园结义'), play.game.tips]).toEqual([isAllowed, tips]);
  });
});

describe('the discount channel', () => {
  const play = testEditions({
    host: channel => ({ tt: douyinDouble(channel), sdk_obj_dy_FLIMSDK: mirraMiniGameDouble(channel) }),
    engine,
    report: 'role',
    editions: { ZKdouyin: SDK_TYPE.ZKdouyin },
  });

  it('reports roles in its own format, and checks texts', async () => {
    DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.createRole);
    expect(play.channel.last('role')).toMatchObject({ type: 1, power: expect.any(String) });
    // An empty text passes on this channel. The results keep the order of the texts.
    expect(await Promise.all(['', '好话', '坏话'].map(allows))).toEqual([true, true, false]);
  });

  it('adds a shortcut and finds the sidebar if the host supports them', async () => {
    // Each round asks two questions, so three rounds give six answers: from a willing host, a
    // refusing one, and one without these functions. Only the first round should give `true`,
    // which makes two `true` and four `false`. Answers may come late and in any order, hence the
    // polling and the sorting.
    const answers = vi.fn();
    const { SDKMgr } = DI;
    const askAll = () => {
      SDKMgr.addShortcut(answers);
      SDKMgr.checkScene(answers);
    };
    askAll();
    play.channel.mood = 'refusing';
    askAll();
    vi.stubGlobal('tt', { getSystemInfoSync: () => ({}) });
    askAll();
    await expect
      .poll(() => answers.mock.calls.flat().sort())
      .toEqual([false, false, false, false, true, true]);
  });

  it('recognises players from the sidebar, at the start and when they return', async () => {
    const bySidebar = { launch_from: 'homepage', location: 'sidebar_card' };
    // Placeholder until `init` registers its listener through `onShow`. Calling `show` afterwards
    // simulates a player who returns to the game.
    let show = (_options: object): void => {};
    const start = (launch: object) => {
      const host = {
        onShow: (listener: typeof show) => (show = listener),
        getLaunchOptionsSync: () => launch,
      };
      vi.stubGlobal('tt', douyinDouble(play.channel, host));
      return DI.SDKMgr.getSDK().init();
    };
    await start({ launch_from: 'homepage' });
    // Each return replaces the earlier result: the first has both marks of the sidebar and gives
    // `true`, the second lacks `launch_from` and gives `false`.
    const came = [bySidebar, { location: 'sidebar_card' }].map(options => {
      show(options);
      return DI.SDKMgr.isSidebarCard();
    });
    // Here no return is simulated, so the result has to come from the launch options alone.
    await start(bySidebar);
    expect([...came, DI.SDKMgr.isSidebarCard()]).toEqual([true, false, true]);
  });
});

describe('the recorder', () => {
  it('shares a clip when recording ends, unless it was cancelled', async () => {
    // Mock host that answers at once.
    const on: Record<string, (clip?: unknown) => void> = {};
    const manager = {
      start: () => on.onStart(),
      stop: () => on.onStop({ videoPath: 'clip.mp4' }),
      resume: () => on.onResume(),
    };
    // Builds the functions that register listeners, such as `onStop`. Each stores its listener in
    // `on` under its own name, where `start`, `stop` and `resume` look it up.
    const listen = ['onStart', 'onStop', 'onPause', 'onResume', 'onError'].map(name => [
      name,
      (listener: () => void) => (on[name] = listener),
    ]);
    const recorder = { ...manager, ...Object.fromEntries(listen) } as unknown as RecorderManager;
    const shareAppMessage = vi.fn();
    const host = { getSystemInfoSync: () => ({}), getGameRecorderManager: () => recorder, shareAppMessage };
    vi.stubGlobal('tt', host);
    const heard = vi.fn();
    const sdk = DI.SDKMgr.getSDK();
    // Taps alternate between starting and stopping, so the callback hears 1, -1, 1 and the third
    // recording is still running afterwards.
    for (let taps = 0; taps < 3; taps++) sdk.gameRecorderAuto(heard);
    expect(heard.mock.calls.flat()).toEqual([1, -1, 1]);
    // Ends the third recording without another callback or share. The single share belongs to the
    // second tap.
    sdk.destroyGmeRecorder();
    expect([heard.mock.calls.length, shareAppMessage.mock.calls.length]).toEqual([3, 1]);
  });
});
