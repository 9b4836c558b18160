/*
 * Plays the god war through its real screens against a local game server, and checks the text
 * formatting of gains on its own. The tests share one game, and a hook before each of them moves
 * the clock on and makes the player strong and highly ranked again. Most steps tap buttons and
 * read labels, while some send requests directly to reach rules of the server that the screens
 * would hide. Seats and clock carry over from one test to the next, so the order of the tests
 * matters.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { RequestHeartBeat, RequestStartBattle } from '#app/generated/requests';
import type { CtrlArena } from '#features/arena/index';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { enrol, enrolBots, fightersOf, standingOf } from '#sandbox/arena/standings';
import { saveReport } from '#sandbox/battle/battle-archive';
import { day, hour } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlGameCopy } from '..';
import { gainText } from './god-war-info';

let game: LocalGame;
let copies: CtrlGameCopy;

beforeAll(async () => {
  // Without the tournament, whose last result would pop up as soon as the arena opens.
  const arena = ['arena', '!arena/tournament'];
  game = await LocalGame.enter({ features: [...arena, 'people', 'rank', 'game-copy/god-war'] });
  // The features are imported once the game has been entered. Importing a feature registers its
  // controller, so `CtrlGameCopy` can be read only after these lines.
  await import('#features/arena/index');
  await import('..');
  copies = DI.CtrlMgr.CtrlGameCopy as CtrlGameCopy;
});

/** Gives the player a rank in the arena, and heroes who win every battle. */
beforeEach(() => {
  // An hour is enough for the wait after a challenge to run out, so a battle in one test does not
  // block the next test.
  clock.now += hour;
  game.change(player => {
    player.role.level = 60;
    enrolBots(player);
    enrol(player).points = 5000;
    trainHeroes(player, { level: 200, star: 15, caste: 9 });
  });
});

/**
 * Works only for a screen that is loaded, as `ui` is asserted to exist.
 */
const comOf = (proxy: AnyProxy) => proxy.ui!.com;

async function openSeat(seat: number): Promise<Component> {
  // With `true` the hall opens when the reply arrives; calls with `false` just refresh the data.
  await DI.ModelMgr.ModelGameCopyGodWar.cmdGodwarInfoReqMsg(true);
  await screensSettled();
  await tap(comOf(copies.gameCopyGodWar).tm(`item${seat}.btn_click`));
  return comOf(copies.gameCopyGodWarInfo);
}

const holders = () =>
  [1, 2, 3, 4, 5, 6].map(seat => comOf(copies.gameCopyGodWar).tm(`item${seat}.lb_name`).text);

it('a player enters from the arena, takes a seat with the chosen evolutions, and appears in its records', async () => {
  const arena = DI.CtrlMgr.CtrlArena as CtrlArena;
  arena.openArena();
  await screensSettled();
  await tap(comOf(Reflect.get(arena, '_arenaMain')).tm('btn_god'));
  // Seat 6 is free at first, so it shows the name of the default character from its `godwarRef`
  // row. Seeing this name again in a later test means that the seat has become free.
  expect(holders()[5]).toBe('洛神·甄宓');

  await tap(comOf(copies.gameCopyGodWar).tm('item6.btn_click'));
  const seat = comOf(copies.gameCopyGodWarInfo);
  expect(seat.tm('list_ active', List).numItems + seat.tm('list_ passive', List).numItems).toBe(4);
  // The second toggle stands for 5 evolutions, the number expected below on the seat and in the
  // record.
  await tap(seat.tm('tg_2'));
  await tap(seat.tm('btn_challenge'));
  const { report } = game.battles.at(-1)!;
  expect([report.fightType, report.winPlayerId]).toEqual([enumBattleType.wargod, game.player.id]);

  // Reporting the end of the battle makes the hall ask for the seats again. Their arrival in turn
  // makes the open seat screen ask for its new holder, which the next checks read.
  await DI.ModelMgr.Modelbattle.cmdBattleEndReqMsg(report.stageRefId, true, undefined, report.battleId);
  await screensSettled();
  const own = game.player.role.nickname;
  expect(holders()[5]).toBe(own);
  // The number sits between two colour tags. Including their brackets keeps 15 or 50 from
  // matching.
  expect(seat.tm('lb_grown').text).toContain(']5[');
  await tap(seat.tm('btn_challenge'));
  expect(game.tips).toEqual(['挑战次数恢复中']);

  await tap(seat.tm('btn_record'));
  const [record] = rowsOf(comOf(copies.gameCopyGodWarRecord));
  expect([record.tm('lb_name').text, record.tm('lb_grow').text]).toEqual([own, '进化5次']);
});

it('taking a higher seat frees the old one and rules out challenges for lower titles', async () => {
  await tap((await openSeat(3)).tm('btn_challenge'));
  expect(game.battles).toHaveLength(1);
  await DI.ModelMgr.ModelGameCopyGodWar.cmdGodwarInfoReqMsg(false);
  expect([holders()[2], holders()[5]]).toEqual([game.player.role.nickname, '洛神·甄宓']);

  copies.gameCopyGodWarInfo.unload();
  // Waits out the recovery time. Otherwise its tip would come first and hide the one about lower
  // titles.
  clock.now += hour;
  await tap((await openSeat(6)).tm('btn_challenge'));
  // The count of battles stays at 1, which shows that the refused challenge started none.
  expect([game.battles.length, game.tips]).toEqual([1, ['已有神殿称谓，不可挑战低级称谓']]);

  await tap(comOf(copies.gameCopyGodWarInfo).tm('btn_goto_drill_ground'));
  const arena = Reflect.get(DI.CtrlMgr.CtrlArena as CtrlArena, '_arenaMain') as AnyProxy;
  expect([copies.gameCopyGodWarInfo.isLoad, arena.isLoad]).toEqual([false, true]);
});

it('a player who has become weak loses the seat to others, and is told by mail', async () => {
  const { ModelGameCopyGodWar, Modelbattle } = DI.ModelMgr;
  await ModelGameCopyGodWar.challengeReqMsg(1, 31_000_001);
  const { report } = game.battles.at(-1)!;
  game.change(player => {
    trainHeroes(player, { level: 1, star: 3, caste: 0 });
  });
  clock.now += 2 * day;
  await DI.Net.send(new RequestHeartBeat());
  const { infoList } = (await ModelGameCopyGodWar.cmdGodwarInfoReqMsg(false))!;
  expect(infoList.map(({ info }) => info?.id)).not.toContain(game.player.id);
  expect(mailsOf(game.player).map(({ title }) => title)).toContain('神位易主');

  // Fifty later reports must not push out the one that the record of the seat still refers to.
  game.change(({ world }) => {
    for (let later = 0; later < 50; later++) saveReport(world, { ...report, battleId: `${later}` });
  });
  await Modelbattle.cmdGetBattleReportReqMsg(report.battleId, enumBattleType.wargod);
  expect(game.battles.at(-1)!.report.battleId).toBe(report.battleId);
});

it('the server accepts challenges only from ranks up to the limit', async () => {
  const { arenaRank } = DI.Ref.RefMgrgodwarTypeRef.getRef('refId', 1)!;
  // Puts the player at the given place, which must be at least 2. For place 5, `others[3]` is the
  // fourth of the other fighters, and half a point less than theirs ranks the player right behind,
  // in fifth place.
  const challengeFrom = async (place: number) => {
    game.change(player => {
      const others = fightersOf(player).filter(fighter => fighter !== player);
      enrol(player).points = standingOf(others[place - 2]).points - 0.5;
    });
    // Sent without the screen, whose own rank check would stop the request before the server could
    // refuse it. A refusal yields no reply, which becomes `false`.
    return !!(await DI.Net.send(new RequestStartBattle({ stageRefId: 31_000_001, godwarGrow: 1 })));
  };
  // Elements of an array are evaluated from left to right, so the tips are read after the refusal
  // has come back.
  expect([await challengeFrom(arenaRank + 1), game.tips]).toEqual([false, ['擂台排名未达要求']]);
  expect(await challengeFrom(arenaRank)).toBe(true);
});

it.each([
  [{ incValue: 500, addValue: 0 }, '500'],
  [{ incValue: 0, addValue: 1500 }, '15%'],
  [{ incValue: 500, addValue: 1500 }, '500 15%'],
  [undefined, ''],
])('an evolution that adds %o reads "%s"', (gain, text) => {
  // Without a gain the list is empty, which covers an attribute that the tier does not raise at
  // all.
  const buff = gain ? [{ type: AttributeType.maxHp, ...gain }] : [];
  expect(gainText({ buff }, AttributeType.maxHp)).toBe(text);
});
