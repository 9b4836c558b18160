/*
 * Checks the mini-game channels on WeChat and Meituan against doubles of their hosts.
 * `testEditions` receives the host globals, the engine flags and the edition names of a group and
 * returns `play`, whose `channel` records what the host was told and whose `game` holds the tips
 * shown to the player. The cases then call the game through `DI` and compare the last record of a
 * kind, such as 'purchase' or 'role'. Several cases read a record without causing it themselves,
 * so they depend on what `testEditions` has already played through.
 */
import { describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdChatChannel } from '#app/generated/enums';
import { settings } from '#app/utils/settings';
import { FW } from '#framework/fw';
import { dwelDouble } from '#test/hosts/dwel-double';
import { meituanDouble } from '#test/hosts/meituan-double';
import { mirraMiniGameDouble } from '#test/hosts/mirra-mini-game-double';
import { testEditions } from '#test/hosts/test-editions';
import { torvDouble } from '#test/hosts/torv-double';
import { weChatDouble } from '#test/hosts/we-chat-double';
import type { DwelHandler } from '../hosts/dwel';
import type { HostAnswer } from '../hosts/mini-game-api';
import { SendInfoType } from '../sdk-interface';
import { SDK_TYPE } from '../sdk-type';
import type { MTXcx } from './mt-xcx';

const engine = { isMiniGameWeiXin: true, isMiniGame: true };
/**
 * Asks through the model instead of the adapter, so the verdict and any tip shown on the way are
 * tested together.
 */
const allows = (text: string) => DI.ModelMgr.ModelPublicData.checkWorldForbid(text);

describe('the publisher', () => {
  const play = testEditions({
    host: channel => ({ wx: weChatDouble(channel), TORVJS: torvDouble(channel) }),
    engine,
    settings: { own: { textCheckUrl: 'https://texts.example' } },
    paymentTip: '支付失败',
    report: 'role',
    editions: { Weixin: SDK_TYPE.Weixin },
  });

  it("sends prices in fen, and reports a role's new level", () => {
    // 3000 fen are 30 yuan.
    expect(play.channel.last('purchase')).toMatchObject({ productPrice: 3000, extendsParam2: '' });
    DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.update);
    expect(play.channel.last('role')).toMatchObject({ reportType: 'roleupgrade', serverId: '1' });
  });

  it("shares the game with the player's id", async () => {
    DI.SDKMgr.getSDK().shareAppMessage({ sharePlayerId: 5, serverId: 3 });
    expect(play.channel.last('share')).toMatchObject({ query: 'playerId=5&serverId=3' });
  });

  it('reports logins and chats only if the addresses are configured', async () => {
    const { ModelAccount, ModelWx } = DI.ModelMgr;
    ModelAccount.setUserInfo({ uid: 7 });
    const post = vi.spyOn(FW.Http, 'post').mockResolvedValue({ code: 200 });
    const postJson = vi.spyOn(FW.Http, 'postJson').mockResolvedValue({ code: 500 });
    const tellBoth = async () => [
      await ModelWx.sendLoginOrLogout('login'),
      await ModelWx.sendChatlog('出征', CmdChatChannel.Cross_Server),
    ];
    // The elements are evaluated from left to right, so the posts are counted only after both
    // reports have ended. Without addresses both give false and nothing is sent.
    expect([await tellBoth(), post.mock.calls.length]).toEqual([[false, false], 0]);
    Object.assign(settings, {
      weixinReportUrl: 'https://reports.example',
      weixinGameKey: 'abcdefghijklmnop',
    });
    // Both requests go out now, and each result follows the code in its answer: 200 gives true,
    // 500 gives false.
    expect(await tellBoth()).toEqual([true, false]);
    // The uid 7 serves as both the account and the session id.
    expect(post).toHaveBeenCalledWith(
      'https://reports.example/app/sdk/v1/loginout',
      expect.objectContaining({ account: 7, event: 'login', sessionid: 7 }),
    );
    const line = { channel: 'Cross_Server', gameKey: 'abcdefghijklmnop', ip: '', msg: '出征', msgType: 1 };
    expect(postJson).toHaveBeenCalledWith('https://reports.example/chatlog/log', [
      expect.objectContaining(line),
    ]);
    for (const spy of [post, postJson]) spy.mockRestore();
  });

  // `WxSDK` rejects only code 4004, so 500 lets the text pass without a tip. No answer at all
  // makes its check throw, which ends in a refusal with the network tip instead of the one about
  // forbidden words.
  it.each([
    [{ code: 4004 }, false, ['文本含有敏感词']],
    [{ code: 500 }, true, []],
    [undefined, false, ['网络连接失败，请检查网络后重试']],
  ])('a text check that answers %o', async (answer, isAllowed, tips) => {
    vi.spyOn(FW.Http, 'postJson').mockResolvedValueOnce(answer);
    // The tips are read after the check has ended, because the first element is awaited before the
    // second is evaluated.
    expect([await allows('桃园结义'), play.game.tips]).toEqual([isAllowed, tips]);
  });
});

describe('its channel', () => {
  // Stands in for the host's text check: '断线' fails the call, '坏话' gets the number 87014, and
  // other texts get '0' as a string, so that a textual success code is covered too.
  const msgSecCheck = ({ content }: { content: string }, { onSuccess, onFail }: DwelHandler) =>
    content === '断线' ? onFail() : onSuccess({ errcode: content === '坏话' ? 87014 : '0' });
  const play = testEditions({
    host: channel => ({
      wx: weChatDouble(channel),
      init_dwelMiniSDK: () => ({
        ...dwelDouble(channel),
        init: (game: object) => channel.hear('init', game),
        msgSecCheck,
      }),
    }),
    engine,
    report: 'role',
    editions: { DornXcx: SDK_TYPE.DornXcx, ZKXcx: SDK_TYPE.DornXcx },
  });

  it('receives its ids, and checks texts', async () => {
    expect(play.channel.last('init')).toMatchObject({ gameid: 234, adid: '_80945' });
    const answers = await Promise.all(['', '好话', '坏话', '断线'].map(allows));
    // The double would answer '0' for the empty text as well, so its refusal comes from the code
    // under test. The discount channels below let an empty text pass.
    expect(answers).toEqual([false, true, false, false]);
  });
});

describe('discount channels', () => {
  const play = testEditions({
    host: channel => ({ wx: weChatDouble(channel), VeskoSDK: mirraMiniGameDouble(channel) }),
    engine,
    report: 'role',
    editions: {
      ZKArdelXcx: SDK_TYPE.ZKArdel,
      ZKCorivXcx: SDK_TYPE.ZKCoriv,
      ZKDunmarXcx: SDK_TYPE.ZKXcxDunmar,
      ZKXcxdwel2: SDK_TYPE.KolmZK,
      ZKBrevoXcx: SDK_TYPE.ZKBrevo,
    },
  });

  it('distinguish new roles from existing ones, and check texts', async () => {
    // `last` is read right after each call, so a report has to reach the channel synchronously.
    // Otherwise the second round would see the type of the first.
    const types = [SendInfoType.createRole, SendInfoType.exitServer].map(kind => {
      DI.SDKMgr.getSDK().upDateUserInfo(kind);
      return (play.channel.last('role') as { type: string }).type;
    });
    expect(types).toEqual(['1', '2']);
    // `ZKMirraWxBase` accepts the empty text without asking the channel.
    expect(await Promise.all(['', '好话', '坏话'].map(allows))).toEqual([true, true, false]);
  });
});

describe('the Meituan app', () => {
  const play = testEditions({
    host: channel => {
      // Both globals are the same object, so a call through either one reaches the same double.
      const host = meituanDouble(channel);
      return { wx: host, mt: host };
    },
    engine: { isMiniMeiTuan: true, isMiniGame: true },
    settings: { own: { miniGameId: 'a1b2', launchChannel: 'c3', shortcutHost: 'www.example' } },
    editions: { MTXcx: SDK_TYPE.MTXcx },
  });

  it("sells only at the host's prices", () => {
    const sdk = DI.SDKMgr.getSDK() as MTXcx;
    // The prices 6, 8 and 1988 map to the products 4, 24 and 30. There is no product for 7, which
    // gives 0.
    expect([6, 7, 8, 1988].map(price => sdk.getMTProductId(price))).toEqual([4, 0, 24, 30]);
    expect(play.channel.last('payment')).toMatchObject({ appId: 'a1b2', productId: '9' });
  });

  // The limit is 12.18.200, inclusive. 13.0.0 passes although its later parts are smaller, so the
  // parts count from left to right. A version without its third part and an unknown version pass
  // as well.
  it.each([
    ['12.18.200', true],
    ['13.0.0', true],
    ['12.18.199', false],
    ['12.17.999', false],
    ['12.18', true],
    [undefined, true],
  ])('version %s takes payments on iOS: %s', async (SDKVersion, canPay) => {
    const host = {
      ...weChatDouble(play.channel),
      // Answers synchronously and only with the version, the one value that varies between the
      // rows.
      getSystemInfo: (question: HostAnswer) => question.success?.({ SDKVersion }),
    };
    vi.stubGlobal('mt', host);
    expect(await (DI.SDKMgr.getSDK() as MTXcx).checkIOSVersion()).toBe(canPay);
  });

  it('adds a shortcut to the desktop', () => {
    // Puts a Meituan double under `mt` again, since the version cases replace that global with a
    // WeChat one.
    vi.stubGlobal('mt', meituanDouble(play.channel));
    const added = vi.fn();
    DI.SDKMgr.addShortcut(added);
    expect(added).toHaveBeenCalledExactlyOnceWith(true);
    // The address is built from the settings above: `shortcutHost` is the host, `miniGameId` gives
    // mgc_id=a1b2 and `launchChannel` gives lch=c3. The `=` inside `query` is encoded as %3D so
    // that it stays part of that value.
    const target =
      'imeituan://www.example/mgc?mgc_id=a1b2&inner_source=10826_desk&query=inner_source%3D10826_desk&lch=c3&_page_new=1';
    expect(play.channel.last('shortcut')).toMatchObject({ target, shortcutType: 2 });
  });
});
