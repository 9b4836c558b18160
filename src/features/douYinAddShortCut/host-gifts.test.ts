/*
 * Tests the gifts for the desktop shortcut, the sidebar and sharing against a local game and a
 * double of the Douyin host. `channel.mood` sets how the host responds, and `comeBack` plays the
 * return of the player to the game. The setup installs the double before it creates the SDK, and
 * the tests share both, along with one player.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { MainUILeft } from '#app/game/main-ui/main-ui-left';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { clock } from '#test/headless/clock';
import { openScreen } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { ChannelDouble } from '#test/hosts/channel-double';
import { douyinDouble } from '#test/hosts/douyin-double';
import { LocalGame } from '#test/net/local-game';

const channel = new ChannelDouble();
let game: LocalGame;
/**
 * Does nothing until a listener is registered through the double's `onShow`, which then takes its
 * place.
 */
let comeBack = (_how: object): void => {};

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['dou-yin-add-short-cut', 'share-gift'] });
  await import('./index');
  await import('../shareGift/index');
  game.player.world.accounts.isChannelAccount = () => true;
  const host = douyinDouble(channel, {
    onShow: listener => {
      comeBack = listener;
    },
    // The host reports that no shortcut exists, so opening the screen does not complete the task.
    // That takes a tap on `btn_go`.
    checkShortcut: ({ success }) => success?.({ status: { exist: false } }),
  });
  // `tt` is the global object of Douyin's API. It has to be in place before code that uses it
  // runs.
  vi.stubGlobal('tt', host);
  Object.assign(EngineMain, { isMiniGameDouyin: true });
  await DI.SDKMgr.createSDK('ZKdouyin');
});

async function open(proxy: AnyProxy): Promise<Component> {
  return openScreen(proxy);
}

/**
 * The selected page is the state that the player sees: 去完成 while the task is open, 可领取 when the
 * gift is ready, 已领取 after the claim.
 */
const stateOf = (com: Component) => com.tmc('状态').selectedPage;

/** Claims a gift that is ready. */
async function take(com: Component): Promise<void> {
  // Compared only as greater than before, so the tests do not depend on the size of a reward.
  const before = game.player.role.diamond;
  expect(stateOf(com)).toBe('可领取');
  await tap(com.tm('btn_get'));
  expect(stateOf(com)).toBe('已领取');
  expect(game.player.role.diamond).toBeGreaterThan(before);
}

it('rewards the desktop shortcut once, then hides its button', async () => {
  const { ModelAct, CtrlDouYinAddShortCut } = { ...DI.ModelMgr, ...DI.CtrlMgr };
  const com = await open(CtrlDouYinAddShortCut!.shortcut);
  // A refusal must leave both the state and the entry button unchanged, so that the player can try
  // again.
  channel.mood = 'refusing';
  await tap(com.tm('btn_go'));
  expect([stateOf(com), ModelAct.checkIsShowAddShortCut()]).toEqual(['去完成', true]);
  channel.mood = 'willing';
  await tap(com.tm('btn_go'));
  await take(com);
  expect(ModelAct.checkIsShowAddShortCut()).toBe(false);
});

it('rewards players who return through the sidebar, every day', async () => {
  for (const enter of game.player.world.rules.enter) game.change(enter);
  const button = (await open(new MainUILeft())).tm('btn_limit_reward');
  // The button may become visible only some time after the view has opened, hence the polling.
  await expect.poll(() => button.visible).toBe(true);
  await tap(button);
  const { com } = DI.CtrlMgr.CtrlDouYinAddShortCut!.scene.ui!;
  await tap(com.tm('btn_go'));
  // Leaving for the sidebar is not enough. The gift stays 去完成 until the host reports the return.
  expect([stateOf(com), channel.last('navigateToScene')]).toEqual(['去完成', expect.anything()]);
  // The launch data comes before the event, because the screen asks for the sidebar state after
  // `onShow`.
  comeBack({ launch_from: 'homepage', location: 'sidebar_card' });
  FW.FWEvent.dispatchOnShow();
  // Longer than the delay of 100 that the screen keeps between `onShow` and reading the state.
  await clock.pass(200);
  await take(com);
  await game.nextDay();
  // On the next day the gift is ready again in the screen that stayed open, without another trip
  // to the sidebar.
  expect(stateOf(com)).toBe('可领取');
});

it('rewards players who share the game, if the host supports sharing', async () => {
  const com = await open(DI.CtrlMgr.CtrlShareGift!.main);
  await tap(com.tm('btn_go'));
  // The first tap finds no support for sharing, so it shows a tip and completes nothing.
  expect([stateOf(com), game.tips]).toEqual(['去完成', ['当前版本暂不支持分享']]);
  // Builds without a channel simulate sharing.
  DI.ModelMgr.ModelPublicData.versionData.version_type = '0';
  await tap(com.tm('btn_go'));
  await take(com);
});
