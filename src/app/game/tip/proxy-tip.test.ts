/*
 * Tests the common dialog through real taps and clicks: which callback is called and with what,
 * how questions queue, and when they are dropped or confirmed automatically. All tests share one
 * `dialog` proxy, so its queue and remembered answers outlive a test unless they are cleared.
 * `ask` opens a question and waits until the screens have settled; tests that need the moments in
 * between call `dialog.load` directly.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { setStrict } from '#platform/ui/strict';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { screensSettled, tap } from '#test/headless/screens';
import { ProxyTip, type TipParams } from './proxy-tip';

setStrict(true);
vi.spyOn(console, 'log').mockImplementation(() => {});

/**
 * A screen to lie below the dialog. It borrows the dialog's component, since only its opening and
 * closing matter.
 */
class Page extends GameLayerProxy {
  override getUIClass = () => PageView;
  override getUrl = () => 'ui://提示/组件_通用提示弹窗';
}

class PageView extends GameLayer<Page> {}

const page = UIProxyMgr.instance.addUIProxy(Page);
const dialog = UIProxyMgr.instance.addUIProxy(ProxyTip);
const shownText = () => dialog.ui?.com.tm('文本_内容').text;

async function ask(params: Partial<TipParams>): Promise<void> {
  dialog.load({ tip: '', ...params });
  await screensSettled();
}

// A dialog left open would put the next test's question in the queue instead of showing it.
// `unload` also empties the queue.
afterEach(async () => {
  if (dialog.isLoad) dialog.unload();
  await screensSettled();
});

const caller = { name: '青衫客' };

// The parameter is passed only together with a caller: caller and 3 give `[caller, 3]`, a caller
// alone gives `[caller]`, and 3 without a caller is dropped, which leaves `[undefined]`.
it.each([
  { button: '按钮_确定', side: 'right', given: { caller, param: 3 }, heard: [caller, 3] },
  { button: '按钮_取消', side: 'left', given: { caller }, heard: [caller] },
  { button: 'btn_close', side: 'close', given: { param: 3 }, heard: [undefined] },
])('$button calls its callback, and closes', async ({ button, side, given, heard }) => {
  // A regular function rather than an arrow, so that it can report the `this` it was called on.
  const answer = vi.fn(function (this: unknown, ...values: unknown[]) {
    return [this, ...values];
  });
  await ask({
    isDouble: true,
    [`${side}Callback`]: answer,
    [`${side}CallbackCaller`]: given.caller,
    [`${side}callbackParam`]: given.param,
  });
  await tap(dialog.ui!.com.tm(button));
  // One entry in the results also proves that the callback ran only once.
  expect(answer.mock.results.map(({ value }) => value)).toEqual([heard]);
  expect(dialog.ui).toBeUndefined();
});

it('calls back only once after quick taps, and calls closeCallback if it is closed from outside', async () => {
  const [rightCallback, closeCallback] = [vi.fn(), vi.fn()];
  await ask({ rightCallback, closeCallback });
  const button = dialog.ui!.com.tm('按钮_确定');
  // The first click clears `asked`, so the second finds no open question and is ignored.
  for (let taps = 0; taps < 2; taps++) button.emit('click');
  await screensSettled();
  await ask({ rightCallback, closeCallback });
  dialog.close();
  await screensSettled();
  // `[[]]` stands for one call without arguments. The confirmed question doesn't call
  // `closeCallback`; only the one closed from outside does.
  expect([rightCallback.mock.calls, closeCallback.mock.calls, dialog.isLoad]).toEqual([[[]], [[]], false]);
});

it('a double tap does not confirm the question that follows', async () => {
  // The callback asks the second question while the first dialog is still loaded, so it waits in
  // the queue until that one has closed.
  const [first, second] = [vi.fn(() => dialog.load({ tip: '二', rightCallback: second })), vi.fn()];
  await ask({ tip: '一', rightCallback: first });
  const { x, y } = middleOf(dialog.ui!.com.tm('按钮_确定'));
  tapAt(x, y);
  await clock.pass(200);
  expect(shownText()).toBe('二');
  // The same spot is tapped again when the second question is already visible.
  tapAt(x, y);
  await screensSettled();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
});

it('a question that is asked while another is open follows it, unless it is the same or the session ends', async () => {
  const closeCallback = vi.fn();
  // The repeated question is ignored because its text equals that of the open one. The other two
  // wait.
  for (const tip of ['一', '一', '二', '三']) dialog.load({ tip, closeCallback });
  await screensSettled();
  expect(shownText()).toBe('一');
  await tap(dialog.ui!.com.tm('按钮_确定'));
  expect(shownText()).toBe('二');
  // Drops the visible second question and the waiting third, hence two calls. The first was
  // already answered by the confirm button.
  dialog.unload();
  await screensSettled();
  // The callers of the two other questions are informed that they were dropped.
  expect([dialog.isLoad, closeCallback.mock.calls.length]).toEqual([false, 2]);
});

it('a question right after an answer gets an answer of its own', async () => {
  const answers: string[] = [];
  // The promise resolves on either answer, and the note tells which one it was.
  const question = (tip: string) =>
    new Promise<void>(resolve => {
      const note = (answer: string) => () => {
        answers.push(`${tip}${answer}`);
        resolve();
      };
      dialog.load({ tip, rightCallback: note('是'), closeCallback: note('关') });
    });
  void question('一').then(() => question('二'));
  await screensSettled();
  const button = dialog.ui!.com.tm('按钮_确定');
  button.emit('click');
  // Lets the `then` above run, so the second question is asked before the next click.
  await Promise.resolve();
  // The first question's dialog is still closing.
  button.emit('click');
  await screensSettled();
  expect([shownText(), answers]).toEqual(['二', ['一是']]);
  await tap(dialog.ui!.com.tm('按钮_确定'));
  expect([dialog.isLoad, answers]).toEqual([false, ['一是', '二是']]);
});

it('a question that was confirmed with "don\'t ask again" is skipped until the player logs out', async () => {
  const rightCallback = vi.fn();
  const question = { isDouble: true, showCheckBox: true, checkBoxKey: '刷新', rightCallback };
  await ask(question);
  await tap(dialog.ui!.com.tm('tg'));
  // Refusing with the box checked must not store the key, so the next `ask` opens the dialog
  // again.
  await tap(dialog.ui!.com.tm('按钮_取消'));
  await ask(question);
  expect(rightCallback).not.toHaveBeenCalled();
  await tap(dialog.ui!.com.tm('lb_tg'));
  await tap(dialog.ui!.com.tm('按钮_确定'));
  // Confirmed without opening, which makes the second call of `rightCallback`.
  await ask(question);
  expect(rightCallback).toHaveBeenCalledTimes(2);
  expect(dialog.isLoad).toBe(false);
  await ask({ ...question, checkBoxKey: '购买' });
  expect(dialog.isLoad).toBe(true);
  dialog.unload();
  dialog.clearAutoConfirmed();
  await ask(question);
  expect(rightCallback).toHaveBeenCalledTimes(2);
});

it('a question closes with its screen, a message stays', async () => {
  const isOpenAfter = async (isDouble: boolean) => {
    // The page must be open first, because the dialog looks up the screen below when it is
    // initialised.
    page.load();
    await ask({ isDouble });
    page.unload();
    await screensSettled();
    return dialog.isLoad;
  };
  // The message goes last because it stays open, and a question after it would not get a dialog of
  // its own.
  expect([await isOpenAfter(true), await isOpenAfter(false)]).toEqual([false, true]);
});
