/*
 * Plays the campaign's screens against one local game: the tests change the server's records, open
 * a screen by name, tap its buttons and read what it shows. The game is entered once and keeps its
 * state, so the order of the tests matters: those about quick fights build on the fights that an
 * earlier one has used up. Screens, in contrast, are unloaded after each test. Where a double
 * claim is possible, the server's answer is held back, so that the second tap comes while the
 * first request is still pending.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { hour } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { openScreen, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';
import { CtrlStage } from './ctrl-stage';

const { HERO_FORMATION_CLOSE, HERO_FORMATION_NORMAL_CLOSE } = DIEventType;
const stages = CtrlStage.instance;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
});

// Only the screens are closed here. Levels, stages and counters in `game` carry over to the next
// test.
afterEach(async () => {
  for (const proxy of stages.tmUI.values()) if (proxy.isLoad) proxy.unload();
  await screensSettled();
});

/** Sets the stage that the player fights next, from 1. */
function standBefore(stage: number, level = 99): void {
  const { ModelStage } = DI.ModelMgr;
  game.change(({ records, role }) => {
    role.level = level;
    // Stages count from 1 but indexes from 0, so the stage to fight has the index `stage - 1` and
    // the one before it `stage - 2`. For stage 1 that is -1, which has no id, and the current
    // stage becomes 0.
    Object.assign(records.CmdMainStageVO.get(), {
      currentStageId: ModelStage.getStageMainRefIdWithIndex(stage - 2) ?? 0,
      battleStageId: ModelStage.getStageMainRefIdWithIndex(stage - 1),
    });
  });
}

async function open(name: string): Promise<Component> {
  const proxy = stages.tmUI.get(name)!;
  return openScreen(proxy);
}

describe('the challenge', () => {
  const openLineUp = vi.fn();
  const challenge = vi.fn(async () => {});

  // Both mocks are shared by the tests of this group, so their calls are cleared; otherwise a call
  // from one test would count in the next.
  beforeEach(() => {
    vi.spyOn(DI.CtrlMgr.CtrlHero.heroFormation, 'load').mockImplementation(openLineUp);
    vi.spyOn(DI.ModelMgr.ModelStage, 'startChallenge').mockImplementation(challenge);
    openLineUp.mockClear();
    challenge.mockClear();
  });

  it('shows the next stage, or the level that it requires', async () => {
    standBefore(1);
    const button = (await open('StageBottom')).tm('btn_challenge');
    expect(button.text).toBe('第1关');
    // The screen stays open while the records change, so this also checks that the button follows
    // them. Stage 35 needs level 21, one more than the player has.
    standBefore(35, 20);
    expect(button.text).toBe('21级可挑战');
    await tap(button);
    expect([game.tips, openLineUp.mock.calls]).toEqual([['主公达到21级可挑战'], []]);
  });

  it('starts after the opened line-up is saved, and only then', async () => {
    standBefore(3);
    const button = (await open('StageBottom')).tm('btn_challenge');
    // A saved line-up sends two events, first the one for saving and then the one for closing.
    // Without saving, only the second is sent.
    const close = (saved: boolean) => {
      if (saved) DI.DIEvent.dispatchEvent(HERO_FORMATION_CLOSE, false);
      DI.DIEvent.dispatchEvent(HERO_FORMATION_NORMAL_CLOSE);
    };
    // Saving a line-up that wasn't opened from this button must not start a battle.
    close(true);
    await tap(button);
    // Closing without saving gives up the challenge, so the save that follows belongs to something
    // else and must not start it either.
    close(false);
    close(true);
    expect(challenge).not.toHaveBeenCalled();
    // A double tap starts only one battle.
    await tap(button);
    await tap(button);
    close(true);
    expect(challenge.mock.calls).toEqual([[DI.ModelMgr.ModelStage.getBattleStageId(), true]]);
  });

  it('is over after the last stage', async () => {
    standBefore(120);
    game.change(({ records }) => {
      records.CmdMainStageVO.get().passTime = 1;
    });
    // `passTime` decides here: with 1, the tap only shows the tip that all stages are done. It is
    // set back to 0 afterwards because later tests use the same records.
    await tap((await open('StageBottom')).tm('btn_challenge'));
    expect(game.tips).toContain('已通关所有主线关卡');
    game.change(({ records }) => {
      records.CmdMainStageVO.get().passTime = 0;
    });
  });
});

it('badges are updated right after a victory', async () => {
  standBefore(1);
  const com = await open('StageBottom');
  // The badges are switched on without any event of their own. Only the change of stage in the
  // next line can make the open screen read them again.
  const isLit = vi.spyOn(DI.ModelMgr.ModelRedDot, 'getIsActive').mockReturnValue(true);
  standBefore(2);
  const buttons = ['btn_quickFight', 'btn_challenge'];
  expect(buttons.map(name => com.tm2(name).tmc('红点').selectedPage)).toEqual(['有', '有']);
  isLit.mockRestore();
});

describe('the list of chapters', () => {
  const nameOf = (com: Component) => com.tm('text_title').text;

  it('selects the next reward, and shows only a few chapters ahead', async () => {
    standBefore(31);
    await DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.Chapter]);
    const com = await open('StageChapter');
    const list = com.tm('list_node', List);
    const nodes = list.children as Component[];
    const lit = () => nodes.map(node => node.tmc('亮').selectedPage);
    expect(nameOf(com)).toBe('黄巾乱起');
    // The team is at the end of the third chapter, but hasn't won it yet.
    expect(lit()).toEqual(['是', '是', '否', '否', '否', '否']);

    await tap(com.tm('按钮_空'));
    expect(nameOf(com)).toBe('洛阳惊变');
    // The sixth chapter is too far ahead: tapping it shows a tip and leaves the title as it was.
    // The fifth can be selected although it isn't lit.
    list.scrollToView(5);
    await tap(nodes[5]);
    expect([nameOf(com), game.tips]).toEqual(['洛阳惊变', ['通过更多出征关卡解锁']]);
    await tap(nodes[4]);
    expect(nameOf(com)).toBe('北定辽东');
  });
});

it('a player pays for quick fights after the free one, and then gets some from the world level', async () => {
  standBefore(12, 15);
  vi.spyOn(DI.SDKMgr, 'getSDK').mockReturnValue({ isCanPay: () => false } as never);
  const com = await open('StageQuickFight');
  const button = com.tm2('btn_speedUp');
  const collected = vi.spyOn(DI.CtrlMgr.CtrlTip, 'showShouJiAni').mockResolvedValue(true);
  const fight = async () => {
    // Read before the tap, so each row holds the state in which the fight was offered. A paid
    // fight adds the text of its question as a fourth entry; the free one opens no question and
    // has only three.
    const state = [com.tm('text_count').text, button.tmc('免费').selectedPage, button.tm('title').text];
    await tap(button);
    const question = UIMgr.instance.getProxyByName('ProxyTip')?.ui?.com;
    if (question) {
      state.push(question.tm('文本_内容').text);
      await tap(question.tm('按钮_确定'));
    }
    // The popup with the income covers everything.
    await tap(screen('StageIncome'));
    return state;
  };
  // The fights run one after another, since each `await` finishes before the next begins. The
  // first is free, the second costs 50 and the third 75, and the count falls from 3 to 1 before
  // the last.
  expect([await fight(), await fight(), await fight()]).toEqual([
    ['3次', '是', '50加速'],
    ['2次', '否', '50加速', '是否花费50元宝快速作战？'],
    ['1次', '否', '75加速', '是否花费75元宝快速作战？'],
  ]);
  expect(collected).toHaveBeenCalledWith(expect.anything(), 'gold');
  expect(button.tmc('免费').selectedPage).toBe('不足');
  expect(com.tmc('显示世界次数按钮').selectedPage).toBe('显示');
});

// Needs the test above, which has used up the three fights; that is why the button for the world
// level is visible at the start.
it('a higher level ends the quick fights from the world level', async () => {
  const com = await open('StageQuickFight');
  expect(com.tmc('显示世界次数按钮').selectedPage).toBe('显示');
  game.change(({ role }) => Object.assign(role, { level: 99 }));
  DI.DIEvent.dispatchEvent(DIEventType.PLAYER_LEVEL_UP);
  await screensSettled();
  expect(com.tmc('显示世界次数按钮').selectedPage).toBe('隐藏');
  // Returns the player to level 15 and requests the data again, because the next test expects the
  // button to be visible once more.
  standBefore(12, 15);
  await DI.ModelMgr.ModelStage.requestCmdMainInfo();
});

it('a new day resets quick fights and online rewards, also for a player who stays online', async () => {
  const { ModelStage } = DI.ModelMgr;
  const top = await open('StageTopRight');
  const com = await open('StageQuickFight');
  const shown = () => [
    top.tm('btn_online_reward').visible,
    com.tm('text_count').text,
    com.tmc('显示世界次数按钮').selectedPage,
  ];
  // The player has used up both.
  ModelStage.onlineReceivedId = DI.Ref.RefMgronlineRewardRef.getRefAll().map(({ refId }) => refId);
  await clock.pass(1000);
  expect(shown()).toEqual([false, '0次', '显示']);
  await game.nextDay();
  expect(shown()).toEqual([true, '3次', '隐藏']);
});

it("time during which the device slept doesn't count for online rewards", async () => {
  const top = await open('StageTopRight');
  const next = () => top.tm('btn_online_reward.lb_timer').text;
  game.goTo(clock.now + 3 * hour);
  await clock.pass(1000);
  expect(next()).toBe('可领取');
  // Until the reconnection the label counts the three hours and calls the reward ready. Afterwards
  // the time is corrected, and the reward has to be waited for again.
  DI.Net.eventProxy.execute('reconnectOK');
  await clock.pass(1000);
  expect(next()).not.toBe('可领取');
});

it('claims an online reward once if the player then taps the button for all rewards', async () => {
  const { ModelTime } = DI.ModelMgr;
  // The time online moves on in small steps with a request after each; the loop ends only once
  // these have raised it to 600.
  while (ModelTime.onlineTimeToday < 600) {
    clock.now += 50_000;
    await ModelTime.CmdOnlineRewardInfoReqMsg();
  }
  const com = await open('StageOnlineReward');
  // Holding the answer keeps the first claim open while the second button is tapped. One reward
  // and no tip show that the second tap had no effect.
  const answer = holdAnswer('CmdOnlineRewardTakeReqMsg');
  await tap(com.tm('list', List).children[0]);
  await tap(com.tm('按钮_领取'));
  await answer();
  expect([game.rewards.length, game.tips]).toEqual([1, []]);
});

it('claims the reward for whole chapters once if the player taps again before the next one has loaded', async () => {
  standBefore(60);
  await DI.ModelMgr.ModelStage.requestCmdMainInfo();
  const card = (await open('StageTopRight')).tm('com_special_reward');
  const next = holdAnswer('CmdMainInfoReqMsg');
  // Both taps come before the held answer arrives, while the card still belongs to the reward that
  // was just claimed.
  for (const _ of [1, 2]) await tap(card);
  await next();
  expect([game.rewards.length, game.tips]).toEqual([1, []]);
});
