/*
 * Plays the gem mine from end to end: the real client screens run against a local game server
 * under a controlled clock. All tests share one game, one open map and one player, and they run in
 * order over several days of game time, so most build on what the earlier ones left behind, such
 * as a mine held or a level reached. game.change alters the server's side directly, while tap goes
 * through the client's buttons. The last test ends the season and closes the map, so new tests
 * belong before it.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { hour, minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { mailsOf } from '#sandbox/mail/mails';
import { occupy } from '#sandbox/mine/captures';
import { attack } from '#sandbox/mine/fights';
import { minerOf } from '#sandbox/mine/miners';
import { type MineOwnership, minesOf, ownMine } from '#sandbox/mine/mines';
import { mine } from '#sandbox/mine/season';
import { befriend } from '#sandbox/people/friends';
import { clock } from '#test/headless/clock';
import { agree, fightWithProposedTeam, isOpen, openScreen, refuse, rowsOf, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import type { CtrlMine } from './index';

/**
 * Reference ids of the goods whose amounts the yield and shop tests check.
 */
const [coins, redGem] = [1_502_350, 1_800_001];
/**
 * Takes day and time in January 2027 at UTC+8: at('13T10:00') is 02:00 UTC on the 13th. The 17th
 * is a Sunday, which the last test needs.
 */
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);

let game: LocalGame;
let ctrl: CtrlMine;
let main: Component;

beforeAll(async () => {
  const features = ['war', 'mine', 'people', 'mail', 'shop', 'friend', 'vip'];
  // Everything from here on depends on the game having been entered, so the steps must stay in
  // this order.
  game = await LocalGame.enter({ features });
  const bundles = [
    import('./index'),
    import('#features/war/index'),
    import('#features/Sage/index'),
    import('#features/gameCopy/index'),
  ];
  await Promise.all(bundles);
  ctrl = (await DI.CtrlMgr.getCtrlMine())!;
  // The diamonds pay for the energy bought in a later test.
  game.change(({ role }) => void Object.assign(role, { level: 60, diamond: 5000 }));
  // Makes the player strong enough to win his fights.
  setStrength(1e4);
  await goTo(at('13T10:00'));
  // Loads the gate of the loading screen.
  await FW.UIPackageMgr.createComAsync('ui://提示/组件_城门');
  const war = await DI.CtrlMgr.getCtrlWar();
  expect(await war!.openMine()).toBe(true);
  // The map becomes visible only when the first zone has arrived, some time after openMine has
  // returned.
  await seen(() => !!ctrl.mineMain.ui?.com?.visible);
  main = uiOf(ctrl.mineMain);
});

/**
 * Looked up anew at each call, as are the helpers below, because the state changes between the
 * steps of a test.
 */
const season = () => mine.at(game.player.world).season;
const own = () => ownMine(season(), game.player);
const map = () => main.tm('list', List).getChildAt(0) as Component;
const slotAt = (place: number) => map().tm(`mineCom${place}`);

/**
 * Lets time pass in up to 100 short rounds until the condition holds. The final check makes a
 * screen that never appears fail here rather than in a later, less clear place.
 */
async function seen(isThere: () => boolean): Promise<void> {
  for (let tries = 0; tries < 100 && !isThere(); tries++) {
    await clock.pass(100, 50);
    await screensSettled();
  }
  expect(isThere()).toBe(true);
}

/**
 * Jumps the game to a moment, then lets the client's timers and screens catch up with it.
 */
async function goTo(moment: number): Promise<void> {
  game.goTo(moment);
  await clock.pass(1000, 200);
  await screensSettled();
}

const setStrength = (times: number) => game.change(player => strengthen(player, times));

/**
 * Prefers a player without a mine, so that his taking one doesn't disturb another. If all hold
 * one, any other player will do.
 */
const stranger = (): Player =>
  eligiblePlayers(game.player.world, eCARD_FUNCTION_TYPE.baoshikuangchang).find(
    other => other !== game.player && !ownMine(season(), other),
  ) ??
  eligiblePlayers(game.player.world, eCARD_FUNCTION_TYPE.baoshikuangchang).find(
    other => other !== game.player,
  )!;

it('a new player starts at the first level and takes a mine from its guards', async () => {
  expect(main.tm('lb_title').text).toBe('真龙矿脉');
  // Slot 1 is level 2, which is out of reach for a player whose best level is 0.
  await tap(slotAt(1).tm('btn_click'));
  expect(game.tips.at(-1)).toContain('历史最高占领等级矿场:0级)');
  await tap(slotAt(0).tm('btn_click'));
  expect(main.tm('lb_title').text).toBe('1级矿场');
  // Slots are filled in the order of mineItem, so an index in that list is also the number of the
  // slot.
  const free = DI.ModelMgr.ModelMine.mineItem!.findIndex(({ info }) => !info);
  await tap(slotAt(free).tm('btn_click'));
  const info = uiOf(ctrl.mineInfo);
  // Five guards defend the mine, and page 0 shows it as free.
  expect([rowsOf(info, 'list_hero').length, info.tmc('type').selectedIndex]).toEqual([5, 0]);
  await tap(info.tm('btn_go'));
  await agree();
  await fightWithProposedTeam();
  const battle = game.battles.at(-1)!;
  expect([battle.fightType, battle.refId]).toEqual([enumBattleType.mine_Atk, 1]);
  // Winning closes the panel and gives the new holder a full wall of 10.
  expect([ctrl.mineInfo.isLoad, own()?.hold.wall]).toEqual([false, 10]);
  // The attack has cost one of five points of energy.
  expect(main.tm('lb_myJL').text).toBe('4/5');
  expect(slotAt(free).tmc('type').selectedIndex).toBe(1);
});

it('a mine that another player has taken meanwhile shows its new holder', async () => {
  const free = DI.ModelMgr.ModelMine.mineItem!.findIndex(({ info }) => !info);
  const { id } = DI.ModelMgr.ModelMine.mineItem![free];
  await tap(slotAt(free).tm('btn_click'));
  const other = stranger();
  // Changes only the server, after the panel has opened, so the client still takes the mine for
  // free.
  game.change(({ world }) => occupy(other, season(), id, world.seconds));
  await tap(uiOf(ctrl.mineInfo).tm('btn_go'));
  await agree();
  await fightWithProposedTeam();
  expect(game.tips.at(-1)).toBe('矿脉已易主');
  // The refused attack has also brought the client's list up to date.
  expect(DI.ModelMgr.ModelMine.mineItem![free].info?.basicInfo?.id).toBe(other.id);
});

it('the mine yields for eight hours, and its yield can be collected', async () => {
  // Slightly more than half of the eight hours: 14460 of 28800 seconds is 50.21%. The pattern
  // below leaves the decimals open, as some seconds pass on the way.
  await goTo(clock.now + 4 * hour + minute);
  expect(own()).toBeDefined();
  // Going back requests the zone, and that answer brings the new collecting time.
  await tap(main.tm('btn_back'));
  expect(main.tm('lb_minePc').text).toMatch(/^50\.\d\d%$/);
  await tap(main.tm('btn_mine'));
  const com = uiOf(ctrl.mineMyInfo);
  expect(rowsOf(com, 'list_rewardM').length).toBeGreaterThan(1);
  await tap(com.tm('btn_get'));
  // The player already had 5 coins, so the reward is his total less 5.
  expect(game.rewards.at(-1)).toContainEqual(
    expect.objectContaining({ refId: coins, number: game.player.count(coins) - 5 }),
  );
  // The second tap finds nothing to collect. It must be the only tip, so the first one succeeded
  // without any.
  await tap(com.tm('btn_get'));
  expect(game.tips).toEqual(['暂无收益可领取']);
  ctrl.mineMyInfo.unload();
  await goTo(clock.now + 9 * hour);
});

it('a player who lost his mine finds the attack in the log and takes revenge', async () => {
  // Bots first catch up here, so that none interferes later.
  await DI.ModelMgr.ModelMine.CmdMineInfoCSReqMsg();
  game.change(player => {
    // The hours that passed at the end of the previous test may have cost him his mine, so he gets
    // one if needed.
    if (!own()) occupy(player, season(), minesOf(2, 1)[0], player.world.seconds);
  });
  // Weak enough now for the robber's attack to succeed.
  setStrength(1e-4);
  const robber = stranger();
  const { id } = own()!;
  game.change(() => void attack(robber, season(), id));
  expect([season().holds[id]?.owner, own()]).toEqual([robber.id, undefined]);
  // The client has sent no request since the attack; the server's news alone has cleared the mark.
  expect(main.tmc('矿').selectedIndex).toBe(0);
  expect(mailsOf(game.player).map(({ title }) => title)).toContain('矿场收益');

  setStrength(1e4);
  const log = await openScreen(ctrl.mineLog);
  const [entry] = rowsOf(log)[0].tm('node', Component).children;
  expect(entry.text).toContain(`【防守失败】遭受[color=#ff4e4e]【${robber.serverId}服】`);
  // Takes the link's target out of the text's markup and sends the click event itself, in place of
  // a tap on the text.
  entry.emit('clickLink', /url=(event:revenge[^\]]+)/.exec(entry.text)![1]);
  await fightWithProposedTeam();
  expect(game.battles.at(-1)!.report.rightBattleInfo.playerInfo.playerId).toBe(robber.id);
  expect([!!own(), ctrl.mineLog.isLoad]).toEqual([true, false]);
  // The robber's attack must be on record as a grudge against the player.
  expect(season().grudges.some(({ by, against }) => by === robber.id && against === game.player.id)).toBe(
    true,
  );
});

it('a mine whose wall has fallen is retaken without a fight', async () => {
  // Sets the fallen wall directly on the server, without staging the attacks that would bring it
  // down.
  game.change(
    player =>
      void Object.assign(own()!.hold satisfies MineOwnership, { wall: 0, fallen: player.world.seconds }),
  );
  // The client doesn't learn of such a direct change by itself.
  await DI.ModelMgr.ModelMine.CmdMineInfoCSReqMsg();
  await tap(main.tm('btn_mine'));
  const com = uiOf(ctrl.mineMyInfo);
  expect([com.tmc('状态').selectedIndex, com.tm('lb_boom').text]).toEqual([1, '城防值：0/10']);
  await tap(com.tm('btn_again'));
  await agree();
  await fightWithProposedTeam();
  expect(game.tips.at(-1)).toBe('矿脉无人把守，占领成功');
  // Earlier battles are no longer in the list, so 0 means that no fight took place. The wall is
  // full again.
  expect([game.battles.length, own()!.hold.wall, own()!.hold.fallen]).toEqual([0, 10, undefined]);
});

// Targets are functions because the table is built before beforeAll has created the game and its
// season.
it.each([
  [
    'a level that he has not reached',
    () => ({ targetPlayerId: 0, mineId: minesOf(1, 9)[0] }),
    '尚未达到该等级矿场',
  ],
  ['a mine that has changed hands', () => ({ targetPlayerId: 77, mineId: minesOf(3, 1)[11] }), '矿脉已易主'],
  ['his own mine', () => ({ targetPlayerId: 0, mineId: own()!.id }), '矿脉已在主公手中'],
  ['nowhere', () => ({ targetPlayerId: 0, mineId: 99_999 }), '矿脉不存在'],
  [
    'a robber who digs deeper than he can',
    () => {
      const { id } = stranger();
      game.change(player => {
        occupy(player.world.findPlayer(id)!, season(), minesOf(1, 9)[0], player.world.seconds);
        const link = { targetPlayerId: id, battleId: '' };
        // A log entry about this robber gives the player someone to take revenge on.
        minerOf(player).notes.push({ kind: 3, text: '', time: player.world.seconds, link });
      });
      // A mine id of 0 with a player's id aims at the player rather than at a certain mine.
      return { targetPlayerId: id, mineId: 0 };
    },
    '尚未达到该等级矿场',
  ],
  ['somebody who has never robbed him', () => ({ targetPlayerId: 77, mineId: 0 }), '玩家不存在'],
])("the player can't attack %s", async (_what, target, reason) => {
  // With a best level of 2 the player may attack up to level 3, so level 9 is refused.
  game.change(player => void (minerOf(player).best = 2));
  const { targetPlayerId, mineId } = target();
  const { spent } = minerOf(game.player);
  await DI.ModelMgr.ModelMine.CmdMineChallengeCSReqMsg(targetPlayerId, -1, mineId);
  // A refused attack gives exactly one tip and spends no energy.
  expect([game.tips, minerOf(game.player).spent]).toEqual([[reason], spent]);
});

it("a friend's hero defends the mine", async () => {
  const others = eligiblePlayers(game.player.world, eCARD_FUNCTION_TYPE.baoshikuangchang).slice(-3);
  // The player himself may be among the last three, so the checks below use friends.length instead
  // of a fixed number.
  const friends = others.filter(other => other !== game.player);
  game.change(player => {
    for (const friend of friends) {
      befriend(player, friend);
      // The player can only borrow heroes that aren't too strong.
      for (const hero of friend.records.CmdMonsterVO.all()) hero.configInfo!.monsterPower = 10;
    }
  });
  await tap(main.tm('btn_helpHero'));
  const { gameCopyFriendMain } = DI.CtrlMgr.CtrlGameCopy!;
  const tab = gameCopyFriendMain.getRunningTab()!.ui!.com;
  const offers = () => tab.tm('list_mid', List).getItemDatas<CmdMonsterVO>();
  expect(offers().length).toBe(friends.length);
  await tap(rowsOf(tab, 'list_mid')[0].tm('btn_employ'));
  // Hiring marks the hero as selected but keeps him in the list.
  expect([offers().filter(({ selected }) => selected).length, offers().length]).toEqual([1, friends.length]);
  gameCopyFriendMain.unload();
  await screensSettled();

  await tap(main.tm('btn_fm'));
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  const heroes = uiOf(heroFormation).tm('list_heros', List).getItemDatas<CmdMonsterVO>();
  // Exactly one hero offered for the defence belongs to somebody else, the one just hired.
  expect(heroes.filter(({ playerId }) => playerId !== game.player.id)).toHaveLength(1);
  heroFormation.unload();
  await screensSettled();
});

it('each point of energy costs more than the last', async () => {
  // All five points are spent, and recovery starts now, so none comes back during the purchases.
  game.change(player => void Object.assign(minerOf(player), { spent: 5, recovered: player.world.seconds }));
  await DI.ModelMgr.ModelMine.CmdMineInfoReqMsg();
  const before = game.player.count(Currency.diamonds);
  for (let times = 0; times < 2; times++) {
    await tap(main.tm('btn_add'));
    await agree();
  }
  // The first point costs 30 diamonds and the second 60, together 90, which leaves 2 of 5 points.
  expect([before - game.player.count(Currency.diamonds), main.tm('lb_myJL').text]).toEqual([90, '2/5']);
  const { ModelMine } = DI.ModelMgr;
  await tap(main.tm('btn_add'));
  // Midnight passes while the question about the third point is still open. The clock isn't run,
  // so the client notices nothing yet.
  game.goTo(at('16T00:00:01'));
  // The price falls at midnight, so the client asks again with the new one.
  expect([await agree(), await refuse()]).toEqual([
    expect.stringContaining('90'),
    expect.stringContaining('30'),
  ]);
  await goTo(at('16T00:00:03'));
  // Both counts start afresh: no points bought today, and energy back at its full 5.
  expect(ModelMine.myInfo, 'after a night without a tick').toMatchObject({ energyBuyTimes: 0, energy: 5 });
});

it("a time in the past for the next energy point doesn't cause repeated requests", async () => {
  const { ModelMine } = DI.ModelMgr;
  await clock.pass(3000);
  const ask = vi.spyOn(ModelMine, 'CmdMineInfoReqMsg');
  // The next point was due ten seconds ago, as if the server's clock and the client's disagreed.
  const late = { ...ModelMine.myInfo!, energyNextTime: game.player.world.seconds - 10 };
  const answer = async () => DI.DIEvent.dispatchEvent(DIEventType.MINE_INFO_RETURN, late);
  // Every request gets the same outdated answer, so a client that asked again after each one would
  // never stop.
  ask.mockImplementation(answer);
  await answer();
  await clock.pass(30_000, 500);
  // One request in thirty seconds is right: the client asks once and then accepts the answer.
  expect(ask).toHaveBeenCalledOnce();
  // Later tests need the real request again.
  ask.mockRestore();
});

it("the mine's coins buy gems", async () => {
  game.change(player => void player.gain({ refId: coins, number: 1000 }));
  const com = await openScreen(ctrl.mineShop);
  const before = game.player.count(coins);
  await tap(rowsOf(com)[0].tm('btn_oclick'));
  await tap(uiOf(DI.CtrlMgr.CtrlSage!.SageShopPurchase).tm('btn_sure'));
  await clock.pass(1000, 100);
  await screensSettled();
  // One gem costs 60 of the mine's coins.
  expect(before - game.player.count(coins)).toBe(60);
  expect(game.rewards.at(-1)).toEqual([{ refId: redGem, number: 1 }]);
  ctrl.mineShop.unload();
});

it('the question about an attack closes with the mine', async () => {
  ctrl.openPanelByKey('info', DI.ModelMgr.ModelMine.mineItem!.find(({ info }) => !info)!);
  await screensSettled();
  await tap(uiOf(ctrl.mineInfo).tm('btn_go'));
  // Closes the panel while its question is still unanswered; the dialog must not outlive it.
  ctrl.mineInfo.unload();
  await screensSettled();
  expect(isOpen('ProxyTip')).toBe(false);
});

it('on Sunday evening the map closes, and unclaimed yields are sent by mail', async () => {
  ctrl.openPanelByKey('info', DI.ModelMgr.ModelMine.mineItem!.find(({ info }) => !info)!);
  await screensSettled();
  await tap(uiOf(ctrl.mineInfo).tm('btn_go'));
  // Confirming opens the team screen, so the season ends while a screen of another feature lies on
  // top.
  await agree();
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  expect(heroFormation.isLoad).toBe(true);
  await goTo(at('17T21:00:05'));
  // Gives the map's one-second timer the chance to notice the end of the season.
  await clock.pass(3000, 500);
  await screensSettled();
  expect(game.tips).toContain('赛季结算，自动退出界面');
  const { warMain } = (await DI.CtrlMgr.getCtrlWar())!;
  // Both the map and the team screen are gone, and the contest hub is open instead.
  expect([ctrl.mineMain, heroFormation, warMain].map(({ isLoad }) => isLoad)).toEqual([false, false, true]);
  const titles = mailsOf(game.player).map(({ title }) => title);
  expect(titles).toEqual(expect.arrayContaining(['矿场排名奖励']));
  // The mine can't be entered again while the season is being settled.
  expect(await (await DI.CtrlMgr.getCtrlWar())!.openMine()).toBe(false);
  expect(game.tips.at(-1)).toBe('【宝石矿场】结算中');
});
