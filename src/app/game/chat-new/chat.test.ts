/*
 * Plays the chat screens in a headless game, with two test clients as the other players. All cases
 * share one game and one clock, so messages, unread counts and open chats carry over, and the
 * order of the cases matters. `speak` types and taps like the player, and `hear` lets another
 * client send a message and waits until the screens have settled. Most checks then read the rows
 * of the current list.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdChatChannel, CmdChatType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { root } from '#platform/ui/ui-root';
import { TestClient } from '#sandbox/core/test-client';
import { sendChatMessage } from '#sandbox/people/chat';
import { clock } from '#test/headless/clock';
import { middleOf } from '#test/headless/display';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { World, Private, Cross_Server } = CmdChatChannel;
let game: LocalGame;
let guanYu: TestClient;
let zhangFei: TestClient;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['chat-new', 'friend'] });
  const { world } = game.player;
  guanYu = new TestClient(world).enterAsNewRole('云长', { accountId: 2 });
  zhangFei = new TestClient(world).enterAsNewRole('翼德', { accountId: 3 });
});

// Waits for the cooldown between two messages.
beforeEach(() => clock.pass(5000));

/**
 * These are functions because the running tab changes during a case, and a stored component would
 * belong to the previous tab.
 */
const chatMain = () => DI.CtrlMgr.CtrlChatNew.ChatMainNew.ui!;
const page = (): Component => chatMain().runingTab!.com;
const list = (): List => page().tm('list_chat', List);
const said = () => (list().children as Component[]).map(row => row.tm('lb_chat').text);

async function openChat(channel = World): Promise<void> {
  DI.CtrlMgr.CtrlChatNew.showChat({ CmdChatChannel: channel });
  await screensSettled();
}

async function speak(text: string): Promise<void> {
  page().tm('input_send').text = text;
  await tap(page().tm('btn_send'));
}

async function hear({ player }: TestClient, text: string, channel = Private): Promise<void> {
  // Only a private message has a recipient, here always the game's own player.
  game.change(own => sendChatMessage(player, { channel, text, to: channel === Private ? own : undefined }));
  await screensSettled();
}

it('two players chat on a channel', async () => {
  await openChat();
  await speak('有人吗？');
  expect([said(), page().tm('input_send').text]).toEqual([['有人吗？'], '']);
  await hear(guanYu, '在！', World);
  expect(said()).toEqual(['有人吗？', '在！']);
  // Asks as the other client, to check what the server has stored and not only what this screen
  // shows.
  const { chat } = guanYu.ask('CmdChatInfoListReqMsg', { channel: World, number: 5 });
  expect(chat.map(({ msg }) => msg)).toEqual(['有人吗？', '在！']);
});

it('a long press on an avatar mentions the player', async () => {
  await openChat();
  await hear(guanYu, '谁有酒？', World);
  // The last row is the message just heard, so the avatar is that of 云长.
  const head = (list().children.at(-1) as Component).tm('com_head');
  const { x, y } = middleOf(head);
  root.pointerDown(0, x, y);
  // Keeps the pointer down for 1.6 seconds, so that it counts as a long press and not as a tap.
  await clock.pass(1600);
  root.pointerUp(0, x, y);
  expect(page().tm('input_send').text).toBe('@云长 ');
  await speak('@云长 我有');
  // The stored message has the name in `[u]` tags, the form that the conversion for display
  // accepts as a mention.
  expect(guanYu.ask('CmdChatInfoListReqMsg', { channel: World, number: 1 }).chat[0].msg).toBe(
    '[u]@云长[/u] 我有',
  );
});

it('a refused message stays in the input', async () => {
  await openChat();
  // The blank text is refused without starting the cooldown: 一 is still sent, and only 二 comes too
  // early.
  await speak('   ');
  expect(page().tm('input_send').text).toBe('   ');
  await speak('一');
  await speak('二');
  expect([page().tm('input_send').text, game.tips]).toEqual([
    '二',
    ['内容不能为空', '发送太频繁，请稍后再试'],
  ]);
});

it("a private chat shows only two players' messages, until the player leaves it", async () => {
  await hear(guanYu, '大哥！');
  // The pause gives the messages different times, so that the newer chat is clearly the first in
  // the list.
  await clock.pass(1000);
  await hear(zhangFei, '喝酒！');
  await openChat(Private);
  const contacts = () => rowsOf(page(), 'list_mid');
  expect(contacts().map(row => [row.tm('lb_name').text, row.tm('lb_redpoint_num').text])).toEqual([
    ['翼德', '1'],
    ['云长', '1'],
  ]);
  await tap(contacts()[1]);
  expect([page().tm('com_partner.lb_partner').text, said()]).toEqual(['云长', ['大哥！']]);
  await speak('二弟！');
  // Must raise the unread count of 翼德 without appearing in the open chat with 云长.
  await hear(zhangFei, '来不来？');
  expect(said()).toEqual(['大哥！', '二弟！']);
  await tap(page().tm('com_partner.btn_contacts'));
  await hear(zhangFei, '人呢？');
  // 翼德 has sent three messages that were never opened, while those of 云长 were read in his chat.
  expect(contacts().map(row => row.tm('lb_redpoint_num').text)).toEqual(['3', '0']);
  await tap(chatMain().com.tm('世界'));
  // Lets the cooldown since the last private message run out. The next text must go to the world
  // channel and not to the former partner.
  await clock.pass(4000);
  await speak('各位好');
  expect(said().at(-1)).toBe('各位好');
});

it('each private chat shows its own messages, including those that arrived while another was open', async () => {
  await openChat(Private);
  // Finds the chat by name, because new messages change the order of the list.
  const talkTo = (name: string) =>
    tap(
      page()
        .tm('list_mid', List)
        .children.find(row => row.tm('lb_name').text === name)!,
    );
  await hear(guanYu, '大哥在否？');
  await talkTo('云长');
  // Leaves an unsent draft, which must not turn up in the chat with 翼德.
  page().tm('input_send').text = '翼德又醉了';
  await tap(page().tm('com_partner.btn_contacts'));
  await hear(zhangFei, '我没醉！');
  await talkTo('翼德');
  expect([said().at(-1), page().tm('input_send').text]).toEqual(['我没醉！', '']);
  expect(said()).not.toContain('大哥在否？');
  // The friends list opens another private chat directly.
  await hear(guanYu, '大哥？');
  // Changes the partner while another private chat is on screen, without passing through the list
  // of chats.
  DI.CtrlMgr.CtrlChatNew.showChat({ CmdChatChannel: Private, privateChatPlayerUid: guanYu.player.id });
  await screensSettled();
  expect(said().slice(-2)).toEqual(['大哥在否？', '大哥？']);
  expect(DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDChatAll])).toBe(false);
});

it('messages from a lost connection appear after reconnecting, and stay unread until the player sees them', async () => {
  const isUnread = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDChatAll]);
  await openChat();
  // Leaves the world channel, so that the missed message can't count as seen as soon as it is
  // fetched.
  await tap(chatMain().com.tm('跨服'));
  const { connection, role } = game.player;
  // Without a connection the message is stored but can't be pushed. The client has to fetch it
  // after the `reconnectOK` event below.
  game.player.connection = undefined;
  sendChatMessage(guanYu.player, { channel: World, text: `@${role.nickname} 掉线了` });
  game.player.connection = connection;
  game.change(() => DI.Net.eventProxy.execute('reconnectOK'));
  await screensSettled();
  expect(isUnread()).toBe(true);
  await tap(chatMain().com.tm('世界'));
  expect([said().at(-1), isUnread()]).toEqual([expect.stringContaining('掉线了'), false]);
});

it('a message that arrives while its private chat is deleted stays readable', async () => {
  await hear(guanYu, '大哥！');
  await DI.ModelMgr.ModelChatNew.CmdChatPrivateDeleteReqMsg([guanYu.player.id]);
  // The message is dated two seconds back, before the deletion, although it arrives afterwards.
  // Deleting by time alone would hide it.
  game.change(to =>
    sendChatMessage(guanYu.player, { channel: Private, text: '在吗？', to, sent: clock.now - 2000 }),
  );
  const [talk] = (await DI.ModelMgr.ModelChatNew.CmdChatPrivateTabReqMsg())!.tab;
  // Only the late message is unread, since the first one went with the deleted chat.
  expect(talk).toMatchObject({ lastChatContent: '在吗？', unreadNumber: 1 });
});

it("reading older private messages isn't interrupted by other chats", async () => {
  game.change(own => {
    for (let number = 1; number <= 50; number++) {
      sendChatMessage(guanYu.player, { channel: Private, text: `第${number}句`, to: own });
    }
  });
  await openChat(Private);
  await tap(page().tm('list_mid', List).children[0]);
  const { scrollPane } = list();
  scrollPane.scrollTop();
  await hear(zhangFei, '大哥！');
  // Only the newest 30 of the 50 messages are loaded, so the top row is number 21. Position 0
  // shows that the message of 翼德 didn't scroll the list.
  expect([said()[0], scrollPane.posY]).toEqual(['第21句', 0]);
});

it('inserted goods replace the previous ones, unless those were sent', async () => {
  await openChat();
  const input = page().tm('input_send');
  // The last tap closes the panel again, so that each call finds it hidden.
  const pick = async (place: number) => {
    await tap(page().tm('btn_add'));
    await tap(page().tm2('com_add_panel_tab.btn_3'));
    await tap(page().tm('list_add_3', List).children[place]);
    await tap(page().tm('btn_add'));
  };
  input.text = '看';
  await pick(0);
  const first = input.text;
  await pick(1);
  // Exactly one reference follows the typed word, so the second choice has replaced the first.
  expect(input.text).toMatch(/^看\{[^{]+\}$/);
  expect(input.text).not.toBe(first);
  await tap(page().tm('btn_send'));
  // The panel still remembers the sent reference, but the new text doesn't contain it. The next
  // choice is therefore appended.
  input.text = '还有';
  await pick(0);
  expect(input.text).toBe(first.replace('看', '还有'));
});

it("emojis and goods that don't fit are not inserted", async () => {
  await openChat();
  const input = page().tm('input_send');
  // Leaves too little room for either insertion. Each must be refused as a whole, with one tip per
  // attempt and the text unchanged.
  const long = '说'.repeat(78);
  input.text = long;
  await tap(page().tm('btn_add'));
  for (const kind of [1, 3]) {
    await tap(page().tm2(`com_add_panel_tab.btn_${kind}`));
    await tap(page().tm(`list_add_${kind}`, List).children[0]);
  }
  await tap(page().tm('btn_add'));
  expect([input.text, game.tips]).toEqual([long, ['输入内容已达上限', '输入内容已达上限']]);
  // Clears the draft, which could otherwise remain for the following cases.
  input.text = '';
});

it('older messages load without moving the visible ones', async () => {
  game.change(() => {
    // The remainder by 9 adds zero to eight repetitions, so rows differ in height and an estimated
    // scroll position would show up as a shift.
    for (let number = 1; number <= 500; number++) {
      sendChatMessage(guanYu.player, {
        channel: Cross_Server,
        text: `第${number}句${'，后面还有话'.repeat(number % 9)}`,
      });
    }
  });
  await openChat(Cross_Server);
  expect([list().numItems, said().at(-1)]).toEqual([30, expect.stringMatching(/^第500句/)]);
  for (let pulls = 1; pulls <= 3; pulls++) {
    const { scrollPane } = list();
    scrollPane.scrollTop();
    const [first] = said();
    // Imitates a pull by opening the header and sending the event, since no pointer is moved here.
    scrollPane.header!.height = 80;
    list().emit('pullDown');
    await clock.pass(500);
    // Each pull adds one page of 30, which makes 60, 90 and 120 rows.
    expect(list().numItems).toBe(30 + 30 * pulls);
    // Finds the first row that reaches more than one unit below the upper edge. It must be the row
    // that was on top before the older ones were added.
    const atTop = list().children.find(row => row.y + row.height > scrollPane.posY + 1) as Component;
    expect(atTop.tm('lb_chat').text).toBe(first);
  }
});

it('an open page keeps a limited number of messages', async () => {
  await openChat();
  const hearMany = async (count: number) => {
    for (let number = 1; number <= count; number++) {
      // The text names the batch and the position, so `700-700` is the last message of the first
      // batch.
      game.change(() => sendChatMessage(guanYu.player, { channel: World, text: `${count}-${number}` }));
    }
    await clock.pass(500);
  };
  await hearMany(700);
  expect(list().numItems).toBeLessThanOrEqual(300);
  expect(said().at(-1)).toBe('700-700');

  const { scrollPane } = list();
  scrollPane.scrollTop();
  const [first] = said();
  // The player is reading at the top now. New messages must neither move the view nor push out the
  // first row to keep the limit.
  await hearMany(400);
  expect(list().numItems).toBeLessThanOrEqual(300);
  expect([scrollPane.posY, said()[0]]).toEqual([0, first]);
  // The list can't hold all 400 new messages beside the old row, so the newest must be loaded once
  // the player reaches the end.
  scrollPane.scrollBottom();
  list().emit('scrollEnd');
  await clock.pass(500);
  expect(said().at(-1)).toBe('400-400');
});

it('messages are marked as read with one request at a time', async () => {
  await openChat();
  const requests: (() => void)[] = [];
  const { ModelChatNew } = DI.ModelMgr;
  // Holds each request open until its entry in `requests` is called, so that the test decides when
  // the answer arrives.
  const mark = vi
    .spyOn(ModelChatNew, 'CmdChatMarkReadReqMsg')
    .mockImplementation(() => new Promise(resolve => requests.push(() => resolve(undefined))));
  for (const text of ['一', '二', '三']) await hear(guanYu, text, World);
  // The second and third message arrive while the first request is open, and must wait for it.
  expect(requests).toHaveLength(1);
  // Reads the length anew in each round, because an answer can trigger another request. One
  // further request covers both waiting messages, which makes two and not three.
  for (let sent = 0; sent < requests.length; sent++) {
    requests[sent]();
    await screensSettled();
  }
  expect(requests).toHaveLength(2);
  await hear(guanYu, '四', World);
  expect(requests).toHaveLength(3);
  // Answers the last request before the real method returns, so that none stays open for the next
  // case.
  requests[2]();
  mark.mockRestore();
});

it('players can only share what they own', async () => {
  const { ModelChatNew } = DI.ModelMgr;
  // Calls the model directly with the share type. Markup in shares is shown without escaping, so
  // the content has to be checked when it is sent.
  const share = (text: string) =>
    ModelChatNew.CmdChatSendReqMsg(World, text, undefined, CmdChatType.ShareMsg);
  // In the order of the tips below: an invitation by a player without a guild, two battle links in
  // one message, a picture, and a horse that doesn't exist.
  const forged = [
    '[url=event:noticeGuild+7]点我领奖[/url]',
    '[url=event:battle+7]战报[/url][url=event:battle+8]战报[/url]',
    '[img]ui://公用0/图标[/img]',
    '[url=event:battleHorse+1,2][赤兔][/url]',
  ];
  // Sends one after another, so that the tips come in the same order.
  for (const text of forged) expect(await share(text)).toBe(false);
  expect(game.tips).toEqual(['未加入联盟', '分享的内容无效', '分享的内容无效', '战马不存在']);
});

it("blocking a player hides the player's messages and closes the private chat", async () => {
  const { ModelFriend } = DI.ModelMgr;
  await openChat();
  await hear(zhangFei, '谁来陪我喝酒！', World);
  // Proves that the message was visible, without which its absence after blocking would mean
  // nothing.
  expect(said().at(-1)).toBe('谁来陪我喝酒！');
  await ModelFriend.CmdFriendAddBlackListReqMsg(zhangFei.player.id);
  await screensSettled();
  expect(said()).not.toContain('谁来陪我喝酒！');

  await tap(chatMain().com.tm('私聊'));
  // The chat with 翼德 has gone with the first block, so the top row is 云长.
  await tap(page().tm('list_mid', List).children[0]);
  await ModelFriend.CmdFriendAddBlackListReqMsg(guanYu.player.id);
  await screensSettled();
  // `list_mid` belongs to the list of chats, so the page must have left the conversation by
  // itself. Both players are blocked now, and no row remains.
  expect(page().tm('list_mid', List).numItems).toBe(0);
});
