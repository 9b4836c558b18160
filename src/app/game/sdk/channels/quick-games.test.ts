/*
 * Checks what three quick-game adapters hand to the host when a player pays. Each suite describes
 * its edition to testEditions, with a doubled `qg` host, engine flags and the shared settings, and
 * then inspects the last payment that the channel recorded. The tests start no payment themselves,
 * so they depend on what testEditions has already run.
 */
import { describe, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { quickGameDouble } from '#test/hosts/quick-game-double';
import { testEditions } from '#test/hosts/test-editions';
import { SDK_TYPE } from '../sdk-type';

const settings = { own: { appid: '12345678', centerUrl: 'https://center.example' } };

describe('Oppo', () => {
  const play = testEditions({
    host: channel => ({ qg: quickGameDouble(channel, 'oppo') }),
    engine: { isMiniGameOppo: true, isMiniGame: true },
    settings,
    editions: { Oppo: SDK_TYPE.Oppo },
  });

  it("pays with the order service's signature", () => {
    const facts = { openId: expect.stringContaining('.'), engineVersion: 1110 };
    expect(DI.SDKMgr.getSDK().getOrderMiniInfo()).toMatchObject(facts);
    // The signature has to be 64 lowercase hex digits, the length of a SHA-256 digest. It reaches
    // the adapter inside the order's payExtra, together with the timestamp.
    expect(play.channel.last('payment')).toMatchObject({
      appId: '12345678',
      paySign: expect.stringMatching(/^[\da-f]{64}$/),
      timestamp: expect.any(Number),
    });
  });
});

describe('Vivo', () => {
  const play = testEditions({
    host: channel => ({ qg: quickGameDouble(channel, 'vivo') }),
    engine: { isMiniGameVivo: true, isMiniGame: true },
    settings,
    editions: { Vivo: SDK_TYPE.Vivo },
  });

  it('sends the order as text', () => {
    const { orderInfo } = play.channel.last('payment') as { orderInfo: string };
    // The amount is the price times 100, so 3000 stands for a price of 30. extInfo joins server id
    // and player id with a bar.
    expect(JSON.parse(orderInfo)).toMatchObject({
      orderAmount: 3000,
      extInfo: `1|${play.game.player.id}`,
      notifyUrl: 'https://center.example/center/sdk/channel/confirm/vivo/',
    });
  });
});

describe('Xiaomi', () => {
  const play = testEditions({
    host: channel => ({ qg: quickGameDouble(channel, 'xiaomi') }),
    engine: { isMiniGameXiaoMi: true, isMiniGame: true },
    settings,
    editions: { Xiaomi: SDK_TYPE.XiaoMi },
  });

  it('pays from the account that is logged in', () => {
    const facts = DI.SDKMgr.getSDK().getOrderMiniInfo() as { session: string };
    // toEqual also fails on additional fields, which matters because the adapter spreads these
    // facts into the payment.
    expect(facts).toEqual({ session: expect.stringContaining('.'), appAccountId: expect.any(String) });
    expect(play.channel.last('payment')).toMatchObject({ orderInfo: { ...facts, feeValue: 3000 } });
  });
});
