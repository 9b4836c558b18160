/*
 * Calls `testEditions` for the edition `Weixin` alone, with doubles for both `wx` and `TORVJS`,
 * and adds no cases.
 */
import { testEditions } from '#test/hosts/test-editions';
import { torvDouble } from '#test/hosts/torv-double';
import { weChatDouble } from '#test/hosts/we-chat-double';
import { SDK_TYPE } from '../sdk-type';

testEditions({
  host: channel => ({ wx: weChatDouble(channel), TORVJS: torvDouble(channel) }),
  engine: { isMiniGameWeiXin: true, isMiniGame: true },
  paymentTip: '支付失败',
  report: 'role',
  editions: { Weixin: SDK_TYPE.Weixin },
});
