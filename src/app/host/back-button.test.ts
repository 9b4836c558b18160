import { afterAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { followBackButton } from './back-button';

afterAll(() => vi.unstubAllGlobals());

it('closes a popup without a button before the screen below', async () => {
  await LocalGame.enter();
  const listeners = new Map<string, () => void>();
  vi.stubGlobal('history', { pushState: () => {} });
  vi.stubGlobal('addEventListener', (type: string, listener: () => void) => listeners.set(type, listener));
  followBackButton();
  const { CtrlMail, CtrlTip } = DI.CtrlMgr;
  CtrlMail.openLayerMail();
  await screensSettled();
  CtrlTip.rewardGet.load({ tlCmdGoods: [{ refId: Currency.gold, number: 1 }] });
  await screensSettled();

  const goBack = async () => {
    listeners.get('popstate')!();
    await screensSettled();
    return [CtrlTip.rewardGet.isLoad, !!CtrlMail.mail.isLoad];
  };
  // The first tap only shows all goods.
  await goBack();
  expect(await goBack()).toEqual([false, true]);
  expect(await goBack()).toEqual([false, false]);
});
