/*
 * Plays the guild war through its real screens against a local game, with a clock that the tests
 * set. All tests share one game and one guild, and they build on each other: the first moves
 * through a war, and later ones rely on the time and the war data it leaves behind. The test of
 * refusal messages replaces the model's answers with spies instead, and the last two change loaded
 * data directly.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ShopNeedType } from '#app/enum/shop';
import { openedScreens } from '#app/utils/opened-screens';
import type { ShopTableItem } from '#app/widgets/trade/shop-item';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { hour } from '#sandbox/core/durations';
import { findGuildOf } from '#sandbox/guild/guild';
import { admit } from '#sandbox/guild/membership';
import { findFighter } from '#sandbox/guild/war/war';
import { botsOf } from '#sandbox/people/bots';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import type { CtrlGuild } from '../index';

/**
 * Midnight at the start of a Saturday in UTC+8. The moments below are hours counted from here, so
 * 13 means 13:00 that day.
 */
const saturday = Date.parse('2027-01-16T00:00:00+08:00');

let game: LocalGame;
let guild: CtrlGuild;

// The order matters: the game must be entered before the guild's controller is fetched, and the
// guild must exist before members can join it.
beforeAll(async () => {
  game = await LocalGame.enter({ features: ['guild', 'people', 'mail', 'shop'] });
  await import('../index');
  guild = (await DI.CtrlMgr.getCtrlGuild())!;
  game.change(({ role }) => void Object.assign(role, { level: 50, vipLevel: 1, diamond: 5000 }));
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('桃园义从', '', true, 16, 1);
  game.change(player => {
    const own = findGuildOf(player)!;
    // Bots that already have a guild are left out, so that nobody ends up in two.
    const free = botsOf(player.world, 1).filter(person => !findGuildOf(person));
    for (const person of free.slice(0, 3)) admit(own, person);
    // Makes the player win every battle.
    strengthen(player, 1e5);
  });
});

/** Sets the clock, and lets the client load what has changed. */
async function goTo(moment: number): Promise<void> {
  // The request comes after the change of the clock, so its answer already belongs to the new
  // time.
  clock.now = moment;
  await DI.ModelMgr.ModelGuild.CmdGuildInfoReqMsg();
  await clock.pass(40);
  await screensSettled();
}

async function close(screen: AnyProxy): Promise<void> {
  screen.unload();
  await screensSettled();
}

const textsOf = (com: Component, ...names: string[]) => names.map(name => com.tm2(name).text);
const pageOf = (object: UIObject, name: string) => object.tmc(name).selectedPage;

it('leads through a guild war, from its announcement to the chests', async () => {
  // Opened with `true`, the screen must lead back to the guild's main screen when closed, and
  // leave the war's servers once.
  guild.openWarMain(true);
  await screensSettled();
  const gates = guild.GuildWarMainClose.ui!.com;
  expect(gates.tm('lb_next').text).toMatch(/^下一场：.*明天/);
  const leave = vi.spyOn(DI.ModelMgr.ModelServer, 'closeAcross');
  await tap(gates.tm('btn_close'));
  expect([guild.GuildMain.isLoad, leave.mock.calls.length]).toEqual([true, 1]);
  await clock.pass(500);
  // Opened again, as the steps below expect the screens to change by themselves when the time
  // comes.
  guild.openWarMain();
  await screensSettled();

  await goTo(saturday + 9 * hour);
  expect(guild.GuildWarMainClose.ui!.com.tm('lb_next').text).toContain('等待开战');
  await goTo(saturday + 13 * hour);
  expect([guild.GuildWarMainClose.isLoad, guild.GuildWarMainOpen.isLoad]).toEqual([false, true]);
  // The player stays connected to the servers that fight the war.
  expect(leave).toHaveBeenCalledTimes(1);
  const map = guild.GuildWarMainOpen.ui!.com;
  // At 13:00 between eight and ten hours are left, which fits the end that is checked at 22:00
  // below.
  expect(textsOf(map, 'lb_guild_name_1', 'lb_time', 'lb_tip')).toEqual([
    '桃园义从',
    expect.stringMatching(/^0[89]:/),
    '挑战次数:5/5',
  ]);

  // Looks the slot up anew on each call, so that a check after a redraw doesn't read an outdated
  // object.
  const slot = () => (map.tm('list_map', List).children[0] as Component).tm('pos1');
  await tap(slot().tm('btn_battle'));
  const key = guild.GuildWarCityInfo.ui!.com.tm('btn_challenge_3');
  // The second tap must not start another battle.
  await Promise.all([tap(key), tap(key)]);
  await clock.pass(40);
  expect([game.battles.length, guild.GuildWarCityInfo.isLoad]).toEqual([1, false]);
  // Winning at the third difficulty gives all three stars at once and uses one of the five
  // attacks.
  expect([pageOf(slot().tm('com_star'), '星级'), map.tm('lb_tip').text]).toEqual(['3', '挑战次数:4/5']);

  await tap(slot().tm('btn_battle'));
  expect(pageOf(guild.GuildWarCityInfo.ui!.com, '状态')).toBe('状态2');
  await close(guild.GuildWarCityInfo);
  // On the own side, the same button must open the defence log instead of the stronghold's
  // details.
  await tap(map.tm('btn_change_camp'));
  expect(pageOf(map, '阵地')).toBe('己方');
  await tap(slot().tm('btn_battle'));
  expect(guild.GuildWarDefendLog.isLoad).toBe(true);
  await close(guild.GuildWarDefendLog);

  await goTo(saturday + 22 * hour);
  // Either a win or a draw is accepted, since the test fixes only the player's own battle.
  expect([pageOf(map, '战斗结果'), ...textsOf(map, 'lb_time', 'lb_tip')]).toEqual([
    expect.stringMatching(/胜|平手/),
    '00:00:00',
    '活动已结束',
  ]);
  await tap(map.tm('btn_box'));
  const vault = guild.GuildWarBoxReward.ui!.com;
  expect(pageOf(vault, '状态')).toBe('可领取');
  const chests = () => rowsOf(vault);
  const shut = () => chests().find(chest => pageOf(chest, '状态') === '未开启')!;
  const { own } = findFighter(game.player)!;
  const site = own.chests.findIndex(({ by }) => !by);
  // Gives the chest to another fighter on the server's side only, so the client still shows it as
  // shut when it is tapped.
  own.chests[site].by = own.fighters.at(-1)!.id;
  await tap(chests()[site]);
  // The refused tap must show the chest as open without using up the player's own claim.
  expect([game.tips, pageOf(chests()[site], '状态')]).toEqual([['此宝箱已开启'], '开启']);
  // `shut` searches again each time, so this tap hits a chest that is still closed. It brings the
  // single reward, and the next tap is refused.
  await tap(shut());
  expect([game.rewards.length, pageOf(vault, '状态')]).toEqual([1, '已领取']);
  await tap(shut());
  expect(game.tips.at(-1)).toBe('您已开启过宝箱');
  await close(guild.GuildWarBoxReward);

  // 49 hours after the start is Monday at 01:00, when the open screen must have given way to the
  // closed one.
  await goTo(saturday + 49 * hour);
  expect([guild.GuildWarMainClose.isLoad, guild.GuildWarMainOpen.isLoad]).toEqual([true, false]);
  expect(game.tips.at(-1)).toBe('联盟争霸活动未开启');
});

it("a chest that isn't opened in time is claimed automatically, with one message", async () => {
  // Four days and 22 hours after the start is Wednesday at 22:00.
  await goTo(saturday + (4 * 24 + 22) * hour);
  guild.GuildWarBoxReward.load();
  await screensSettled();
  expect(pageOf(guild.GuildWarBoxReward.ui!.com, '状态')).toBe('可领取');
  // Moves on by exactly one day without `goTo`, so the claim has to come from the open screen as
  // time passes, not from a fresh request for the guild.
  clock.now = saturday + (5 * 24 + 22) * hour;
  await clock.pass(3000);
  expect([game.tips, pageOf(guild.GuildWarBoxReward.ui!.com, '状态')]).toEqual([
    ['自动领取宝箱'],
    '不可领取',
  ]);
});

/**
 * Fields that are left out count as no attacks used, no battles lost and a player who may attend.
 */
interface State {
  star: number;
  challengeTimes?: number;
  failBeAttackTimes?: number;
  playerAttend?: boolean;
}

const late = '需玩家前一天有登录才可参与今天的联盟争霸赛';
const closed = '此据点无法继续挑战该难度';
const used = '挑战次数不足';

// The last column has one entry for each button in order, where `undefined` means that the attack
// goes through. With no attacks left, all three give that reason although two stars would close
// the second and third, so the attack count takes precedence.
it.each<[string, State, (string | undefined)[]]>([
  ['no star is taken', { star: 0 }, [undefined, undefined, undefined]],
  ['two stars are taken', { star: 2 }, [undefined, closed, closed]],
  ['no attacks are left', { star: 2, challengeTimes: 5 }, [used, used, used]],
  ['the player was offline the day before', { star: 0, playerAttend: false }, [late, late, late]],
  ['it has fallen', { star: 3 }, [undefined]],
  ['it has lost too many battles', { star: 3, failBeAttackTimes: 10 }, ['据点可挑战次数不足']],
])("a stronghold says why it can't be attacked: %s", async (_case, state, reasons) => {
  const { ModelGuildWar } = DI.ModelMgr;
  const { star, challengeTimes = 0, failBeAttackTimes = 0, playerAttend = true } = state;
  // `OpenInfoCs` is a getter, so it is spied on as one.
  const attendance = vi.spyOn(ModelGuildWar, 'OpenInfoCs', 'get').mockReturnValue({ playerAttend } as never);
  const counters = { challengeTimes, failBeAttackTimes, defendSuccessTimes: 0 };
  const stronghold = vi.spyOn(ModelGuildWar, 'CmdGuildwarPlayerInfoCSReqMsg').mockResolvedValue({
    targetItem: { star, power: 1, defSuccessTimes: 0, point: [], playerId: 7 } as never,
    targetGuild: { grade: 10, guildName: '', star: 0, id: 1 },
    targetMonsters: [],
    myPlayer: counters,
    targetPlayer: counters,
  });
  const attack = vi.spyOn(ModelGuildWar, 'CmdGuildwarChallengeCSReqMsg').mockResolvedValue();
  guild.GuildWarCityInfo.load({ targetPlayerId: 7, guildId: 1 });
  await screensSettled();
  const { com } = guild.GuildWarCityInfo.ui!;
  // A fallen stronghold offers a single button instead of three, which is why its cases list one
  // reason.
  const keys = star < 3 ? [1, 2, 3].map(way => com.tm2(`btn_challenge_${way}`)) : [com.tm('btn_challenge')];
  for (const key of keys) await tap(key);
  expect(game.tips).toEqual(reasons.filter(Boolean));
  // Taps without a reason must reach the server. With two stars taken, that is one attack and two
  // messages.
  expect(attack).toHaveBeenCalledTimes(reasons.filter(reason => !reason).length);
  // Gives the real model back to the tests that follow.
  for (const spy of [attendance, stronghold, attack]) spy.mockRestore();
});

it('updates the strongholds that others have attacked', () => {
  const { ModelGuildWar } = DI.ModelMgr;
  const before = ModelGuildWar.WarInfoCs!.targetItems;
  const [first, second] = before;
  const heard = vi.fn();
  DI.DIEvent.addEvent(DIEventType.GUILD_WAR_PLAYER_BC, heard, heard);
  // Sends the items in another order than the list has, and the first one with a guild id that
  // fits no guild.
  ModelGuildWar.CmdGuildwarPlayerBC({
    items: [
      { ...second, star: 3 },
      { ...first, guildId: -1 },
    ],
  });
  // The second stronghold is updated in the list that the model already had, while the one with
  // the wrong guild stays as it was. Two items still cause just one event.
  expect(before.slice(0, 2)).toEqual([first, { ...second, star: 3 }]);
  expect(heard).toHaveBeenCalledTimes(1);
  DI.DIEvent.removeEvent(DIEventType.GUILD_WAR_PLAYER_BC, heard, heard);
});

it("locked items are shown, but can't be bought", async () => {
  const shop = await openScreen(guild.GuildWarShop);
  const { refShop } = shop.tm('com_list.list', List).getItemDatas<ShopTableItem>()[0];
  const asked = { purchaseAuthority: ShopNeedType.DG_STAGE, parameter: '50' };
  // The row belongs to the loaded table, so its old values are kept and put back at the end.
  const { purchaseAuthority, parameter } = refShop;
  Object.assign(refShop, asked);
  // Redraws the cells from the changed row without asking the server again.
  shop.tm('com_list.list', List).refreshVirtualList();
  const [ware] = rowsOf(shop, 'com_list.list');
  expect([pageOf(ware, '权限'), ware.tm('lb_buy_limitTip').text]).toEqual(['不满足', '通关地宫50关后解锁']);
  await tap(ware.tm('lb_buy_limitTip'));
  expect(game.tips).toEqual(['未解锁']);
  await tap(ware.tm('com_icon'));
  // The count of messages stays at 1, so the icon opened the details without trying to buy.
  expect([game.tips.length, openedScreens().at(-1)!.className]).toEqual([1, 'ItemInfo']);
  Object.assign(refShop, { purchaseAuthority, parameter });
});
