import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdChatChannel } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import { say } from '#sandbox/chat';
import { TestClient } from '#sandbox/test-client';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;
let other: TestClient;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['chat-new', 'friend'] });
  other = new TestClient(game.player.world).enterAsNewRole('云长', { accountId: 2 });
});

async function openChat(channel = CmdChatChannel.World): Promise<Component> {
  DI.CtrlMgr.CtrlChatNew.showChat({ CmdChatChannel: channel });
  await screensSettled();
  return currentPage();
}

const currentPage = (): Component => DI.CtrlMgr.CtrlChatNew.ChatMainNew.ui!.runingTab!.com;

const said = (page: Component) =>
  ((page.tm('list_chat') as List).children as Component[]).map(
    row => (row.find('lb_chat') ?? row.tm('lb_desc')).text,
  );

async function speak(page: Component, text: string): Promise<void> {
  page.tm('input_send').text = text;
  await tap(page.tm('btn_send'));
  await clock.pass(20);
}

it('two players talk on a channel', async () => {
  const page = await openChat();
  await speak(page, '有人吗？');
  expect([said(page), page.tm('input_send').text]).toEqual([['有人吗？'], '']);
  game.change(() => say(other.player, { channel: CmdChatChannel.World, text: '在！' }));
  await clock.pass(100);
  expect(said(page)).toEqual(['有人吗？', '在！']);
  expect(other.ask('CmdChatInfoListReqMsg', { channel: CmdChatChannel.World, number: 5 }).chat.length).toBe(
    2,
  );
});
