/*
 * Checks which screen the browser's back button closes, by calling the `popstate` listener
 * directly. The browser's globals are stubbed: listeners land in a map, and history entries go
 * nowhere. Each test opens its own screens and goes back until they are closed.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { followBackButton } from './back-button';

/**
 * Holds one listener per event type; a later one for the same type replaces the earlier.
 */
const listeners = new Map<string, () => void>();

async function goBack(): Promise<void> {
  listeners.get('popstate')!();
  await screensSettled();
}

beforeAll(async () => {
  await LocalGame.enter();
  // `followBackButton` does nothing without a `history` object, so the stubs have to be in place
  // before it is called.
  vi.stubGlobal('history', { pushState: () => {} });
  vi.stubGlobal('addEventListener', (type: string, listener: () => void) => listeners.set(type, listener));
  followBackButton();
});
afterAll(() => vi.unstubAllGlobals());

it('closes a popup without a button before the screen below', async () => {
  const { CtrlMail, CtrlTip } = DI.CtrlMgr;
  CtrlMail.openLayerMail();
  await screensSettled();
  CtrlTip.rewardGet.load({ tlCmdGoods: [{ refId: Currency.gold, number: 1 }] });
  await screensSettled();

  const open = () => [CtrlTip.rewardGet.isLoad, CtrlMail.mail.isLoad];
  // The first tap only shows all goods.
  await goBack();
  await goBack();
  // Only the popup is gone; the mail screen below needs a press of its own.
  expect(open()).toEqual([false, true]);
  await goBack();
  expect(open()).toEqual([false, false]);
});

it("closes a page that has no close button of its own, and doesn't ask to leave the game", async () => {
  const { CtrlHero, CtrlTip } = DI.CtrlMgr;
  // The question whether to leave appears through `showPanelTip`, so an empty list of calls proves
  // that it wasn't asked.
  const ask = vi.spyOn(CtrlTip, 'showPanelTip');
  CtrlHero.openLayerEquipRefineMain(DI.CacheMgr.getTlCmdHero()[0].monsterUniqueId);
  await screensSettled();
  expect(CtrlHero._equipRefineMain.isLoad).toBe(true);
  await goBack();
  expect([CtrlHero._equipRefineMain.isLoad, ask.mock.calls]).toEqual([false, []]);
});
