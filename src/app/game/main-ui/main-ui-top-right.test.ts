/*
 * Tests the bar of activity buttons and the offers that open by themselves, within a local game
 * that all tests share. The game is entered once; before each test the mock is cleared and the bar
 * loaded, and afterwards the publisher's settings are emptied. Tests change server records,
 * settings or mocks, let the clock run or send an event, and then look at the bar's buttons.
 * Records outlive a test, so several tests withdraw the buttons they have displayed.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { isPlayerIdle } from '#app/widgets/when-idle';
import { drawingOf } from '#platform/look/naming/drawn-things';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { tapAt } from '#test/headless/display';
import { playOn, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { openOffers } from './entries/offers';
import { ActButton } from './entries/view-act-button';
import type { MainUITopRight } from './main-ui-top-right';

const { CustomerService, freeGift, HUODONGZHONGXIN, JINGYINGCESHI, luckStar, panda } = eCARD_FUNCTION_TYPE;
const { Silk_Boss, SUPER_GIFT, SVIP } = eCARD_FUNCTION_TYPE;

/** Features of the server that the bar lists. */
const events = ['activity/first-charge', 'activity/seven-days', 'activity-center', 'activity/lucky-star'];
/**
 * Receives the name of each feature that the mock controller opens, so tests can check both which
 * ones opened and in what order.
 */
const opened = vi.fn();
/** Mock controller of the activities. */
const activities = {
  openSuperGiftAct: () => opened('super gift'),
  showLayerActivityShenMoWuShuang: () => opened('gods and demons'),
  crossServerRecharge: { load: () => opened('cross recharge') },
  weekPreferential: { load: () => opened('weekend') },
  openFreeGift: () => opened('free gift'),
  openFirstCharge: () => opened('first charge'),
};
/**
 * The game reads this same object, so a test can spy on its methods to change the state of the
 * guide.
 */
const guide = { isGuideRunning: () => false, isFinishAll: () => false, hasMoreSections: () => false };
let game: LocalGame;
let proxy: MainUITopRight;
let config: Record<string, unknown>;

beforeAll(async () => {
  game = await LocalGame.enter({ features: events });
  game.change(({ world }) => openActivity(world, 'luckyStar'));
  proxy = DI.CtrlMgr.CtrlMainUI.mainUITopRight;
  // Callers may pass a callback or use the promise, so the mock serves both.
  vi.spyOn(DI.CtrlMgr, 'getCtrlActivity').mockImplementation(async use => {
    use?.(activities as never);
    return activities as never;
  });
  Object.assign(DI.CtrlMgr, { CtrlGuide: guide });
  // This is the game's own settings object, not a copy, so what a test writes into it takes effect
  // in the game.
  config = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig as never;
});

beforeEach(async () => {
  opened.mockClear();
  // A test may have left the bar unloaded.
  proxy.load();
  await screensSettled();
});

afterEach(() => {
  Object.assign(config, { csOpen: '', svipOpen: '', freeGiftOpen: '', tishenActId: [] });
});

function buttons(): ActButton[] {
  // The bar has other children too, such as the button that collapses it.
  return proxy.ui!.com.children.filter(child => child instanceof ActButton);
}

const find = (functionId: number) => buttons().find(({ ref }) => ref.refId === functionId);

/**
 * Puts a display record as the server would send it. The end is in seconds, not milliseconds, and
 * without one the button has no time limit.
 */
function display(actFunctionOpenRefId: number, isShown = true, endTime?: number): void {
  game.change(({ records }) => {
    records.CmdDisplayVO.put({ actFunctionOpenRefId, display: isShown, endTime });
  });
}

it('opens even if a request is never answered', async () => {
  const request = vi.spyOn(DI.ModelMgr.ModelRecharge, 'requestTrueRechargeNum');
  // This promise never settles, so a bar that awaited it before building its buttons would stay
  // empty.
  request.mockReturnValue(new Promise(() => {}));
  // The bar is already open from beforeEach and has to be loaded anew to meet the mocked request.
  proxy.unload();
  proxy.load();
  await screensSettled();
  expect(buttons().length).toBeGreaterThan(0);
  request.mockRestore();
});

it('arranges temporary buttons in rows of six and lasting ones in a column, those of the server last', async () => {
  const more = [Silk_Boss, SUPER_GIFT, JINGYINGCESHI, panda];
  for (const functionId of more) display(functionId);
  await clock.pass(1500);
  const fold = proxy.ui!.com.tm('btn_scale');
  const places = buttons()
    .map(({ ref, x, y }) => ({ ...ref, place: [fold.x + 30 - x, y - fold.y - 30] }))
    .sort((a, b) => a.order - b.order);
  const [rows, column] = [0, 1].map(tip => places.filter(button => button.tip === tip));
  // With six or fewer, the second row would go untested.
  expect(rows.length).toBeGreaterThan(6);
  expect(rows.map(({ place }) => place)).toEqual(
    rows.map((_button, index) => [90 * ((index % 6) + 1), 100 * Math.floor(index / 6)]),
  );
  // The activity opened in beforeAll has the highest order, and its server id tells it from the
  // buttons that come from display records.
  expect(rows.at(-1)).toMatchObject({ refId: luckStar, serverActId: expect.any(String) });
  expect(column.map(({ refId, place }) => [refId, place])).toEqual([[HUODONGZHONGXIN, [0, 100]]]);
  for (const functionId of more) display(functionId, false);
  // No time passes after the records change, so the buttons must disappear at once.
  expect(more.map(find)).toEqual([undefined, undefined, undefined, undefined]);
});

it('removes a button when its time is over, until the server sends a new record', async () => {
  const send = vi.spyOn(DI.Net, 'send');
  const seconds = () => Math.floor(clock.now / 1000);
  display(Silk_Boss, true, seconds() + 3);
  // Kept in a variable, because find no longer returns the button once it has been removed.
  const button = find(Silk_Boss)!;
  await clock.pass(5000);
  expect([button.timeOut, button.destroyed, find(Silk_Boss)]).toEqual([true, true, undefined]);
  const checks = send.mock.calls.filter(
    ([request]) => request.getReqMsgProtoName() === 'CmdDisplayCheckReqMsg',
  );
  // The end of the time must lead to a single request, not one for every tick afterwards.
  expect(checks).toHaveLength(1);
  DI.DIEvent.dispatchEvent(DIEventType.ACTBUTTON_TIMEOUT);
  // The record still says that the button is displayed, so a refresh must take the past end into
  // account.
  expect(find(Silk_Boss)).toBeUndefined();
  display(Silk_Boss, true, seconds() + 60);
  expect(find(Silk_Boss)).toBeDefined();
  display(Silk_Boss, false);
});

it('shows a button for an activity of the server while it is running, and for the next one', async () => {
  const { ModelAct } = DI.ModelMgr;
  // The setting arrives as JSON text within the answer. Its id names the function whose button
  // stands for the activity.
  const settings = JSON.stringify([{ key: 'id', value: panda }]);
  const answer = { cmdActivityJson: [{ jsonName: 'pandaConfigRef', value: settings }] };
  // Other requests get undefined, so only the settings are answered.
  const load = vi.spyOn(DI.Net, 'send').mockImplementation(async request => {
    return request.getReqMsgProtoName() === 'CmdActivityJsonReqMsg' ? answer : undefined;
  });
  // Starts an activity now for the given number of seconds, waits 1.2 seconds and returns whether
  // its button is there.
  const run = async (id: string, length: number) => {
    const startTime = Math.floor(clock.now / 1000);
    game.change(({ records }) => {
      records.CmdActivitySimpleVO.put({
        id,
        cmdActivityTypeEnum: CmdActivityTypeEnum.panda,
        cmdActivityTime: { startTime, endTime: startTime + length },
        jsonNames: ['pandaConfigRef'],
      });
    });
    await clock.pass(1200);
    return !!find(panda);
  };
  expect(await run('first', 4)).toBe(true);
  // Together with the wait in run, 5.2 seconds have passed, which is more than the 4 that the
  // activity lasts.
  await clock.pass(4000);
  expect(!!find(panda)).toBe(false);
  expect(await run('second', 60)).toBe(true);
  // Both activities use the same settings name, so the entry must now belong to the second one.
  expect(ModelAct.jsonMap.get('pandaConfigRef')?.actId).toBe('second');
  load.mockRestore();
});

it('every button opens a feature', () => {
  const { ModelTask } = DI.ModelMgr;
  const rows = DI.Ref.RefMgrfunctionActOpenRef.getRefAll();
  // Comparing lists of keys instead of a count makes a failure name the rows concerned.
  expect(rows.filter(({ refId }) => !ModelTask.isBuilt(refId)).map(({ key }) => key)).toEqual([]);
});

it('every icon has a drawing', () => {
  const icons = DI.Ref.RefMgrfunctionActOpenRef.getRefAll().map(({ icon }) => icon);
  expect(icons.filter(icon => !drawingOf(icon))).toEqual([]);
});

it('keeps a button without an end', async () => {
  display(JINGYINGCESHI);
  await clock.pass(5000);
  expect(find(JINGYINGCESHI)?.timeOut).toBe(false);
  display(JINGYINGCESHI, false);
});

it('lights a button when its badge changes', async () => {
  display(panda);
  const isLit = vi.spyOn(DI.ModelMgr.ModelRedDot, 'getIsActive').mockReturnValue(true);
  // The mock alone notifies nobody; this event makes the button ask for its state again.
  DI.CtrlMgr.CtrlRedDot.eventProxy.execute(RedDotType.RDPandaAll, RedDotType.RDPandaAll);
  await clock.pass(100);
  expect(find(panda)?.tmc('红点').selectedPage).toBe('有');
  isLit.mockRestore();
  display(panda, false);
});

it('shows the publisher’s services only if he offers them', async () => {
  const look = () => {
    // Writing to the settings sends no event, so the bar is told to refresh before each look.
    DI.DIEvent.dispatchEvent(DIEventType.ACTBUTTON_TIMEOUT);
    return [CustomerService, SVIP, freeGift].map(id => !!find(id));
  };
  expect(look()).toEqual([false, false, false]);
  Object.assign(config, { csOpen: '1', svipOpen: '1' });
  // SVIP is switched on as well, but it also depends on the amount recharged, which is raised
  // below. The free gift stays away because its own setting remains empty.
  expect(look()).toEqual([true, false, false]);
  DI.ModelMgr.ModelRecharge.trueRechargeNum = 20_000;
  expect(look()).toEqual([true, true, false]);
});

it('hides some functions for reviews where payments are disabled', () => {
  const { FIRST_CHARGE } = eCARD_FUNCTION_TYPE;
  const look = () => {
    DI.DIEvent.dispatchEvent(DIEventType.ACTBUTTON_TIMEOUT);
    return [HUODONGZHONGXIN, FIRST_CHARGE].map(id => !!find(id));
  };
  config.tishenActId = [HUODONGZHONGXIN, FIRST_CHARGE];
  const canPay = vi.spyOn(DI.SDKMgr.getSDK(), 'isCanPay').mockReturnValue(true);
  // Being listed in tishenActId hides nothing as long as payment is possible.
  expect(look()).toEqual([true, true]);
  canPay.mockReturnValue(false);
  expect(look()).toEqual([false, false]);
});

it('opens the super gift once, and again for each new one, but never on review servers', () => {
  display(SUPER_GIFT, true, 1);
  display(SUPER_GIFT, true, 2);
  // The second record differs only in its end time and doesn't count as a new gift.
  expect(opened).toHaveBeenCalledTimes(1);
  // This message announces a new gift, so the offer may open again.
  const renew = () => DI.Net.eventProxy.execute('CmdPreferenceGiftUpdateBC');
  renew();
  expect(opened).toHaveBeenCalledTimes(2);
  // The property is a getter, so the spy has to replace its getter.
  const review = vi.spyOn(DI.ModelMgr.ModelPublicData, 'isTiShenServer', 'get').mockReturnValue(true);
  renew();
  expect(opened).toHaveBeenCalledTimes(2);
  review.mockRestore();
});

it('collapses the buttons, and expands them for the guide', async () => {
  await tap(proxy.ui!.com.tm('btn_scale'));
  // Leaves time for the folding to end, as buttons still moving may be visible.
  await clock.pass(400);
  expect(buttons().filter(({ visible }) => visible)).toEqual([]);
  // Only the next query finds the guide running, after which the mock returns false again.
  vi.spyOn(guide, 'isGuideRunning').mockReturnValueOnce(true);
  DI.DIEvent.dispatchEvent(DIEventType.GOTO_CITY);
  await clock.pass(400);
  expect(buttons().every(({ visible }) => visible)).toBe(true);
  expect(proxy.ui!.getGuideCom({ comType: 'FIRST_CHARGE' })).toBe(find(eCARD_FUNCTION_TYPE.FIRST_CHARGE));
});

it('opens no offer while a screen is loading', async () => {
  proxy.unload();
  await screensSettled();
  expect(isPlayerIdle()).toBe(true);
  // The promise is kept instead of awaited here, so that the state during loading can be checked.
  const loading = DI.CtrlMgr.getCtrlGuild();
  expect(isPlayerIdle()).toBe(false);
  await loading;
  expect(isPlayerIdle()).toBe(true);
  // Some screens open only after the server has answered.
  tapAt(1, 1);
  // The wait stands for a server that takes 100 milliseconds to answer; until then the player
  // counts as busy.
  const answer = DI.CtrlMgr.CtrlLoading.waitFor(clock.pass(100));
  expect(isPlayerIdle()).toBe(false);
  await answer;
  expect(isPlayerIdle()).toBe(true);
});

it('opens gifts on arrival, and other offers one at a time when the player returns', async () => {
  const { ModelAct, ModelTaskShow } = DI.ModelMgr;
  // The offers are given this object in place of the bar, which is unloaded below.
  const bar = { isValid: true };
  const functions = [eCARD_FUNCTION_TYPE.shenmowushuang, eCARD_FUNCTION_TYPE.Weekend];
  for (const functionId of functions) display(functionId);
  opened.mockClear();
  config.freeGiftOpen = '1';
  vi.spyOn(DI.Ref.RefMgrrechargeRef, 'getRefAsync').mockResolvedValue({ refId: 2101, key: 'weekend' });
  vi.spyOn(DI.Ref.RefMgrrechargeTypeRef_2101, 'getRefAll').mockReturnValue([
    { refId: 1, reward: [], count: 2 },
  ]);
  vi.spyOn(ModelAct, 'getCmdActivitySimpleVO').mockReturnValue({} as never);
  vi.spyOn(ModelAct, 'getActEndTime').mockReturnValue(Number.POSITIVE_INFINITY);
  const isReceived = vi.spyOn(ModelAct, 'getGodDemonIsReceived').mockResolvedValue(false);
  const bought = vi.spyOn(ModelAct, 'requestCmdRechargeTypeInfo').mockResolvedValue(undefined);
  const firstCharge = vi.spyOn(ModelAct, 'findUnpaidStep').mockResolvedValue(0);
  // The mock reads this variable at each request, so changing it later changes the answers.
  let status = 0;
  Object.assign(DI.ModelMgr, { ModelTaskShow: { CmdTaskListReqMsg: async () => ({ task: [{ status }] }) } });
  // The bar would open offers as well.
  proxy.unload();
  const window = DI.CtrlMgr.CtrlMail.mail;
  // Each offer opens a real window, so the player is busy until it is closed, as with a real
  // offer.
  opened.mockImplementation(() => window.load());
  /** Returns the screens that open automatically. */
  const offered = async () => {
    opened.mockClear();
    await playOn(1500);
    window.unload();
    await playOn(1500);
    return opened.mock.calls.flat();
  };
  // Opening and closing a window first imitates a player who comes back from another screen.
  const offeredOnReturn = async () => {
    window.load();
    await playOn(1500);
    window.unload();
    return offered();
  };

  const isFinished = vi.spyOn(guide, 'isFinishAll').mockReturnValue(true);
  const isTalking = vi.spyOn(guide, 'hasMoreSections').mockReturnValue(true);
  const waiting = openOffers(bar);
  // Nothing may open while the guide still has sections to come, even though it reports being
  // finished.
  expect(await offered()).toEqual([]);
  isTalking.mockReturnValue(false);
  expect(await offered()).toEqual(['free gift']);
  // The remaining offers wait for the player to return from a screen, so time alone brings none.
  expect(await offered()).toEqual([]);
  // An offer doesn't cover a screen that was opened while it was loading.
  isReceived.mockImplementationOnce(async () => {
    window.load();
    return false;
  });
  // The window opened during the check, so the offer is held back. It isn't lost: the loop below
  // expects it first.
  expect(await offeredOnReturn()).toEqual([]);
  for (const offer of ['gods and demons', 'cross recharge', 'weekend', 'first charge']) {
    expect(await offeredOnReturn()).toEqual([offer]);
  }
  // The promise resolves only after the last offer, so this also proves that none is left.
  await waiting;

  // With everything bought and claimed, the remaining offers follow at once.
  bought.mockResolvedValue({ info: { buyInfo: [{ count: 2 }] } } as never);
  isReceived.mockResolvedValue(true);
  status = 3;
  const next = openOffers(bar);
  expect(await offered()).toEqual([]);
  // Gods and demons is received and the weekend sold out, so both are skipped without using up a
  // return.
  expect(await offeredOnReturn()).toEqual(['cross recharge']);
  expect(await offeredOnReturn()).toEqual(['first charge']);
  await next;

  Object.assign(DI.ModelMgr, { ModelTaskShow });
  // A reset also drops the implementation that loads the window, which clearing the calls would
  // keep.
  opened.mockReset();
  for (const spy of [isFinished, isTalking, isReceived, bought, firstCharge]) spy.mockRestore();
});
