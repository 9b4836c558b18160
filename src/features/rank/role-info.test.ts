/*
 * The tests open profiles in a local game and compare them with the state of the players in its
 * world. The game and a second player are set up once and shared, so friendships and blocks carry
 * over to later steps. `openCard` is the common path: it opens a profile through the controller,
 * waits for the screens and returns the component whose buttons the tests tap.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CardView } from '#app/enum/card-view';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Player } from '#sandbox/core/player';
import { TestClient } from '#sandbox/core/test-client';
import { befriend, friendData } from '#sandbox/people/friends';
import { agree } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;
let other: Player;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['friend', 'arena'] });
  await import('./index');
  // The second player joins the same world under another account and on server 2, which is why the
  // profile is expected to show 'S2'.
  other = new TestClient(game.player.world).enterAsNewRole('云长', { accountId: 2, serverId: 2 }).player;
  // Server names are replaced by 'S' and the id, so the expected text depends on the id alone.
  vi.spyOn(DI.ModelMgr.ModelServer, 'getServerInfoById').mockImplementation(
    id => ({ name: `S${id}` }) as never,
  );
});

async function openCard({ id }: Player, viewType?: number): Promise<Component> {
  const ranks = await DI.CtrlMgr.getCtrlRank();
  ranks!.showLayerRoleInfo(id, viewType);
  await screensSettled();
  return ranks!.RoleInfo.ui!.com;
}

it.each([
  ['of the own server', undefined, '普通'],
  ['of another server', CardView.otherServer, '跨服查看'],
])('shows a player %s with his heroes', async (_case, viewType, page) => {
  const card = await openCard(other, viewType);
  const texts = ['text_playerName', 'text_level', 'text_power', 'text_unionName', 'text_serverName'];
  // A new role has level 1 and no guild, hence '1' and '无'.
  expect(texts.map(name => card.tm2(name).text)).toEqual(['云长', '1', String(other.role.power), '无', 'S2']);
  expect(card.tm('list_hero', List).numItems).toBe(5);
  expect([card.tmc('类型').selectedPage, card.tmc('自己').selectedPage]).toEqual([page, '否']);
});

it("reopening it shows the other player, and the player's own profile is marked", async () => {
  await openCard(other);
  // The first profile isn't closed in between, so this call must replace the name and the mark on
  // it.
  const card = await openCard(game.player);
  expect([card.tm('text_playerName').text, card.tmc('自己').selectedPage]).toEqual(['玄德', '是']);
});

it('starts a friendly battle and closes the screens below', async () => {
  const { FriendMain } = DI.CtrlMgr.CtrlFriend;
  // Opened so that there is a screen below for the battle to close.
  FriendMain.load();
  await tap((await openCard(other)).tm('btn_pk'));
  const { report } = game.battles.at(-1)!;
  expect(report.rightBattleInfo.playerInfo.name).toBe('云长');
  expect([FriendMain.isLoad, DI.CtrlMgr.CtrlRank!.RoleInfo.isLoad]).toEqual([false, false]);
});

it('sends friend requests and blocks players', async () => {
  await tap((await openCard(other)).tm('btn_addFriend'));
  expect(friendData(other).applicants).toEqual([game.player.id]);
  // Makes the two friends directly in the world, without accepting the request. The profile has to
  // be opened again to show it.
  befriend(game.player, other);
  expect((await openCard(other)).tm('btn_addFriend').enabled).toBe(false);
  await tap((await openCard(other)).tm('btn_blackList'));
  // Blocking waits for a confirmation, so nothing is sent until this step.
  await agree();
  expect(friendData(game.player).blocked).toEqual([other.id]);
  // Tips add up over the test: one from the request, one from the block.
  expect(game.tips).toEqual(['申请已发送', '已加入黑名单']);
});
