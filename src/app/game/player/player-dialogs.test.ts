/*
 * Drives the player's dialogs through their real panels against a local game: gift codes,
 * feedback, another player's profile and renaming. The tests share one game, entered once
 * beforehand. Each opens a screen, waits until it has settled, and then checks texts, tips,
 * rewards or whether a panel is still loaded.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { RequestPlayerInfo } from '#app/generated/requests';
import { UIMgr } from '#framework/ui/ui-mgr';
import { List } from '#platform/ui/list';
import { screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

const proxyOf = (name: string) => UIMgr.instance.getProxyByName(name);

beforeAll(async () => {
  game = await LocalGame.enter();
});

it('a gift code brings a reward, and a rejected one can be corrected', async () => {
  DI.CtrlMgr.CtrlPlayer.showGifts();
  await screensSettled();
  const com = screen('PlayerGifts');
  // Returns what is left in the field after the tap. An accepted code is cleared, while a rejected
  // one stays so that the player can correct it.
  const use = async (code: string) => {
    com.tm('input_code').text = code;
    await tap(com.tm('btn_ok'));
    return com.tm('input_code').text;
  };
  // Array elements are evaluated in order, so `game.tips` is read after the tap.
  expect([await use(' '), game.tips]).toEqual([' ', ['请输入礼包码']]);
  expect(await use('官渡')).toBe('官渡');
  expect(game.rewards).toEqual([]);
  expect(await use('官渡风云')).toBe('');
  // `toMatchObject` compares only the listed fields, so the amounts of the last two goods are left
  // open, but there must be exactly three.
  expect(game.rewards.at(-1)).toMatchObject([
    { refId: Currency.diamonds, number: 300 },
    { refId: Item.titleStone },
    { refId: 320005 },
  ]);
});

it('feedback is sent only with a text', async () => {
  DI.CtrlMgr.CtrlPlayer.showPropose();
  await screensSettled();
  const com = screen('PlayerPropose');
  await tap(com.tm('btn_ok'));
  com.tm('input').text = '望添战船';
  await tap(com.tm('btn_ok'));
  expect(game.tips).toEqual(['请输入您的建议', '已收到，多谢主公建言！']);
  // Searching the serialised world finds the feedback wherever it is kept. A proxy that isn't
  // found counts as not loaded.
  expect([proxyOf('PlayerPropose')?.isLoad ?? false, JSON.stringify(game.player.world)]).toEqual([
    false,
    expect.stringContaining('望添战船'),
  ]);
});

it('the profile of another player shows his data, and closes when one of his heroes opens', async () => {
  const { id: playerId } = game.player;
  const answer = await DI.Net.send(new RequestPlayerInfo({ playerId }));
  // Forgets the request made by the test itself, so the check below proves that the panel uses the
  // answer passed to it and sends nothing.
  vi.mocked(DI.Net.send).mockClear();
  DI.CtrlMgr.CtrlPlayer.showLayerPlayerOther(playerId, answer);
  await screensSettled();
  const com = screen('PlayerOther');
  expect(DI.Net.send).not.toHaveBeenCalled();
  expect(['lb_name', 'lb_level', 'lb_uid'].map(name => com.tm(name).text)).toEqual([
    '玄德',
    '1',
    String(playerId),
  ]);
  // The buttons for redeeming and changing must stay hidden in this view.
  expect(['按钮_兑换', '按钮_更换'].map(name => com.tm(name).shown)).toEqual([false, false]);
  await tap(com.tm('list_heros', List).children[0]);
  expect(proxyOf('PlayerOther')?.isLoad ?? false).toBe(false);
});

it('a rename card opens the dialog for a new name', async () => {
  await DI.ModelMgr.ModelTask.openFuncByJumpId(eCARD_FUNCTION_TYPE.PlayerChangeName);
  await screensSettled();
  // The rename dialog opens together with the main player panel, so both must be loaded.
  expect([proxyOf('PlayerMain')?.isLoad, proxyOf('PlayerEditName')?.isLoad]).toEqual([true, true]);
});
