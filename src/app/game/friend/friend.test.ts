/*
 * Plays the friends feature through its screens in a local game, with two more roles, 云长 and 翼德,
 * in the same world. The tests open a tab, act by taps or by changing the world directly, and read
 * the rows back. Game and roles are created once, so the order of the tests matters: the first
 * makes 翼德 a friend, the second and third need that friendship, and the third ends it.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import type { Player } from '#sandbox/core/player';
import { TestClient } from '#sandbox/core/test-client';
import { sendChatMessage } from '#sandbox/people/chat';
import { applyTo, areFriends, befriend, friendData, sendPoints } from '#sandbox/people/friends';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;
let guanYu: Player;
let zhangFei: TestClient;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['friend', 'chat-new'] });
  guanYu = new TestClient(game.player.world).enterAsNewRole('云长', { accountId: 2 }).player;
  zhangFei = new TestClient(game.player.world).enterAsNewRole('翼德', { accountId: 3 });
});

/**
 * Returns the component of the tab that runs after the tap. Tabs count from 1: friends, gifts,
 * applications, blocked players.
 */
async function openFriends(tab = 1): Promise<Component> {
  const { FriendMain } = DI.CtrlMgr.CtrlFriend;
  FriendMain.load();
  await screensSettled();
  await tap(FriendMain.ui!.com.tm2(`com_tab.btn_${tab}`));
  return FriendMain.ui!.runingTab!.com;
}

const namesOn = (page: Component) => rowsOf(page).map(row => row.tm('lb_name').text);

it('strangers become friends by applying and accepting', async () => {
  const page = await openFriends();
  expect([namesOn(page), page.tm('lb_limit').text]).toEqual([[], '0/50']);
  await tap(page.tm('btn_add'));
  const { com: search } = DI.CtrlMgr.CtrlFriend.FriendChooseApply.ui!;
  // Sorted, because the order of the recommendations is not part of this test.
  expect(namesOn(search).toSorted()).toEqual(['云长', '翼德']);
  search.tm('input_name').text = '长';
  await tap(search.tm('btn_search'));
  expect(namesOn(search)).toEqual(['云长']);
  await tap(rowsOf(search)[0].tm('btn_apply'));
  expect(rowsOf(search)[0].tm('st_applied').visible).toBe(true);
  expect(friendData(guanYu).applicants).toEqual([game.player.id]);
  // Now the other direction: 翼德 applies to the player, which gives the applications tab a request
  // to accept.
  game.player.world.change(() => zhangFei.ask('CmdFriendApplyReqMsg', { playerId: game.player.id }));
  DI.CtrlMgr.CtrlFriend.FriendChooseApply.unload();
  await screensSettled();

  const applications = await openFriends(3);
  expect([namesOn(applications), applications.tm('lb_limit').text]).toEqual([['翼德'], '1/30']);
  await tap(rowsOf(applications)[0].tm('btn_agree'));
  expect(applications.tmc('状态').selectedPage).toBe('无申请');
  expect(areFriends(game.player, zhangFei.player)).toBe(true);
});

it('friends can send each other points once a day', async () => {
  game.change(player => sendPoints(zhangFei.player, player));
  const gifts = await openFriends(2);
  const shown = () => [gifts.tm('lb_gift_num').text, gifts.tm('btn_one_get').grayed];
  expect(shown()).toEqual(['1', false]);
  await tap(rowsOf(gifts)[0].tm('btn_get_gift'));
  expect([...shown(), gifts.tm('lb_friendship').text]).toEqual(['0', true, '10']);
  expect(game.rewards).toHaveLength(1);
  expect(game.player.count(Currency.friendshipPoints)).toBe(10);
  await tap(rowsOf(gifts)[0].tm('btn_return_gift'));
  expect(rowsOf(gifts)[0].tm('btn_return_gift').enabled).toBe(false);
  await tap(gifts.tm('btn_one_get'));
  // Returning the gift shows the first tip. The second comes from claiming all when nothing is
  // left, as the only gift was claimed above.
  expect(game.tips).toEqual(['赠送成功', '没有可领取的礼物']);

  const friends = await openFriends(1);
  const canGive = () => rowsOf(friends)[0].tm('btn_give_gift').visible;
  // The returned gift was today's gift to 翼德, so the button stays hidden until the next day.
  expect(canGive()).toBe(false);
  clock.now = TimeUtil.getNextDay12(clock.now);
  // Nothing is tapped here: the tab has to reload by itself when the day begins.
  await clock.pass(3000);
  expect(canGive()).toBe(true);
});

it('deleting a friend deletes the private chat', async () => {
  game.change(player => sendChatMessage(zhangFei.player, { channel: 3, text: '大哥！', to: player }));
  const page = await openFriends();
  // The friend is still 翼德 from the first test.
  expect(page.tm('lb_limit').text).toBe('1/50');
  await tap(page.tm('btn_del'));
  await tap(rowsOf(page)[0].tm('btn_del'));
  await agree();
  expect([namesOn(page), page.tm('lb_limit').text]).toEqual([[], '0/50']);
  // Asks for the chats anew, because the private chat must be gone from the answer and not just
  // from a screen.
  expect((await DI.ModelMgr.ModelChatNew.CmdChatPrivateTabReqMsg())!.tab).toEqual([]);
  expect(areFriends(zhangFei.player, game.player)).toBe(false);
});

it('messages of blocked players are hidden', async () => {
  const hasUnread = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDChatAll]);
  game.change(player => sendChatMessage(guanYu, { channel: 3, text: '大哥！', to: player }));
  expect(hasUnread()).toBe(true);
  await DI.ModelMgr.ModelFriend.CmdFriendAddBlackListReqMsg(guanYu.id);
  expect(hasUnread()).toBe(false);
  const blocked = await openFriends(4);
  expect(namesOn(blocked)).toEqual(['云长']);
  // Sent while 云长 is still blocked. The private message above used channel 3, so this checks that
  // blocking hides messages on channel 1 as well.
  game.change(() => sendChatMessage(guanYu, { channel: 1, text: '大哥为何不理我？' }));
  const { chat } = (await DI.ModelMgr.ModelChatNew.CmdChatInfoListReqMsg(1, 30))!;
  expect(chat).toEqual([]);
  await tap(rowsOf(blocked)[0].tm('btn_remove_blacklist'));
  expect([namesOn(blocked), blocked.tm('lb_empty').visible]).toEqual([[], true]);
});

it('accepting all requests stops at the maximum number of friends, and others are recommended afterwards', () => {
  // Server 2 keeps these roles apart from those of the other tests: the recommendations below
  // contain neither 云长 nor 翼德.
  const enter = (name: string, accountId: number) =>
    new TestClient(game.player.world).enterAsNewRole(name, { accountId, serverId: 2 });
  const client = enter('子龙', 1);
  const recommended = () =>
    client.ask('CmdFriendRecommendListReqMsg').recommendedPlayer.map(({ info }) => info.name);
  const others = [enter('孟起', 2)];
  // Asked before 汉升 enters, so the last check also shows that the recommendations change with the
  // players.
  expect(recommended()).toEqual(['孟起']);
  others.push(enter('汉升', 3));
  for (const other of others) other.ask('CmdFriendApplyReqMsg', { playerId: client.player.id });
  const data = friendData(client.player);
  // The limit is 50. These 49 ids, 1000 to 1048, leave one free place for two applicants.
  data.friends = Array.from({ length: 49 }, (_, at) => 1000 + at);
  const playerId = others.map(({ player }) => player.id);
  expect(client.ask('CmdFriendAgreeApplyReqMsg', { playerId }).info).toHaveLength(1);
  // The first applicant took the last place; the second stays in the list instead of being
  // dropped.
  expect(data.applicants).toEqual([playerId[1]]);
  expect(recommended()).toEqual(['汉升']);
});

it('an open list updates when other players act', async () => {
  const { id } = game.player;
  // Changes the world without a tap, then waits for the screens, so a row can only appear because
  // the open tab reloaded.
  const does = async (action: () => void) => {
    game.change(action);
    await screensSettled();
  };
  const applications = await openFriends(3);
  await does(() => zhangFei.ask('CmdFriendApplyReqMsg', { playerId: id }));
  expect(namesOn(applications)).toEqual(['翼德']);
  const friends = await openFriends(1);
  await does(() => befriend(zhangFei.player, game.player));
  expect(namesOn(friends)).toEqual(['翼德']);
  const gifts = await openFriends(2);
  await does(() => zhangFei.ask('CmdGiveFriendshipPointReqMsg', { targetPlayerId: id }));
  expect(namesOn(gifts)).toEqual(['翼德']);
  // Goes back to the first tab, because a list is expected to follow changes while it is shown.
  // `friends` still refers to its component.
  await openFriends(1);
  await does(() => zhangFei.ask('CmdFriendDeleteReqMsg', { playerId: id }));
  expect(namesOn(friends)).toEqual([]);
});

it('a double tap accepts one request, and sends points to a friend once', async () => {
  const applications = await openFriends(3);
  game.change(player => {
    for (const other of [guanYu, zhangFei.player]) applyTo(other, player);
  });
  await screensSettled();
  // The rows are read again before each tap, so the second tap meets the request that has moved
  // up. It must be ignored, which leaves one of the two.
  for (let times = 0; times < 2; times++) await tap(rowsOf(applications)[0].tm('btn_agree'));
  expect(namesOn(applications)).toHaveLength(1);

  const friends = await openFriends(1);
  // The list is still loading when the second tap comes.
  vi.spyOn(DI.ModelMgr.ModelFriend, 'CmdFriendListReqMsg').mockReturnValueOnce(new Promise(() => {}));
  // The mocked list request never settles, so the reload after the first gift cannot remove the
  // button. Both taps therefore hit the same point, and the single tip below shows that points
  // were sent once.
  const { x, y } = middleOf(rowsOf(friends)[0].tm('btn_give_gift'));
  for (let times = 0; times < 2; times++) {
    tapAt(x, y);
    await screensSettled();
  }
  expect(game.tips).toEqual(['赠送成功']);
});
