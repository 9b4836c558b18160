/*
 * Runs a whole test payment against a local game and local services: create an order, answer the
 * confirmation dialog, and compare the role's diamonds. The tip controller is mocked, so dialogs
 * land in `questions` and the test presses their buttons by calling the callbacks.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import '#framework/net/http';
import { DI } from '#app/controller/di';
import type { TipParams } from '#app/game/tip/proxy-tip';
import { LocalGame } from '#test/net/local-game';
import { serveLocally } from '#test/net/local-services';

let game: LocalGame;
const questions: TipParams[] = [];

beforeAll(async () => {
  game = await LocalGame.enter();
  serveLocally(game.player.world);
  const { ModelAccount, ModelPublicData } = DI.ModelMgr;
  await ModelPublicData.init();
  ModelAccount.setUserInfo({ openId: String(game.player.accountId) });
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showPanelTip').mockImplementation(asked => void questions.push(asked));
});

/**
 * Creates a new order each time and takes its dialog off the list, so that a later call can't
 * return an old one.
 */
async function order(): Promise<TipParams> {
  const product = DI.Ref.RefMgrpayChannelRef.getRef('key', 'pay_30');
  await DI.ModelMgr.ModelPublicData.creatPayOrder(product);
  return questions.pop()!;
}

it('asks for confirmation and delivers after the payment', async () => {
  const { ModelPublicData } = DI.ModelMgr;
  const before = game.player.role.diamond;
  const refused = await order();
  expect(refused.tip).toContain('30元');
  // Refusing only sets `payFinish` to true. Nothing is posted, so the diamonds stay as they were.
  refused.leftCallback?.();
  expect([ModelPublicData.payFinish, game.player.role.diamond]).toEqual([true, before]);

  const accepted = await order();
  // Has to be awaited, because the callback posts the payment to the order service before it
  // finishes.
  await accepted.rightCallback?.();
  game.change(() => {});
  expect(ModelPublicData.payFinish).toBe(true);
  const { diamond } = game.player.role;
  expect(diamond).toBeGreaterThan(before);
  // A second tap on the same dialog.
  await accepted.rightCallback?.();
  // The repeated report is refused, so the service's reason appears as the only tip and the
  // diamonds don't grow again.
  expect([game.tips, game.player.role.diamond]).toEqual([['订单已支付或已失效'], diamond]);
});
