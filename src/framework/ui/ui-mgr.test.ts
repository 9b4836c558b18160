/*
 * Drives the real screen manager headlessly through opening, closing, stacking and switching tabs,
 * and checks which screens remain and what is drawn. The fixture views append their life-cycle
 * calls to the shared `steps`, so that a test can compare the whole order at once. `load`,
 * `unload` and `switchTab` only request work, so a test awaits `screensSettled` before it looks at
 * the result, or advances `clock` to stop halfway. The manager and the proxies outlive each test:
 * `afterEach` unloads the screens, while changes to `openEffects`, `displaySize` or callbacks have
 * to be undone by the test that made them.
 */
import { Rectangle, Sprite, Texture } from 'pixi.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EngineMain } from '#engine/engine-main';
import { ResourceMgr } from '#engine/resource-mgr';
import { drawInBackground } from '#platform/look/drawings/draw-queue';
import { frames } from '#platform/time/time';
import type { ComponentData } from '#platform/ui/design-data';
import { displaySize } from '#platform/ui/display-size';
import { addPackage } from '#platform/ui/factory';
import '#platform/ui/kinds';
import { setStrict } from '#platform/ui/strict';
import { root } from '#platform/ui/ui-root';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { screensSettled } from '#test/headless/screens';
import { FW } from '../fw';
import { FWEventType } from '../fw-event-type';
import { Log } from '../log';
import { NetSocket } from '../net-socket';
import { AppLayer, AppLayerProxy } from './app-layer';
import { AppTab, AppTabProxy } from './app-tab';
import { LayerOrder } from './layer-order';
import { openEffects } from './open-effects';
import { waitForAnswer } from './pending-views';
import { UIMgr, UIMgrEventType } from './ui-mgr';
import { UIMgrConfig } from './ui-mgr-config';
import { UIProxyMgr } from './ui-proxy-mgr';

const manager = UIMgr.instance;
/**
 * The views read this variable at each call, so a test may assign a new array midway to drop the
 * steps logged so far.
 */
let steps: string[] = [];

/** A full screen that logs its life cycle. */
class Page extends AppLayerProxy<string | undefined> {
  override getUIClass(): new () => LayerPage {
    return LayerPage;
  }
  override getUrl(): string {
    return 'ui://测试/页面';
  }
}

/**
 * The view of `Page` and all its subclasses, which inherit `getUIClass`. Its containers therefore
 * all bear the name `LayerPage`, and only the proxy's class name in `note` tells the screens
 * apart.
 */
class LayerPage extends AppLayer<Page> {
  override async initAsync(): Promise<void> {
    this.note('initAsync');
    // Leaves a gap of a frame between `initAsync` and `init`, in which the steps of another screen
    // would show up if the queue let two screens open at once.
    await FW.Task.delayFrame(1);
  }
  override init(): void {
    this.note('init');
  }
  override enter(): void {
    this.note('enter');
    // `isEnter` is already true here, so this listener, the next one and the timer belong to
    // `entered` and end in `exitWrap`. If one outlived the screen, its note could turn up in the
    // exact lists of steps.
    this.listen(FW.FWEvent, FWEventType.theNextDay, () => this.note('theNextDay'));
    this.listen(NetSocket.msgEventProxy, 'reconnectOK', this.unload);
    this.toolSet.addTimer(1000, () => this.note('timer'), this);
  }
  override exit(): void {
    this.note('exit');
  }
  override release(): void {
    this.note('release');
  }
  override becomeTop(): void {
    this.note('becomeTop');
  }
  override onReload(params?: string): void {
    this.note(`onReload ${params}`);
  }
  note(step: string): void {
    steps.push(`${this.proxy.className} ${step}`);
  }
}

class Second extends Page {}

class Dialog extends Page {
  override getUrl(): string {
    return 'ui://测试/弹窗';
  }
}

class Question extends Dialog {}

class Poster extends Page {
  override getUrl(): string {
    return 'ui://测试/海报';
  }
}

class Tab extends AppTabProxy<string> {
  override getUIClass(): new () => TabView {
    return TabView;
  }
  override getUrl(): string {
    return 'ui://测试/分页';
  }
}

/**
 * A tab with the design of a full page, including `isFull`. Only its `parent` then keeps
 * `comCreated` from moving it below the notch a second time.
 */
class FullTab extends Tab {
  override getUrl(): string {
    return 'ui://测试/页面';
  }
}

class TabView extends AppTab<Tab> {
  override init(name: string): void {
    steps.push(`tab ${name} init`);
  }
  override enter(name: string): void {
    steps.push(`tab ${name} enter`);
  }
  override exit(): void {
    // Unlike `init` and `enter`, `exit` and `release` get no parameters, so the name comes from
    // the proxy.
    steps.push(`tab ${this.proxy.initParams} exit`);
  }
  override release(): void {
    steps.push(`tab ${this.proxy.initParams} release`);
  }
}

/**
 * These are the manager's own instances, so that results can be compared by identity, even for a
 * panel that is added by its class. The names must stay in the order of the classes.
 */
const [page, second, dialog, question, poster] = [Page, Second, Dialog, Question, Poster].map(type =>
  UIProxyMgr.instance.proxyOf(type),
);

const button: ComponentData = { width: 50, height: 50, as: 'button', children: [] };
/**
 * The keys are the last part of the URLs in `getUrl`. `isToFull` makes a component fill its
 * container, `isToCenter` keeps it centred when sizes change, and `isFull` lets a page make room
 * for the notch.
 */
const designs: Record<string, ComponentData> = {
  页面: {
    width: 720,
    height: 1280,
    userData: { isToFull: 1, isFull: 1 },
    children: [{ kind: 'component', name: 'tabPage', component: button, box: [0, 100, 720, 1000] }],
  },
  弹窗: {
    width: 400,
    height: 300,
    userData: { isToCenter: 1, closeBtn: 'btn_close' },
    transitions: {
      arrive: { auto: 1, steps: [{ at: 0, duration: 1, from: { alpha: 0 }, to: { alpha: 1 } }] },
    },
    children: [{ kind: 'component', name: 'btn_close', component: button, box: [350, 0, 50, 50] }],
  },
  海报: { width: 720, height: 1280, skin: 'panel', userData: { isToFull: 1 }, children: [] },
  分页: { width: 300, height: 300, children: [] },
};

beforeEach(() => {
  setStrict(true);
  for (const method of ['log', 'error'] as const) vi.spyOn(Log.instance, method).mockImplementation(() => {});
  vi.spyOn(ResourceMgr, 'loadJson').mockResolvedValue({ d: {} });
  addPackage('测试', designs);
  steps = [];
});

afterEach(async () => {
  // Closing is queued too. Without the wait it would run into the next test and log into its
  // `steps`. The mocks are restored last, so that the closing screens still run with them.
  manager.unLoadAll(true);
  await screensSettled();
  vi.restoreAllMocks();
});

/** Returns the names of the drawn screens, the lowest first. */
function seen(): string[] {
  // Children are drawn in their order, hence the lowest first. The shade appears among the screens
  // as `background`, so its position tells what it dims.
  const [layer] = root.children.filter(({ name }) => name === 'UIMgr') as (typeof root)[];
  return layer.children.filter(({ shown }) => shown).map(({ name }) => name);
}

/** Adds a square picture to a screen whose texture isn't drawn yet. Returns a function that completes it. */
function showUndrawn({ ui }: Page, width: number): () => void {
  // `orig` gives the sprite its final size although nothing is drawn yet, so that a test can
  // choose between a small picture and one that nearly fills the screen.
  const sprite = new Sprite(
    new Texture({ source: Texture.EMPTY.source, orig: new Rectangle(0, 0, width, width) }),
  );
  ui!.container.view.addChild(sprite);
  // Does nothing until the drawing job starts, because only the job's promise provides the real
  // function.
  let finish = (): void => {};
  drawInBackground(() => new Promise(resolve => (finish = resolve)));
  return () => {
    // The texture is replaced before the job ends, so that whoever waits for the job finds the
    // picture complete.
    sprite.texture = Texture.WHITE;
    finish();
  };
}

describe('opening and closing', () => {
  it('happens one after another in the order requested', async () => {
    const events: string[] = [];
    for (const type of [UIMgrEventType.onLoad, UIMgrEventType.onUnload] as const) {
      // `events` also serves as the caller of both listeners, so that one `removeCallerListener`
      // at the end removes them together.
      manager.setEvent(type, events, proxy => events.push(`${UIMgrEventType[type]} ${proxy.className}`));
    }
    page.load();
    second.load();
    page.unload();
    await screensSettled();
    // `page` is opened completely although its `unload` was requested before it was built: a later
    // request doesn't cancel an earlier one, it waits for its turn.
    expect(steps).toEqual([
      'Page initAsync',
      'Page init',
      'Page enter',
      'Second initAsync',
      'Second init',
      'Second enter',
      'Page exit',
      'Page release',
      'Second becomeTop',
    ]);
    expect(events).toEqual(['onLoad Page', 'onLoad Second', 'onUnload Page']);
    expect([manager.getUILen(), manager.getProxyByName('Second'), page.ui]).toEqual([1, second, undefined]);
    manager.eventProxy.removeCallerListener(events);
  });

  it('shows screens that open together at the same time, once their pictures are drawn', async () => {
    openEffects.enabled = true;
    const alphas = () => [page, question].map(({ ui }) => ui?.container.alpha);
    page.load();
    question.load();
    let finish = (): void => {};
    // `page` was requested first, so its `init` uses up the replacement and `question` runs the
    // real one. At that moment the container exists but hasn't been shown.
    vi.spyOn(LayerPage.prototype, 'init').mockImplementationOnce(() => (finish = showUndrawn(page, 50)));
    await clock.until(() => question.ui?.isEnter);
    await clock.pass(600);
    // `question` has nothing left to draw, yet it stays transparent because it opens together with
    // `page`.
    expect(alphas()).toEqual([0, 0]);
    finish();
    await screensSettled();
    // The container's alpha belongs to the opening effect, the component's to the `arrive`
    // transition of the design. A low value shows that the transition didn't run on while the
    // screen was still hidden.
    expect(question.ui?.com.alpha, 'how far it has come in').toBeLessThan(0.5);
    await clock.pass(300);
    expect(alphas()).toEqual([1, 1]);
    openEffects.enabled = false;
  });

  it.each([
    ['at once when others still draw', undefined, 100],
    ['without small pictures after a while', 50, 900],
    ['with its ground only', 700, 5200],
  ])('shows a screen %s', async (_rule, width, time) => {
    openEffects.enabled = true;
    page.load();
    await clock.until(() => page.ui);
    // Neither branch ever completes its drawing: the function returned by `showUndrawn` is
    // dropped, and the other promise never resolves. So the screen can appear only because a rule
    // stops waiting.
    if (width) showUndrawn(page, width);
    else drawInBackground(() => new Promise(() => {}));
    await clock.until(() => page.ui?.isEnter);
    const begin = clock.now;
    await clock.until(() => page.ui!.container.alpha === 1);
    // The screen must appear in the last 200 ms before `time`, so for 900 between 700 and 900 ms
    // after `enter`. For 100 the lower bound is negative and only the upper one matters.
    expect(clock.now - begin).toBeGreaterThan(time - 200);
    expect(clock.now - begin).toBeLessThan(time);
    openEffects.enabled = false;
  });

  it("waits for the answers to the screen's own requests, and for no others", async () => {
    openEffects.enabled = true;
    const { initAsync } = LayerPage.prototype;
    const init = vi.spyOn(LayerPage.prototype, 'initAsync');
    let answer = (): void => {};
    // `waitForAnswer` is called while the screen is being built, which ties the request to it.
    // `initAsync` itself doesn't wait for longer than the test's answer, and the container stays
    // transparent until then.
    init.mockImplementationOnce(async () => waitForAnswer(new Promise<void>(resolve => (answer = resolve))));
    page.load();
    await clock.until(() => page.ui?.isEnter);
    await clock.pass(400);
    expect(page.ui!.container.alpha).toBe(0);
    answer();
    await screensSettled();
    expect(page.ui!.container.alpha).toBe(1);

    const report = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
    // This build never ends, so the manager gives up and reports it. The next request is then made
    // while no screen is being built, and `question` must appear without waiting for it, even
    // after such a failure.
    init.mockImplementationOnce(() => new Promise(() => {}));
    second.load();
    await clock.until(() => report.mock.calls.length);
    init.mockImplementation(initAsync);
    waitForAnswer(new Promise(() => {}));
    question.load();
    await clock.until(() => question.ui?.isEnter);
    await clock.pass(200);
    expect(question.ui!.container.alpha).toBe(1);
    openEffects.enabled = false;
  });

  it('keeps a screen until the one that replaces it is visible', async () => {
    openEffects.enabled = true;
    page.load();
    await screensSettled();
    second.load();
    page.unload();
    await clock.until(() => second.ui);
    const finish = showUndrawn(second, 50);
    await clock.until(() => second.ui?.isEnter);
    await clock.pass(200);
    // `page` was asked to close long ago, but stays opaque as long as its successor has an undrawn
    // picture. Once that is finished, `page.ui` is gone and its alpha reads `undefined`.
    expect([page, second].map(({ ui }) => ui?.container.alpha)).toEqual([1, 0]);
    finish();
    await screensSettled();
    expect([page, second].map(({ ui }) => ui?.container.alpha)).toEqual([undefined, 1]);
    openEffects.enabled = false;
  });

  it("moves pages below a phone's notch, once for all their tabs", async () => {
    vi.spyOn(EngineMain, 'isNeedLiuHaiAdjust').mockReturnValue(true);
    vi.spyOn(EngineMain, 'liuhaiHeight', 'get').mockReturnValue(44);
    page.load();
    page.addTab(FullTab, 'a');
    page.switchTab(FullTab);
    await screensSettled();
    expect([page.ui!.com.y, page.ui!.com.height]).toEqual([44, displaySize.height - 44]);
    // Only the page moves, from 0 to 44, and loses 44 in height. The tab lies inside it and would
    // otherwise be shifted twice. The bar that fills the gap was added to the container last.
    expect(page.ui!.runingTab!.com.y).toBe(0);
    expect(page.ui!.container.children.at(-1)).toMatchObject({ y: 0, height: 44 });
  });

  it('moves an open screen to the top and passes it new parameters', async () => {
    page.load('a');
    second.load();
    // The parameters equal those of the first `load`, so `reloadWrap` returns early and the call
    // only changes the order. With `b` it is the other way round: the page is already on top, and
    // `onReload` is the only step.
    page.load('a');
    await screensSettled();
    expect(manager.getRunningByNotRedsident()).toBe(page);
    steps = [];
    page.load('b');
    await screensSettled();
    expect(steps).toEqual(['Page onReload b']);
  });

  it('calls the callbacks when a screen ends, and closes its panels with it', async () => {
    const [closed, released] = [vi.fn(), vi.fn()];
    page.setCloseCallBack(closed, page);
    page.setReleaseCallBack(page, released, 3);
    page.load();
    page.addPanel(Dialog, 'x');
    await screensSettled();
    expect([dialog.parent, dialog.ui?.isEnter]).toEqual([page, true]);
    expect(closed).not.toHaveBeenCalled();
    page.unload();
    await screensSettled();
    expect(manager.getUILen()).toBe(0);
    // The callback for closing runs with `page` as `this`, the one for the release gets the extra
    // argument 3.
    expect([closed.mock.contexts, released.mock.calls]).toEqual([[page], [[3]]]);
    // The proxy is used again by later tests, which would otherwise call these functions too.
    page.setCloseCallBack(null);
    page.setReleaseCallBack(null, null);
  });

  it('`unLoadAll` also closes screens that are still opening', async () => {
    page.load();
    await screensSettled();
    second.load();
    // Turns a single frame by hand and lets the pending promises run, which stops `second` between
    // its creation and `init`. The next check makes sure of that state, without which the test
    // would prove nothing.
    frames.turn(16);
    await new Promise(setImmediate);
    expect([second.ui?.isInit, manager.isWorking()]).toEqual([false, true]);
    dialog.load('x');
    manager.unLoadAll();
    // Requested after `unLoadAll`, so it must survive, while `dialog`, still waiting in the queue,
    // must never open.
    question.load('y');
    await screensSettled();
    expect(manager.getAllRunning()).toEqual([question]);
    expect([page, second, dialog, question].map(({ isLoad }) => isLoad)).toEqual([false, false, false, true]);
  });

  it('notifies a screen afterwards if the connection was restored while it was being built', async () => {
    // The event fires before `enter` has added the listener for it. The screen can close only if
    // it is notified again once it is open.
    vi.spyOn(LayerPage.prototype, 'initAsync').mockImplementationOnce(async () => {
      NetSocket.msgEventProxy.execute('reconnectOK');
    });
    page.load();
    await screensSettled();
    expect([page.isLoad, manager.getUILen()]).toEqual([false, 0]);
  });

  it('only logs an error when a screen is closed that is not open', async () => {
    page.unload();
    await screensSettled();
    expect(Log.instance.error).toHaveBeenCalledWith(
      '[UIMgr]',
      '当前proxy不在UIMgr内，检查是不是没有通过UIMgr管理',
      'Page',
    );
  });
});

describe('a screen that fails', () => {
  const report = vi.fn();
  beforeEach(() => {
    // `restoreAllMocks` doesn't undo a stubbed global, hence the separate `unstubAllGlobals`. The
    // mock is shared by the whole group, so its calls are cleared for each test.
    vi.stubGlobal('reportError', report);
    report.mockClear();
  });
  afterEach(() => vi.unstubAllGlobals());

  it.each([
    ['initAsync', () => Promise.reject(new Error('broken'))],
    ['init', () => expect.fail('broken')],
    ['enter', () => expect.fail('broken')],
    ['initAsync', () => new Promise<void>(() => {})],
  ] as const)(
    'to open in %s is taken away, the player is told and the next one opens',
    async (step, fail) => {
      const showTip = vi.spyOn(FW, 'showTip');
      // Only the first call fails. The second call is that of `second`, which shows that the queue
      // goes on after the failure, also in the row whose promise never settles.
      const failing = vi.spyOn(LayerPage.prototype, step).mockImplementationOnce(fail as () => never);
      page.load();
      second.load();
      await screensSettled(1000);
      expect(failing).toHaveBeenCalledTimes(2);
      expect([page.isLoad, page.ui, seen()]).toEqual([false, undefined, ['LayerPage']]);
      expect(manager.getAllRunning()).toEqual([second]);
      expect([showTip.mock.calls.length, report.mock.calls.length]).toEqual([1, 1]);
    },
  );

  it('to load its tables does not open', async () => {
    const showTip = vi.spyOn(FW, 'showTip');
    vi.spyOn(FW, 'preloadTables').mockResolvedValueOnce(false);
    page.load();
    page.addTab(Tab, 'a', 'a');
    page.switchTab(Tab, 'a');
    await screensSettled();
    expect([page.getTab(Tab, 'a')?.ui, showTip.mock.calls.length]).toEqual([undefined, 1]);
    // The tables failed to load only once. A failed attempt must leave the tab in a state in which
    // switching to it again builds it.
    page.switchTab(Tab, 'a');
    await screensSettled();
    expect(page.getTab(Tab, 'a')?.ui?.isVisible).toBe(true);
  });

  it('to close is removed all the same', async () => {
    // The error leaves `exitWrap` after `isEnter` has become false, and its `finally` still ends
    // the listeners. The release has to follow nevertheless, or the view would stay on the screen.
    vi.spyOn(LayerPage.prototype, 'exit').mockImplementationOnce(() => expect.fail('broken'));
    page.load();
    page.unload();
    second.load();
    await screensSettled();
    expect(manager.getAllRunning()).toEqual([second]);
    expect([seen(), report.mock.calls.length]).toEqual([['LayerPage'], 1]);
  });

  it('in `onVisibleChanged` is open all the same', async () => {
    // `updateVisible` guards this call, so the error is reported, but `enterWrap` runs to its end
    // and `onLoad` is still sent.
    vi.spyOn(LayerPage.prototype, 'onVisibleChanged').mockImplementationOnce(() => expect.fail('broken'));
    const opened = vi.fn();
    manager.setEvent(UIMgrEventType.onLoad, null, opened);
    page.load();
    await screensSettled();
    expect([opened.mock.calls, report.mock.calls.length]).toEqual([[[page]], 1]);
    manager.removeEvent(UIMgrEventType.onLoad, null, opened);
  });

  it('to leave a tab still shows the next tab, and closes', async () => {
    // Fails at every call, not just once: first when `a` is left for `b`, then when `b` is left
    // because the page closes. That makes the two reports expected at the end.
    vi.spyOn(TabView.prototype, 'exit').mockImplementation(() => expect.fail('broken'));
    page.load();
    for (const name of ['a', 'b']) page.addTab(Tab, name, name);
    page.switchTab(Tab, 'a');
    await screensSettled();
    page.switchTab(Tab, 'b');
    await screensSettled();
    expect(['a', 'b'].map(name => page.getTab(Tab, name)?.ui?.isVisible)).toEqual([false, true]);
    steps = [];
    page.unload();
    await screensSettled();
    expect(steps).toContain('Page exit');
    expect(report).toHaveBeenCalledTimes(2);
  });
});

describe('layers', () => {
  it('a dialog lies above the dialog from which it was opened, also if that one lies above other dialogs', async () => {
    // Puts `question` on a higher level than `dialog` would have by itself. `dialog` must still
    // end up above it, since it was opened from there, and loading `question` again brings that
    // one back to the top.
    vi.spyOn(question, 'getSortOrder').mockReturnValue(LayerOrder.EjectLevelP);
    question.load();
    await screensSettled();
    dialog.load();
    await screensSettled();
    expect(manager.getAllRunning()).toEqual([question, dialog]);
    question.load();
    await screensSettled();
    expect(manager.getAllRunning()).toEqual([dialog, question]);
  });

  it.each([
    { name: 'a full screen hides what lies below', answers: {}, expected: [false, true] },
    {
      name: 'except for what stays under full screens',
      answers: { isFullEffectShow: false },
      expected: [true, true],
    },
    {
      name: 'unless it hides everything',
      answers: { isFullEffectShow: false, whenFullEffectEverything: true },
      expected: [false, true],
    },
  ])('$name', async ({ answers, expected }) => {
    // An answer that a row leaves out gets the value of an ordinary full screen.
    const { isFullEffectShow = true, whenFullEffectEverything = false } = answers as Record<string, boolean>;
    vi.spyOn(page, 'isFullEffectShow').mockReturnValue(isFullEffectShow);
    vi.spyOn(second, 'whenFullEffectEverything').mockReturnValue(whenFullEffectEverything);
    page.load();
    second.load();
    await screensSettled();
    expect([page, second].map(({ ui }) => ui?.isVisible)).toEqual(expected);
    // Hiding the upper screen uncovers the lower one at once, without waiting for the queue. It is
    // shown again under the same key, `story`.
    second.setVisible(false, 'story');
    expect([page, second].map(({ ui }) => ui?.isVisible)).toEqual([true, false]);
    second.setVisible(true, 'story');
    expect([page, second].map(({ ui }) => ui?.isVisible)).toEqual(expected);
  });

  it('one shade dims everything below the topmost dialog, and a tap on it closes that dialog', async () => {
    dialog.load();
    page.load();
    question.load();
    await screensSettled();
    // `dialog` was loaded before `page` but lies above it, otherwise the full screen would hide
    // it. From the lowest up: `page`, `dialog`, the shade, `question`.
    expect(seen()).toEqual(['LayerPage', 'LayerPage', 'background', 'LayerPage']);
    const closed = vi.spyOn(manager, 'unload');
    const tapBeside = async () => {
      // The dialog is 400 by 300 in the middle of 720 by 1280, so this point lies beside it. Two
      // fingers tap at once, and that must close only one dialog, not also the one below.
      for (const finger of [0, 1]) tapAt(20, 20, finger);
      await screensSettled();
    };
    question.ui!.blackClose = false;
    await tapBeside();
    expect(manager.getUILen()).toBe(3);
    question.ui!.blackClose = undefined;
    await tapBeside();
    expect(question.isLoad).toBe(false);
    expect(seen()).toEqual(['LayerPage', 'background', 'LayerPage']);
    await tapBeside();
    expect([seen(), UIMgrConfig.instance.getBackground().visible]).toEqual([['LayerPage'], false]);
    // Three rounds of taps, but two closings: the first round was refused by `blackClose`, and the
    // second finger never counted.
    expect(closed).toHaveBeenCalledTimes(2);
  });
});

it("a screen's background takes no taps for the screen below", async () => {
  page.load();
  await screensSettled();
  const tapped = vi.fn();
  page.ui!.com.tm('tabPage').setClick(tapped);
  // The point lies inside `tabPage`, so this tap counts. The same tap after `poster` has opened
  // must not: the poster has no children, so only its background can stop it.
  tapAt(360, 640);
  poster.load();
  await screensSettled();
  tapAt(360, 640);
  expect(tapped).toHaveBeenCalledOnce();
});

it('a window stays centred when it or the display is resized', async () => {
  const middle = () => middleOf(dialog.ui!.com);
  page.load();
  dialog.load();
  await screensSettled();
  // Changing the height fires `sizeChanged`, which centres the window again. The middle stays at
  // half of 720 by 1280.
  dialog.ui!.com.height = 500;
  expect(middle()).toEqual({ x: 360, y: 640 });
  displaySize.height = 1600;
  FW.FWEvent.dispatchViewResizeEvent();
  expect([middle(), page.ui!.com.height]).toEqual([{ x: 360, y: 800 }, 1600]);
  // The size is shared with the other tests, and the event lets the open screens follow it back.
  displaySize.height = 1280;
  FW.FWEvent.dispatchViewResizeEvent();
});

describe('tabs', () => {
  it('are built when first shown, left for another tab and released with their screen', async () => {
    page.load();
    for (const name of ['a', 'b', 'c']) page.addTab(Tab, name, name);
    page.switchTab(Tab, 'a');
    // Follows before the first switch has been carried out, so `a` is skipped and never built.
    page.switchTab(Tab, 'b');
    await screensSettled();
    expect(page.ui?.runingTab?.parent).toBe(page.ui);
    expect(page.getTab(Tab, 'a')?.getTabUI()).toBeUndefined();
    // The design of the tab is only 300 high; 1000 is the height of the page's `tabPage`, which
    // the tab fills.
    expect(page.getTab(Tab, 'b')?.getTabUI()?.com.height).toBe(1000);
    page.switchTab(Tab, 'c');
    await screensSettled();
    page.switchTab(Tab, 'b');
    await screensSettled();
    // A panel opened from a tab belongs to the screen, not to the tab.
    expect(page.getTab(Tab, 'b')?.addPanel(Dialog, 'x').parent).toBe(page);
    page.removeTab(Tab, 'c');
    await screensSettled();
    page.unload();
    await screensSettled();
    // `c` was already left when it is removed, so it is released without another `exit`. `b` is
    // initialised once although it is shown twice.
    expect(steps.filter(step => step.startsWith('tab')).join(', ')).toBe(
      [
        'tab b init, tab b enter',
        'tab b exit, tab c init, tab c enter',
        'tab c exit, tab b enter',
        'tab c release',
        'tab b exit, tab b release',
      ].join(', '),
    );
    expect(page.getTabMap().size).toBe(0);
  });
});
