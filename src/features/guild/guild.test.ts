/*
 * Drives the guild screens by tapping their buttons and compares what they show with the state of
 * a sandbox world shared by two clients. `game` is the player whose screens are open, while
 * `other` plays the second member by sending requests directly, with answers returned
 * synchronously. One game and one controller serve the whole run, so guilds and both roles are put
 * back before each test. What happens in the world reaches the screens asynchronously, so tests
 * await `screensSettled` or move the clock before they read a screen.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdChatChannel, MemberType } from '#app/generated/enums';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Player } from '#sandbox/core/player';
import { TestClient } from '#sandbox/core/test-client';
import { damageBoss } from '#sandbox/guild/boss';
import { findGuildOf, guildsOf } from '#sandbox/guild/guild';
import { admit } from '#sandbox/guild/membership';
import { sendChatMessage } from '#sandbox/people/chat';
import { clock } from '#test/headless/clock';
import { agree, openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlGuild } from './index';

/**
 * The limit of 16 is below the level 20 that both roles start with, so either can apply. With
 * `autoApply` false, an application waits for the leader's decision.
 */
const charter = { name: '陷阵营', notice: '攻城', autoApply: false, levelLimit: 16, headRefId: 1 };

let game: LocalGame;
let other: TestClient;
let guild: CtrlGuild;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['guild', 'chat-new', 'mail'] });
  await import('./index');
  // Loading `./index` registers the controller as a side effect, so it can be asked for only after
  // that import. The import at the top of the file is type-only and runs nothing.
  guild = (await DI.CtrlMgr.getCtrlGuild())!;
  other = new TestClient(game.player.world).enterAsNewRole('云长', { accountId: 2 });
});

beforeEach(() =>
  game.change(({ world }) => {
    // Empties the world's own array in place, so that no guild or applicant of an earlier test
    // remains.
    guildsOf(world).length = 0;
    for (const { role } of [game.player, other.player]) {
      // Level 20 passes a limit of 16 but fails one of 30, and the diamonds cover what the tests
      // buy. A `guildId` of 0 stands for having no guild.
      Object.assign(role, { level: 20, vipLevel: 1, diamond: 5000, guildId: 0, guildName: '' });
    }
  }),
);

/** The player creates a guild, and the other player joins it. */
async function foundTogether(): Promise<void> {
  // `autoApply` is true here, so the application below admits the other player without approval.
  // The await matters too: the role has its `guildId` only once the guild exists.
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('常山义从', '同袍', true, 16, 1);
  other.ask('CmdGuildApplyJoinReqMsg', { guildId: game.player.role.guildId });
}

it('creating a guild leads from the join screen to the guild', async () => {
  const com = await openScreen(guild.GuildJoinMain);
  await tap(com.tm('com_tab.com_2'));
  const page = guild.GuildJoinMain.ui!.runingTab!.com;
  await tap(page.tm('btn_creat'));
  // The empty name is refused on the client, before any request is sent.
  expect(game.tips).toEqual(['联盟名字不能为空']);
  page.tm('input_name').text = '常山义从';
  await tap(page.tm('btn_add_lv'));
  await tap(page.tm('btn_add_verify'));
  // The second tap sends no request, or the server would answer that the player has a guild already.
  await Promise.all([tap(page.tm('btn_creat')), tap(page.tm('btn_creat'))]);
  // The one tip is still that of the empty name.
  expect(game.tips.length).toBe(1);
  expect([guild.GuildJoinMain.isLoad, guild.GuildMain.isLoad]).toEqual([false, true]);
  // The limit and `isOpen` show the admission choices as they stand after the two taps. The icon
  // is the emblem that the tab gives to every new guild.
  expect(findGuildOf(game.player)).toMatchObject({ levelLimit: 20, isOpen: false, icon: 1 });
  const camp = guild.GuildMain.ui!.com;
  // Members are shown as count/maximum, experience as current/needed for the next level.
  expect(['lb_name', 'lb_num', 'lb_exp'].map(name => camp.tm(name).text)).toEqual([
    '常山义从',
    '1/10',
    '0/800',
  ]);
});

it("a guild says if the player's level is too low; an approved applicant is led to the guild", async () => {
  // The limit of 30 overrides the charter's 16, so the player at level 20 is refused first and can
  // apply after the rise to 30.
  const { guildId } = other.ask('CmdGuildCreateReqMsg', { ...charter, levelLimit: 30 });
  await openScreen(guild.GuildJoinMain);
  // Looks the row up again on each call, because the list can be drawn anew after a tap.
  const row = () => rowsOf(guild.GuildJoinMain.ui!.runingTab!.com)[0];
  await tap(row().tm('btn_join'));
  expect([row().tm('btn_join').text, game.tips]).toEqual(['等级不足', ['未达到入团等级']]);

  game.change(player => {
    player.role.level = 30;
  });
  await tap(row().tm('btn_join'));
  expect([row().tm('btn_join').visible, row().tm('btn_join_cancel').visible]).toEqual([false, true]);
  // Type 1 accepts the applicant.
  other.ask('CmdGuildProcessApplyReqMsg', { guildId, type: 1, targetId: game.player.id });
  game.change(() => {});
  await screensSettled();
  // The change of screens depends on the join screen being open when the acceptance arrives;
  // otherwise the controller only shows a tip.
  expect([guild.GuildJoinMain.isLoad, guild.GuildMain.isLoad]).toEqual([false, true]);
});

it('a tap before the list of guilds is loaded again sends no second application', async () => {
  other.ask('CmdGuildCreateReqMsg', charter);
  await openScreen(guild.GuildJoinMain);
  const join = rowsOf(guild.GuildJoinMain.ui!.runingTab!.com)[0].tm('btn_join');
  // A promise that never settles stands for a list still being loaded, so the row keeps its old
  // state. The spy is set after the screen has opened, or the first load would use it up.
  vi.spyOn(DI.ModelMgr.ModelGuild, 'CmdGuildListReqMsg').mockReturnValueOnce(new Promise(() => {}));
  await tap(join);
  await tap(join);
  // The guild holds one application, and no tip tells of a refused second one.
  expect([findGuildOf(other.player)!.applicants, game.tips]).toEqual([[game.player.id], []]);
});

it('a double tap decides on one applicant, not also on the next', async () => {
  // With `autoApply` false both applications stay in the list, which the test needs in order to
  // have a next applicant.
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('常山义从', '同袍', false, 16, 1);
  const { id: guildId, applicants } = findGuildOf(game.player)!;
  other.ask('CmdGuildApplyJoinReqMsg', { guildId });
  const third = new TestClient(game.player.world).enterAsNewRole('翼德', { accountId: 3 });
  // `beforeEach` sets the level of the first two roles only, so the third needs its own to pass
  // the limit of 16.
  third.player.role.level = 20;
  third.ask('CmdGuildApplyJoinReqMsg', { guildId });
  // `applicants` was taken before anyone applied, yet it shows both, since it is the guild's own
  // array and not a copy.
  expect(applicants).toHaveLength(2);
  const com = await openScreen(guild.GuildApplyList);
  // The first row is looked up at each tap. Once the first applicant is gone, the next one moves
  // into that place, and this is where a careless second tap would land.
  const agreeToFirst = () => tap(rowsOf(com)[0].tm('btn_agree'));
  await agreeToFirst();
  await agreeToFirst();
  expect(findGuildOf(game.player)!.applicants).toHaveLength(1);
  // After this pause the same tap counts as a new decision, and the second applicant is handled.
  await clock.pass(500);
  await agreeToFirst();
  expect(findGuildOf(game.player)!.applicants).toHaveLength(0);
});

it('joining or losing a guild while the connection was lost is announced after the reconnect', async () => {
  // Makes the change between the two connection events, then returns whether the join screen is
  // open, whether the main screen is open, and the last tip.
  const afterLoss = async (meanwhile: Parameters<typeof game.change>[0]) => {
    DI.Net.eventProxy.execute('starreconnect');
    game.change(meanwhile);
    DI.Net.eventProxy.execute('reconnectOK');
    await screensSettled();
    return [guild.GuildJoinMain.isLoad, guild.GuildMain.isLoad, game.tips.at(-1)];
  };
  other.ask('CmdGuildCreateReqMsg', charter);
  await openScreen(guild.GuildJoinMain);
  // Without a change of guild the reconnect says nothing, so there is no last tip.
  expect(await afterLoss(() => {})).toEqual([true, false, undefined]);
  const join = (player: Player) => admit(findGuildOf(other.player)!, player);
  expect(await afterLoss(join)).toEqual([false, true, '您已加入联盟【陷阵营】']);
  // Clears only the role's `guildId`, while the guild still lists the player. The role alone is
  // enough for the client to notice the loss.
  const leave = ({ role }: Player) => Object.assign(role, { guildId: 0 });
  // The join screen stays closed, because the controller opens it only for a player who left by
  // choice.
  expect(await afterLoss(leave)).toEqual([false, false, '您已经不在联盟中！']);
});

it("the leader appoints a deputy, and the buttons depend on the player's position", async () => {
  await foundTogether();
  const com = await openScreen(guild.GuildMemberList);
  // The leader's row comes first, then the member who joined.
  const [own, member] = rowsOf(com);
  expect([own.tm('btn_setting').visible, member.tm('lb_position').text]).toEqual([false, '成员']);
  await tap(member.tm('btn_setting'));
  // A function, because the dialog's `ui` exists only after the tap has opened it. The group of
  // buttons bears the same name as one of the buttons in it.
  const keys = () => guild.GuildMemberManage.ui!.com.tm('btn_exchange_leader', Component);
  // An empty array adds nothing in `flatMap`, so hidden buttons drop out and the names of the
  // visible ones remain.
  const shown = () => keys().children.flatMap(key => (key.visible ? key.name : []));
  expect(shown()).toEqual(['btn_exchange_leader', 'btn_set_deputy_leader', 'btn_remove']);
  await tap(keys().tm('btn_set_deputy_leader'));
  expect([guild.GuildMemberManage.isLoad, com.tm('lb_deputy_leader').text]).toEqual([false, '1/1']);

  // An answer without a position gives no rights.
  const camp = await openScreen(guild.GuildMain);
  expect(camp.tm('btn_modify_name').visible).toBe(true);
  const { send } = DI.Net;
  vi.spyOn(DI.Net, 'send').mockImplementationOnce(async request => {
    const answer = await send.call(DI.Net, request);
    // `self` is the player's position. Without it the main screen finds no row of rights, which
    // hides the rename button and disables the mail button.
    Reflect.deleteProperty(answer as object, 'self');
    return answer;
  });
  // Makes the open main screen ask for the guild's data again, and this request is the one that
  // the spy alters.
  DI.DIEvent.dispatchEvent(DIEventType.GUILD_CALL_REFRESH_MAIN);
  await clock.pass(20);
  expect([camp.tm('btn_modify_name').visible, camp.tm('btn_email').enabled]).toEqual([false, false]);
});

it('a rejected name leaves the dialog and its text as they are', async () => {
  other.ask('CmdGuildCreateReqMsg', charter);
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('常山义从', '', true, 16, 1);
  const dialog = await openScreen(guild.GuildModifyName);
  // This name already belongs to the other player's guild, so the server turns it down. The next
  // one is free and closes the dialog.
  dialog.tm('input_name').text = charter.name;
  await tap(dialog.tm('btn_sure'));
  expect([guild.GuildModifyName.isLoad, dialog.tm('input_name').text]).toEqual([true, charter.name]);
  dialog.tm('input_name').text = '白马义从';
  await tap(dialog.tm('btn_sure'));
  expect([guild.GuildModifyName.isLoad, game.player.role.guildName]).toEqual([false, '白马义从']);
});

// Each case holds its name, the action, whether the join screen opens afterwards, and the one tip
// expected.
it.each([
  [
    'left',
    () => DI.ModelMgr.ModelGuild.CmdGuildExitReqMsg(game.player.role.guildId),
    true,
    '您已经退出联盟！',
  ],
  [
    'removed',
    () => other.ask('CmdGuildFireMemberReqMsg', { targetPlayerId: game.player.id }),
    false,
    '您已经被踢出联盟！',
  ],
  ['dissolved', () => other.ask('CmdGuildDisbandReqMsg'), false, '联盟已经解散了！'],
])(
  'all guild screens close when the player is no longer a member: %s',
  async (_way, part, joinsNext, words) => {
    await foundTogether();
    const { role, id } = other.player;
    // Hands the leadership to the other player, who can then remove the player or dissolve the
    // guild. The player is left as an ordinary member who can leave.
    await DI.ModelMgr.ModelGuild.CmdGuildDelegatePositionReqMsg(id, role.guildId, MemberType.PRESIDENT);
    await openScreen(guild.GuildMain);
    // A second screen on top of the main one shows that the exit closes more than the screen in
    // front.
    await openScreen(guild.GuildLog);
    await part();
    game.change(() => {});
    await screensSettled();
    const isOpen = [guild.GuildMain, guild.GuildLog, guild.GuildJoinMain].map(({ isLoad }) => isLoad);
    expect([isOpen, game.tips]).toEqual([[false, false, joinsNext], [words]]);
  },
);

it('two quick taps buy one member slot, and send one mail', async () => {
  await foundTogether();
  const tapTwice = async (dialog: Component) => {
    const key = dialog.tm('btn_sure');
    // Both taps start before either is awaited, so the second arrives while the first request is
    // still under way.
    await Promise.all([tap(key), tap(key)]);
  };
  // This dialog takes the player's position as its argument, just as the main screen passes it.
  await tapTwice(await openScreen(guild.GuildExpandMemCount, MemberType.PRESIDENT));
  expect(findGuildOf(game.player)!.expansions).toBe(1);
  const letter = await openScreen(guild.GuildSendMail);
  letter.tm('input').text = '今晚集结';
  await tapTwice(letter);
  expect(game.tips).toEqual(['发送成功']);
});

it('the first notice of a day is free, the next one costs diamonds', async () => {
  await foundTogether();
  const com = await openScreen(guild.GuildMemberList);
  const publish = async () => {
    await tap(com.tm('com_btn.btn_notice_employ'));
    // Confirms the open dialog and returns its text, which is where the price is stated.
    const tip = await agree();
    await clock.pass(4000);
    return tip;
  };
  // The elements of the array are evaluated in order, so the second notice starts only after the
  // first is finished.
  expect([await publish(), await publish()]).toEqual([
    expect.stringContaining('每日首次发布公告免费'),
    expect.stringContaining('50'),
  ]);
});

it('open screens show at once what other members do', async () => {
  const does = async (action: () => void) => {
    game.change(action);
    await screensSettled();
  };
  // `autoApply` is false, so the application below stays in the list where the screen can show it,
  // and can be withdrawn again.
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('常山义从', '同袍', false, 16, 1);
  const { guildId } = game.player.role;
  const applications = await openScreen(guild.GuildApplyList);
  await does(() => other.ask('CmdGuildApplyJoinReqMsg', { guildId }));
  expect(rowsOf(applications).length).toBe(1);
  await does(() => other.ask('CmdGuildApplyCancelReqMsg', { guildId }));
  expect(rowsOf(applications).length).toBe(0);

  // Admits the member directly in the world, without an application.
  await does(() => admit(findGuildOf(game.player)!, other.player));
  const gifts = await openScreen(guild.GuildDonate);
  await does(() => other.ask('CmdGuildDonateReqMsg', { refId: 1 }));
  expect(Number(gifts.tm('lb_active_value').text)).toBeGreaterThan(0);

  const lair = await openScreen(guild.GuildBossMain);
  await does(() => damageBoss(findGuildOf(other.player)!, other.player, 1_000_000_000));
  await does(() => other.ask('CmdGuildBossChargeBuffReqMsg'));
  const courage = (lair.tm('list_buff', List).children[0] as Component).tm('lb_buff_value');
  // One purchase of the buff by the other member raises the value shown to 5%.
  expect([lair.tm('lb_hero_name').text, courage.text]).toEqual(['碧鳞蛇王', '+5%']);
});

it('the boss screen shows the result of a battle only when its player has watched it', async () => {
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('常山义从', '同袍', false, 16, 1);
  const lair = await openScreen(guild.GuildBossMain);
  const state = () => [lair.tm('pb_text').text, lair.tm('lb_left_time').text];
  // Kept for comparison, so the test does not depend on the number of attempts a player starts
  // with.
  const before = state();
  await tap(lair.tm('btn_challenge'));
  DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_CLOSE, false);
  await screensSettled();
  expect(game.battles.length).toBe(1);
  // The battle has already been recorded here, yet the screen must not give away its result before
  // the player has seen it.
  expect(state()).toEqual(before);
  DI.DIEvent.dispatchEvent(DIEventType.BATTLE_OUT);
  await screensSettled();
  await clock.pass(1000);
  // One battle uses up one attempt, and the boss's bar drops to 99%.
  expect(state()).toEqual(['99%', String(Number(before[1]) - 1)]);
});

it('the player is asked again when another member has raised the price of the attack buff', async () => {
  await foundTogether();
  const lair = await openScreen(guild.GuildBossMain);
  const before = game.player.role.diamond;
  // Opens the question at the price of 20, before the other member's purchase raises it to 40.
  await tap(lair.tm('btn_encourage'));
  game.change(() => void other.ask('CmdGuildBossChargeBuffReqMsg'));
  // The number stands between two tags of rich text, hence the brackets around it. Agreeing to the
  // outdated price takes no diamonds and brings up the question again.
  expect([await agree(), game.player.role.diamond]).toEqual([expect.stringContaining(']20['), before]);
  // `agree` is awaited before the diamonds are read, so the balance already lacks the 40.
  expect([await agree(), game.player.role.diamond]).toEqual([expect.stringContaining(']40['), before - 40]);
});

it('the boss can be challenged before the number of purchasable attempts is known', async () => {
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('常山义从', '同袍', false, 16, 1);
  const ask = vi.spyOn(DI.ModelMgr.ModelPlayer, 'CmdPlayerSystemEffectInfoReqMsgByKey');
  // The answer with the purchasable attempts never arrives, so a challenge that waited for it
  // would hang.
  ask.mockReturnValueOnce(new Promise(() => {}));
  const lair = await openScreen(guild.GuildBossMain);
  await tap(lair.tm('btn_challenge'));
  expect([game.tips, DI.CtrlMgr.CtrlHero.heroFormation.isLoad]).toEqual([[], true]);
});

it('the guild chat opens when the player joins a guild, and closes afterwards', async () => {
  const { role } = other.player;
  other.ask('CmdGuildCreateReqMsg', charter);
  DI.CtrlMgr.CtrlChatNew.showChat({ CmdChatChannel: CmdChatChannel.Guild });
  await screensSettled();
  const { com } = DI.CtrlMgr.CtrlChatNew.ChatMainNew.ui!.runingTab!;
  // The page of the controller tells whether the chat input is hidden (隐藏) or shown (显示), and the
  // number counts the messages listed.
  const state = () => [com.tmc('聊天输入').selectedPage, com.tm('list_chat', List).numItems];
  expect(state()).toEqual(['隐藏', 0]);
  // The tab was opened without a guild and stays open; joining has to bring up its input without a
  // reload.
  game.change(player => admit(findGuildOf(other.player)!, player));
  await screensSettled();
  game.change(() => sendChatMessage(other.player, { channel: CmdChatChannel.Guild, text: '欢迎！' }));
  await screensSettled();
  expect(state()).toEqual(['显示', 1]);
  game.change(({ id }) =>
    other.ask('CmdGuildFireMemberReqMsg', { guildId: role.guildId, targetPlayerId: id }),
  );
  await screensSettled();
  // Removal hides the input again and also clears the former guild's messages from the list.
  expect(state()).toEqual(['隐藏', 0]);
});
