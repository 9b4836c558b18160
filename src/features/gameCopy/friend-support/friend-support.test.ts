/*
 * Plays the lending of heroes between friends in a local game, partly through the screens and
 * partly by calling the models directly. The game and the controller are shared by the tests,
 * while a new day and fresh heroes of friends precede each of them, so a test can count on powers
 * of 10, 10 and 1e9. `open` shows the screen in a mode, and `page` then gives the content of one
 * of its tabs, which must have been shown before.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { FriendSupportType, teamOfSupport } from '#app/enum/friend-support';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { createHero } from '#sandbox/hero/heroes';
import { botsOf } from '#sandbox/people/bots';
import { befriend } from '#sandbox/people/friends';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf, screen } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlGameCopy } from '../index';
import { GameCopyFriendSupport } from './friend-support';
import { GameCopySupportFriend } from './support-friend';

const { EXPEDITION, ENDLESS_TRIL, EPIC, MINE } = FriendSupportType;

let game: LocalGame;
let ctrl: CtrlGameCopy;

beforeAll(async () => {
  game = await LocalGame.enter({
    features: [
      'game-copy/friend-support',
      'game-copy/endless-trial',
      'mine',
      'expedition',
      'friend',
      'people',
    ],
  });
  await import('../index');
  ctrl = DI.CtrlMgr.CtrlGameCopy as CtrlGameCopy;
});

/** Two friends with a weak hero each, and one with a very strong hero. */
beforeEach(() => {
  // Hiring and lending hold for a day, so a day's step frees a test from what the one before it
  // hired or lent.
  clock.now += day;
  game.change(player => {
    for (const [at, friend] of botsOf(player.world, player.serverId).slice(0, 3).entries()) {
      if (!player.world.findPlayer(friend.id)) continue;
      const heroes = friend.records.CmdMonsterVO;
      // Old heroes go first, so that each friend offers exactly one and the lists have a known
      // length.
      for (const { monsterUniqueId } of heroes.all()) heroes.delete(monsterUniqueId);
      // The first two friends get power 10, which the player may hire, and the third gets 1e9, far
      // above the permitted share of the player's strongest hero.
      createHero(friend, [HeroId.dianWei, HeroId.zhangLiao, HeroId.simaYi][at]).configInfo!.monsterPower =
        at < 2 ? 10 : 1e9;
      befriend(player, friend);
    }
  });
});

const open = (type: FriendSupportType) => openScreen(ctrl.gameCopyFriendMain, type);

const page = (tab: typeof GameCopyFriendSupport | typeof GameCopySupportFriend): Component =>
  ctrl.gameCopyFriendMain.getTab(tab)!.ui!.com;

it.each([EXPEDITION, ENDLESS_TRIL, EPIC, MINE])(
  'a hero of a friend joins the player in mode %i',
  async type => {
    await open(type);
    const heroes = page(GameCopyFriendSupport);
    expect(rowsOf(heroes, 'list_mid')).toHaveLength(3);
    // Nobody is hired yet, so the text reads `0/` and the limit, and what remains without the `0/`
    // is the limit of this mode.
    const maxSupport = Number(heroes.tm('lb_employ_num').text.replace('0/', ''));
    expect(maxSupport).toBeGreaterThan(0);
    expect(heroes.tm('lb_tip').text).toContain('120%');

    const weak = () => rowsOf(heroes, 'list_mid').find(row => row.tm('lb_power').text === '战:10')!;
    await tap(weak().tm('lb_name'));
    // A tap on the row itself hires nobody. That takes the button.
    expect(heroes.tm('lb_employ_num').text).toBe(`0/${maxSupport}`);
    await tap(weak().tm('btn_employ'));
    expect(heroes.tm('lb_employ_num').text).toBe(`1/${maxSupport}`);
    const mighty = rowsOf(heroes, 'list_mid').find(row => row.tm('lb_power').text === '战:1000000000')!;
    await tap(mighty.tm('btn_employ'));
    // The limit decides which refusal comes. With room for a second hero, the strong one fails for
    // his power. With a limit of 1, the weak hero has already used it up, and that is what the tip
    // says.
    expect(game.tips).toEqual([maxSupport > 1 ? '该武将战力过高，暂不可雇佣' : '雇佣武将已达上限']);
  },
);

it("a friend's hero who no longer exists disappears from the list", async () => {
  await open(MINE);
  const list = page(GameCopyFriendSupport).tm('list_mid', List);
  const [{ playerId, monsterUniqueId }] = list.getItemDatas<CmdMonsterVO>();
  // The hero is taken from the friend's records while the open list still shows him, so the
  // refusal comes with the attempt to hire. One of three rows then goes.
  game.change(({ world }) => world.findPlayer(playerId)!.records.CmdMonsterVO.delete(monsterUniqueId));
  await tap((list.children[0] as Component).tm('btn_employ'));
  expect([game.tips, list.numItems]).toEqual([['该武将已被好友召回'], 2]);
});

it('the player is rewarded for lending heroes who can fight, up to a daily limit', async () => {
  const soul = DI.Ref.RefMgrmonsterRef.getRef('camp', Camp.hun)!;
  // The player owns this hero, yet he must be missing from the list of those who can be lent.
  game.change(player => void createHero(player, soul.refId));
  const screen = await open(ENDLESS_TRIL);
  await tap(screen.tm('btn_dispatch'));
  const own = page(GameCopySupportFriend);
  const heroes = own.tm('list_mid', List).getItemDatas<CmdMonsterVO>();
  expect(heroes.map(({ monsterRefId }) => monsterRefId)).not.toContain(soul.refId);
  // Index 2 holds a hero not yet lent each time: a lent one moves to the top, so one loan fills
  // index 0 and two loans fill 0 and 1.
  const lend = () => tap(rowsOf(own, 'list_mid')[2].tm('btn_dispatch'));
  for (const _ of [1, 2]) await lend();
  expect(own.tm('lb_dispatch_num').text, 'after a double tap').toBe('1/2');
  // The wait lets the next tap count as a new decision and not as part of the double tap.
  await clock.pass(500);
  await lend();
  // Two loans bring two rewards. The tap after them gives a tip and lends nobody.
  expect([own.tm('lb_dispatch_num').text, game.rewards.length]).toEqual(['2/2', 2]);
  await lend();
  expect(game.tips).toEqual(['派遣武将已达上限']);
});

it('a hired hero can only join the team of that mode, and only on that day', async () => {
  const { ModelGameCopyEndlessTrial, ModelHero } = DI.ModelMgr;
  await ModelGameCopyEndlessTrial.cmdEndlessTrialSupportListReqMsg();
  const heroes = ModelGameCopyEndlessTrial.getMutualAidVO()!.getFriendSupport();
  const hero = heroes.find(({ configInfo }) => configInfo!.monsterPower === 10)!;
  const save = (team: number, { monsterUniqueId, playerId }: CmdMonsterVO) =>
    ModelHero.saveTeam(
      { teamRefId: team, monsters: [{ monsterUniqueId, playerId, location: 1, self: false }] },
      0,
    );
  const team = teamOfSupport[ENDLESS_TRIL];
  // An undefined answer means that the team was refused, here because the hero hasn't been hired
  // yet.
  expect(await save(team, hero)).toBeUndefined();
  await ModelGameCopyEndlessTrial.cmdSelectSupportReqMsg(hero.playerId, hero.monsterUniqueId);
  // He is hired now, but for the endless trial, so the team of another mode still refuses him.
  expect(await save(teamOfSupport[EXPEDITION], hero)).toBeUndefined();
  expect(await save(team, hero)).toBeDefined();
  const placed = () => {
    const { monsters, relief } = ModelHero.getBattleInfo(team)!;
    return [...monsters, ...(relief ? [relief] : [])].length;
  };
  game.change(({ records }) => {
    const saved = records.CmdFormationVO.get(team);
    // The same hero is also entered as relief, so both places are covered: 1 in `monsters` and 1
    // in `relief` make 2.
    saved.relief = { monster: saved.monsters[0], battle: true, camp: 1 };
  });
  expect(placed()).toBe(2);
  clock.now += day;
  await ModelGameCopyEndlessTrial.cmdEndlessTrialSupportListReqMsg();
  // After the day has changed and the list has been requested again, he is gone from both places,
  // and the team can't be saved with him any more.
  expect(placed()).toBe(0);
  expect(await save(team, hero)).toBeUndefined();
});

it('the formation accepts one of two hired heroes, and none after midnight', async () => {
  const { ModelGameCopyEndlessTrial, ModelHero } = DI.ModelMgr;
  await ModelGameCopyEndlessTrial.cmdEndlessTrialSupportListReqMsg();
  const offered = ModelGameCopyEndlessTrial.getMutualAidVO()!.getFriendSupport();
  const hired = offered.filter(({ configInfo }) => configInfo!.monsterPower === 10);
  for (const hero of hired) {
    await ModelGameCopyEndlessTrial.cmdSelectSupportReqMsg(hero.playerId, hero.monsterUniqueId);
  }
  // With own heroes at power 1, the two hired ones at 10 are the strongest choice for the
  // automatic line-up. This has to follow the hiring: 120% of a strongest hero of 1 would be 1.2,
  // and a power of 10 would be refused.
  game.change(({ records }) => {
    for (const hero of records.CmdMonsterVO.all()) hero.configInfo!.monsterPower = 1;
  });
  const team = teamOfSupport[ENDLESS_TRIL];
  const editor = await openScreen(DI.CtrlMgr.CtrlHero.heroFormation, { refId: team, lockType: true });
  const isLent = ({ playerId }: { playerId: number }) => playerId !== game.player.id;
  await tap(editor.tm('btn_auto'));
  await tap(editor.tm('btn_save'));
  // Both hired heroes would fit by power, but the team takes one lent hero.
  expect(ModelHero.getBattleInfo(team)!.monsters.filter(isLent)).toHaveLength(1);

  await tap(editor.tm('btn_pos5'));
  const picker = screen('HeroGirl');
  await tap(rowsOf(picker, 'list_heros')[0]);
  // Picking a further lent hero by hand meets the same limit, this time with a tip.
  expect(game.tips).toEqual(['保存成功', '上阵好友武将已达上限']);
  await tap(picker.tm('btn_sure'));

  await game.nextDay();
  // The editor has stayed open over midnight. Its list must drop the lent heroes by itself, and
  // saving must work without them.
  expect(editor.tm('list_heros', List).getItemDatas<CmdMonsterVO>().filter(isLent)).toEqual([]);
  await tap(editor.tm('btn_save'));
  expect(game.tips.at(-1)).toBe('保存成功');
});
