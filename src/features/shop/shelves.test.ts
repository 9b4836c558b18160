/*
 * Runs shop screens against a local game to check that client and server agree on shop data. The
 * game is entered once with the features needed, and the controllers are imported before any test
 * uses them. The tests compare owned amounts, rebuild a list from a partial answer, and buy
 * through the dialog to count the rewards shown.
 */
import { beforeAll, expect, it, onTestFinished, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { List } from '#platform/ui/list';
import { openScreen, rowsOf, screen, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlCaptureCity } from '../captureCity';
import type { CtrlGameCopy } from '../gameCopy';
import type { CtrlShop } from './index';

const wholeGoods = ['wife', 'battle-horse', 'catilla', 'rune', 'sky-book', 'equip', 'jewel'];

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['shop', 'sage', ...wholeGoods] });
  await Promise.all([import('./index'), import('../Sage'), import('../gameCopy'), import('../captureCity')]);
});

it('client and server count the same amounts of all goods in shops', async () => {
  await DI.Ref.RefMgrshopRef.preloadRef();
  const sold = DI.Ref.RefMgrshopRef.getRefAll().flatMap(({ item }) => item.map(({ refId }) => refId));
  const differing = [...new Set(sold)].flatMap(refId => {
    // Gains pile up over the loop, which does no harm because both sides are read after each gain.
    game.gain({ refId, number: 1 });
    const counts = [DI.ModelMgr.ModelBag.getBagItemNum(refId), game.player.count(refId)];
    // The first check rejects a count of 0, since two sides that both ignore the goods would
    // otherwise agree. The inner array is doubled because `flatMap` removes one level, leaving
    // `[refId, client, server]` in the failure message.
    return counts[0] && counts[0] === counts[1] ? [] : [[refId, ...counts]];
  });
  expect(differing).toEqual([]);
});

it('a shop lists all items of its table, even if the server only sends those that were bought', async () => {
  const { ModelShop } = DI.ModelMgr;
  // Bound before the spy replaces the method; looked up inside the mock, it would call the mock
  // again without end.
  const ask = ModelShop.requestCmdShopList.bind(ModelShop);
  const list = vi.spyOn(ModelShop, 'requestCmdShopList');
  onTestFinished(() => list.mockRestore());
  list.mockImplementation(async shop => {
    const answer = await ask(shop);
    // Drops items with a `soldNum` of 0, so the list can be complete only if the client fills the
    // gaps from the table.
    return answer && { ...answer, shops: answer.shops.filter(({ soldNum }) => soldNum) };
  });
  const ctrl = DI.CtrlMgr.CtrlCaptureCity as CtrlCaptureCity;
  const { id, shopLabelRef } = DI.Ref.RefMgrshopLabelRef.getRef('key', 'gongchengluedi')!;
  game.setOwned(shopLabelRef, 100_000);
  ctrl.openLayerCaptureCityStore();
  await screensSettled();
  const store = screen('CaptureCityStore');
  expect(store.tm('list', List).numItems).toBe(DI.Ref.RefMgrshopRef.getTlRef('shopType', id).length);
  // An item missing from the answer must still show a count of 0 bought.
  expect(rowsOf(store)[0].tm('文本_购买次数').text).toMatch(/^0\//);
  await tap(rowsOf(store)[0].tm('按钮_购买'));
  await tap(uiOf(DI.CtrlMgr.CtrlSage!.SageShopPurchase).tm('btn_sure'));
  expect(game.rewards).toHaveLength(1);
});

it('a purchase shows its reward once, even with another shop open below', async () => {
  game.gain({ refId: Currency.heroSouls, number: 1000 });
  await openScreen((DI.CtrlMgr.CtrlShop as CtrlShop).ShopMain, {});
  const exchange = (DI.CtrlMgr.CtrlGameCopy as CtrlGameCopy).gameCopyExpeditionShop;
  await tap(rowsOf(await openScreen(exchange, 'sage_exchange'))[1].tm('lb_cost'));
  await tap(uiOf(DI.CtrlMgr.CtrlSage!.SageShopPurchase).tm('btn_sure'));
  expect(game.rewards).toHaveLength(1);
});
