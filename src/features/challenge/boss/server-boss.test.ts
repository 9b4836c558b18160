/*
 * Plays the server boss through its windows in a local game: attack, ranking, replays, refusals
 * and the end of the event. `beforeAll` opens the main window once, and the tests share it along
 * with the game's records and clock. They have to run in this order, as the ranking needs the
 * attack before it and the last test moves the time past the event's end.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { CmdMonsterInfo } from '#app/generated/messages';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { bossTeams } from '#sandbox/challenge/boss/attacks';
import { serverBoss } from '#sandbox/challenge/boss/season';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { fightWithTeam, openScreen, rowsOf, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlChallenge } from '../index';

/**
 * Milliseconds of a day and time in the month of the event. The fixed offset keeps the moments the
 * same in every time zone.
 */
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);

let game: LocalGame;
let ctrl: CtrlChallenge;
let main: Component;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['war', 'challenge/boss', 'people', 'mail', 'rank'] });
  await Promise.all([import('../index'), import('#features/war/index')]);
  ctrl = (await DI.CtrlMgr.getCtrlChallenge())!;
  game.change(({ role }) => void Object.assign(role, { level: 60 }));
  await goTo(at('15T20:00'));
  await enter();
  main = uiOf(ctrl.bossServerMain);
});

async function goTo(moment: number): Promise<void> {
  // Lets some time pass after the jump so that timers can notice it, then waits for the windows to
  // settle.
  game.goTo(moment);
  await clock.pass(2000, 200);
  await screensSettled();
}

async function enter(): Promise<void> {
  const war = (await DI.CtrlMgr.getCtrlWar())!;
  await openScreen(war.warMain);
  const hub = uiOf(war.warMain).tm('list', List);
  const banner = hub.getItemDatas<{ refId: number }>().findIndex(({ refId }) => refId === 14_401);
  hub.scrollToView(banner);
  // The child index can differ from the data index in a scrolled list, so it is worked out after
  // the scroll.
  await tap(hub.getChildAt(hub.itemIndexToChildIndex(banner)));
}

/** Puts `men` heroes into each of the three teams. */
function lineUp(men: number): void {
  game.change(({ records }) => {
    const heroes = records.CmdMonsterVO.all();
    for (const [team, teamRefId] of bossTeams.entries()) {
      // Gives each team its own heroes: with 2 men, the teams get heroes 0 and 1, 2 and 3, 4 and
      // 5. With 0 men, each team is saved empty.
      const monsters = heroes
        .slice(team * men, team * men + men)
        .map(({ monsterUniqueId, playerId }, place) => {
          // Locations count from 1, unlike `place`.
          return { monsterUniqueId, playerId, location: place + 1, self: true };
        });
      records.CmdFormationVO.put({ teamRefId, monsters, saveTimes: 1 });
    }
  });
}

async function fight(): Promise<void> {
  // Needs a state in which `challenge` allows an attack; otherwise the window for the teams
  // doesn't open and the check below fails.
  await tap(main.tm('btn_fight'));
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  expect(heroFormation.isLoad).toBe(true);
  await fightWithTeam();
}

it('three teams attack the boss, and their damage is added up', async () => {
  expect([main.tm('lb_name').text !== '', rowsOf(main, 'list_skill').length]).toEqual([true, 2]);
  expect(main.tm('rich_times').text).toContain('5');
  lineUp(2);
  const before = game.player.count(Currency.diamonds);
  await fight();
  const { report, extraReport, tlReward } = game.battles.at(-1)!;
  // One report per team, in the order of the teams.
  expect([report, ...extraReport!].map(({ fightType }) => fightType)).toEqual([75, 76, 77]);
  // The rewards belong to the whole attack, so they come in `tlReward`, and the first report
  // carries none.
  expect([report.cmdBattleReward, tlReward!.length, game.player.count(Currency.diamonds) - before]).toEqual([
    null,
    3,
    20,
  ]);
  // Reports the end of the battle by hand, which makes the main window read its numbers again.
  DI.DIEvent.dispatchEvent(DIEventType.PLAYER_END, 77);
  await screensSettled();
  const { best } = serverBoss.at(game.player.world).season;
  expect(best[game.player.id]).toBeGreaterThan(0);
  // Compares with the plain number, so the damage has to be small enough that `BigNum` doesn't
  // shorten it.
  expect(main.tm('lb_hurt').text).toBe(`您本期最高伤害:${best[game.player.id]}`);
  // Matches the number between the colour tags: 5 attempts minus the 1 just used.
  expect(main.tm('rich_times').text).toContain(']4[');
});

it('bots attack it, too, and their battles can be replayed', async () => {
  for (let turn = 0; turn < 40; turn++) await DI.ModelMgr.ModelChallenge.reqBossServerInfo();
  await tap(main.tm('btn_rank'));
  const ranking = uiOf(ctrl.bossServerRank);
  const page = ranking.tm('com_rank', Component);
  expect([rowsOf(page).length > 5, page.tm('item_my.lb_rank').text]).not.toContain('未上榜');
  await tap(rowsOf(page)[0].tm('btn_replay'));
  const battles = rowsOf(uiOf(ctrl.bossServerReport));
  expect(battles).toHaveLength(3);
  const fighters = battles.flatMap(row => row.tm('list_hero', List).getItemDatas<CmdMonsterInfo>());
  // Three teams of five, without a hero that appears twice.
  expect(new Set(fighters.map(({ monsterRefId }) => monsterRefId)).size).toBe(15);
  // The third row belongs to the third team, hence `bossServer_3` below.
  await tap(battles[2].tm('btn_see'));
  expect(game.battles.at(-1)).toMatchObject({
    justWatch: true,
    report: { fightType: enumBattleType.bossServer_3 },
  });
  // The ranking is used again below, so the report opened from it is closed first.
  ctrl.bossServerReport.unload();
  await screensSettled();
  await tap(ranking.tm('btn_tab1'));
  expect(rowsOf(ranking.tm('com_reward', Component)).length).toBeGreaterThan(4);
  ctrl.bossServerRank.unload();
  await screensSettled();
});

it.each([
  ['a team is empty', () => lineUp(0), '您当前还有队伍未配置, 不可挑战!'],
  [
    'a hero stands in two teams',
    () => {
      lineUp(1);
      game.change(({ records: { CmdFormationVO: teams } }) => {
        teams.get(bossTeams[1]).monsters = teams.get(bossTeams[0]).monsters;
      });
    },
    '同一武将不可编入两支队伍',
  ],
  [
    'no attempts are left',
    () => {
      lineUp(2);
      // Equals the limit of 5, so no attempt is left.
      game.change(({ world, id }) => void (serverBoss.at(world).season.attacks[id] = 5));
    },
    '挑战次数已用完',
  ],
])('the server refuses an attack when %s', async (_when, prepare, reason) => {
  prepare();
  // Sends the request directly, past the window's own checks, so the refusal has to come from the
  // server.
  expect(await DI.ModelMgr.ModelChallenge.reqCSBossServerBattle()).toBeUndefined();
  expect(game.tips).toEqual([reason]);
});

it("an attack is refused when the boss's end is unknown", async () => {
  const send = vi.mocked(DI.Net.send);
  const answer = send.getMockImplementation()!;
  // Recognises the boss's answer by its `bossRefId` and copies it with an end of 0. Other replies
  // give a falsy result here and are passed on unchanged below.
  const forgetEnd = (reply: unknown) =>
    (reply as { bossRefId?: number })?.bossRefId && { ...(reply as object), time: 0 };
  send.mockImplementation(async request => {
    const reply = await answer(request);
    return (forgetEnd(reply) || reply) as never;
  });
  // Makes the open main window refresh, so that it takes over the changed answer.
  DI.Net.eventProxy.execute('reconnectOK');
  await screensSettled();
  await tap(main.tm('btn_fight'));
  // The tip is about the end and not the attempts, as `challenge` checks the end first and 0 lies
  // before any current time.
  expect(game.tips).toEqual(['活动已结束!']);
  // Brings back the real answers and refreshes once more, as the next test uses the same window.
  send.mockImplementation(answer);
  DI.Net.eventProxy.execute('reconnectOK');
  await screensSettled();
});

it("the event ends on Saturday evening, rewards its ranks, and can't be entered any more", async () => {
  expect(DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.BossServer)?.display).toBe(true);
  // Five seconds past ten in the evening, just after the end.
  await goTo(at('16T22:00:05'));
  await DI.ModelMgr.ModelChallenge.reqBossServerInfo();
  expect(main.tm('rich_end_time').text).toBe('挑战时间已结束');
  await tap(main.tm('btn_fight'));
  expect(game.tips).toEqual(['活动已结束!']);
  expect(mailsOf(game.player).map(({ title }) => title)).toContain('全服首领排名奖励');
  expect(DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.BossServer)?.display).toBe(false);
  // Unloads the window first, so that `isLoad` shows below whether `enter` could open it again.
  ctrl.bossServerMain.unload();
  await screensSettled();
  await enter();
  expect([game.tips.at(-1), ctrl.bossServerMain.isLoad]).toEqual(['活动未开启', false]);
});
