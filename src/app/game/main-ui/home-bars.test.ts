/*
 * Drives the bars around the home screen in a local game and reads the result from their
 * components. Changes arrive the way they do in play: as role data through `game.change`, as
 * messages or badge events through an `eventProxy`, as events through `DI.DIEvent`, or as taps and
 * drags. The tests share one `CtrlMainUI` whose bars are loaded once, so what a test leaves behind
 * is the starting point of the next.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { List } from '#platform/ui/list';
import { root } from '#platform/ui/ui-root';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlMainUI } from './ctrl-main-ui';
import { MainUILeft, MainUILeftTipType } from './main-ui-left';
import { MainUIRight } from './main-ui-right';
import { TOP_UI_RES_TYPE } from './main-ui-top';

const bars = CtrlMainUI.instance;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
  // Needs the entered game. The tests look into `ui!` of the bars, so the screens have to settle
  // first.
  bars.loadMainCityUI();
  await screensSettled();
});

describe('the top bar', () => {
  const shown = () => bars.mainUITop.ui!.com.tmc('显示').selectedPage;
  const words = (label: string) => bars.mainUITop.ui!.com.tm2(`角色资源栏.${label}`).text;

  it('reports a rise by several levels once', () => {
    const rise = vi.fn();
    DI.DIEvent.addEvent(DIEventType.PLAYER_LEVEL_UP, rise, rise);
    // The step from 1 to 4 must count as one rise, and the repeated 4 as none. The gold grows with
    // each of the three changes, by 370,368 in all; the label shows it in units of 10,000 (万).
    for (const level of [1, 4, 4]) {
      game.change(({ role }) => {
        Object.assign(role, { level, gold: (role.gold as number) + 123_456 });
      });
    }
    expect([rise.mock.calls.length, words('lb_level'), words('lb_coin')]).toEqual([1, '4', '47.03万']);
    // Removed with the same pair that was added, so that level changes in later tests don't reach
    // the mock.
    DI.DIEvent.removeEvent(DIEventType.PLAYER_LEVEL_UP, rise, rise);
  });

  it('is hidden while a battle is visible', () => {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_IN);
    // With a battle type still set, `BATTLE_OUT` alone must not bring the bar back. It returns on
    // the next `BATTLE_OUT` after the type is cleared.
    battleMgr.curShowBattleType = enumBattleType.stage;
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_OUT);
    expect(shown()).toBe('否');
    battleMgr.curShowBattleType = undefined;
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_OUT);
    expect(shown()).toBe('是');
  });

  it('opens the sources of the currencies that it shows', async () => {
    const openVip = vi.fn();
    Object.assign(DI.CtrlMgr, { CtrlVip: { openVip } });
    const from = vi.spyOn(DI.CtrlMgr.CtrlBag, 'showItemFrom').mockImplementation(() => {});
    // The same button is tapped twice. What it opens depends on the state of the bar: first the
    // VIP screen with 1, then the sources of hero experience.
    const more = bars.mainUITop.ui!.com.tm('角色资源栏.btn_addGold');
    await tap(more);
    DI.DIEvent.dispatchEvent(DIEventType.CHANGE_TOP_RES_STATE, TOP_UI_RES_TYPE.hero);
    await tap(more);
    // Puts the bar back to its normal currencies for the tests that follow.
    DI.DIEvent.dispatchEvent(DIEventType.CHANGE_TOP_RES_STATE, TOP_UI_RES_TYPE.normal);
    expect([openVip.mock.calls, from.mock.calls]).toEqual([[[1]], [[Currency.heroExperience]]]);
  });

  it('asks whether to escort a friend', () => {
    // Keeps the dialog from opening, but records its options so that both answers can be given
    // below.
    const ask = vi.spyOn(DI.CtrlMgr.CtrlTip, 'showPanelTip').mockImplementation(() => {});
    const cmdSilkFriendSelectOperateReqMsg = vi.fn();
    Object.assign(DI.ModelMgr, { ModelSilk: { cmdSilkFriendSelectOperateReqMsg } });
    const request = { friendPlayerId: 7, friendPlayerName: '云长' };
    DI.Net.eventProxy.execute('CmdSilkFriendSelectBC', request);
    const [{ tip, rightCallback, leftCallback }] = ask.mock.calls[0];
    expect(tip).toBe('您的好友<云长>在【丝绸之路】中需要您的帮助，是否同意为其护卫？');
    // The right button agrees and the left one refuses; both must pass on the friend's id from the
    // message. The callbacks get no `this`.
    rightCallback?.call(undefined);
    leftCallback?.call(undefined);
    expect(cmdSilkFriendSelectOperateReqMsg.mock.calls).toEqual([
      [7, true],
      [7, false],
    ]);
  });
});

describe('the left column', () => {
  const tips = () => [...left().com.tm('com_tip.list', List).getItemDatas()];
  const left = () => bars.createUI(MainUILeft).ui!;

  it('lists each tip once, and hides the figure when there are none', () => {
    const { buff, wife } = MainUILeftTipType;
    expect(left().com.tm('com_tip').visible).toBe(false);
    // `true` adds a tip and `false` removes it. Tips aren't counted: `wife` is added twice but
    // gone after one removal, and removing `buff` a second time does no harm. The list keeps the
    // order of arrival.
    for (const type of [wife, buff, wife]) DI.DIEvent.dispatchEvent(DIEventType.MAIN_UI_WIFE, true, type);
    expect([tips(), left().com.tm('com_tip').visible]).toEqual([[wife, buff], true]);
    for (const type of [wife, buff, buff]) DI.DIEvent.dispatchEvent(DIEventType.MAIN_UI_WIFE, false, type);
    expect([tips(), left().com.tm('com_tip').visible]).toEqual([[], false]);
  });

  it("offers the trial's buff only after the current battle", async () => {
    // The getter below reads this variable at each access, so assigning a new array is enough to
    // end the battle.
    let fights = [1];
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    Object.assign(DI.ModelMgr, {
      ModelGameCopyEndlessTrial: {
        get NowFightStageIds() {
          return fights;
        },
      },
    });
    DI.DIEvent.dispatchEvent(DIEventType.MAINUI_LEFT_TIP, 'endlessTrial_buff', true);
    await clock.pass(100);
    expect(tips()).toEqual([]);
    // No event announces the end of the battle, so the column has to notice it by itself within
    // the next 100 ms.
    fights = [];
    await clock.pass(100);
    expect(tips()).toEqual([MainUILeftTipType.buff]);
    // Taking the tip away needs no waiting, unlike offering it.
    DI.DIEvent.dispatchEvent(DIEventType.MAINUI_LEFT_TIP, 'endlessTrial_buff', false);
    expect(tips()).toEqual([]);
    Object.assign(DI.ModelMgr, { ModelGameCopyEndlessTrial });
  });
});

describe('the right column', () => {
  const column = () => bars.createUI(MainUIRight).ui!.com.tm('com');
  const keyOf = (label: string) => column().tm2(`按钮_功能_${label}`);

  it('limits the numbers of mails and friends to two digits', () => {
    // Both badges get the same 150, so the different labels below come from the buttons: mails add
    // a plus sign, friends don't.
    vi.spyOn(DI.ModelMgr.ModelRedDot, 'getIsActiveAndNumber').mockReturnValue([true, 150]);
    for (const type of [RedDotType.RDMail, RedDotType.RDFriendAll]) {
      DI.CtrlMgr.CtrlRedDot.eventProxy.execute(type, type);
    }
    expect(['邮件', '好友'].map(label => keyOf(label).tm('lb_num').text)).toEqual(['99+', '99']);
  });

  it('collapses and expands', async () => {
    const places = () => ['排行', '系统手册'].map(label => [keyOf(label).visible, keyOf(label).y]);
    const before = places();
    await tap(keyOf('更多'));
    // Gives the movement time to finish before the buttons are read.
    await clock.pass(400);
    expect(places().map(([visible]) => visible)).toEqual([false, false]);
    await tap(keyOf('更多'));
    await clock.pass(400);
    // Compares the heights as well as the visibility, so a button that comes back in the wrong
    // place fails the test.
    expect(places()).toEqual(before);
  });
});

describe('the chat button', () => {
  const chat = () => bars.mainUIChat.ui!.com.tm('按钮_功能_聊天');

  // The first pair is the drag, the second the position where the button must stop: near the upper
  // left corner, then near the lower right one.
  it.each([
    [-500, -1200, 2, 55],
    [2000, 3000, 660, 1118],
  ])('stays on the screen when it is dragged by %i, %i', (byX, byY, x, y) => {
    // Measured from the button's current place, since the second case starts where the first one
    // left it.
    const from = chat().localToGlobal(30, 30);
    root.pointerDown(0, from.x, from.y);
    root.pointerMove(0, from.x + byX, from.y + byY);
    root.pointerUp(0, from.x + byX, from.y + byY);
    expect([chat().x, chat().y]).toEqual([x, y]);
  });

  it('is hidden while the chat is open', () => {
    DI.DIEvent.dispatchEvent(DIEventType.CHAT_PANEL_STATE, true);
    expect(chat().visible).toBe(false);
    DI.DIEvent.dispatchEvent(DIEventType.CHAT_PANEL_STATE, false);
    expect(chat().visible).toBe(true);
  });
});

it('shows the small games only in the city', () => {
  DI.ModelMgr.ModelPublicData.versionData.miniGameType = 'all';
  const isShown = (view: MainCityUiType) => {
    DI.DIEvent.dispatchEvent(DIEventType.MAINCITY_TYPE_CHANGE, view);
    return bars.mainUIChat.ui!.com.tm('按钮_功能_小游戏入口').visible;
  };
  // The stage comes first, so the button has to disappear and then come back on a change of view
  // alone.
  expect([MainCityUiType.Stage, MainCityUiType.City].map(isShown)).toEqual([false, true]);
});

it('shows the bars of the march', () => {
  const names = ['mainUITop', 'mianUIBottom', 'mainUITopRight', 'mainUIChat'] as const;
  const visible = () => names.filter(name => bars[name].isVisible);
  // This call leaves only the bottom bar. The march then adds the top bar and the chat but not the
  // top right bar, which returns with `setMainUIVisible(true)`.
  bars.setMainUIVisible(false, false);
  expect(visible()).toEqual(['mianUIBottom']);
  bars.loadStageUI();
  expect(visible()).toEqual(['mainUITop', 'mianUIBottom', 'mainUIChat']);
  bars.setMainUIVisible(true);
  expect(visible()).toEqual(names);
});
