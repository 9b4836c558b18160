/*
 * Plays the camp arena through its requests, as a client would, with a clock that the tests move
 * by hand. Before each test a new level 60 role enters on 1 February 2027 at noon, during the
 * sign-up for contest 1. The tests then set `now` to reach later phases, and the rules catch up
 * with the schedule on the next request.
 */
import { beforeEach, expect, it } from 'vitest';
import { HeroId } from '#app/enum/hero-id';
import { CmdRedPointType } from '#app/generated/enums';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { createHero } from '#sandbox/hero/heroes';

const { dianWei, zhangLiao, zhangFei } = HeroId;

/**
 * Takes a day and time such as `01T20:25`, in February 2027 at UTC+8.
 */
const at = (date: string) => Date.parse(`2027-02-${date}:00+08:00`);
/**
 * Serves as `sportId` too: the first contest is the king contest of camp 1.
 */
const wei = 1;
const rules = await rulesOf('camp-arena');

/**
 * The client reads this through a closure, so an assignment takes effect without entering again.
 */
let now: number;
let client: TestClient;

beforeEach(() => {
  now = at('01T12:00');
  client = enterAsNewRole({ rules, now: () => now });
  client.player.role.level = 60;
});

const hire = (monsterRefId: number) => createHero(client.player, monsterRefId).monsterUniqueId;
const team = (id: number, ...heroes: number[]) => ({
  id,
  tlFormationOrder: heroes.map((monsterId, place) => ({ location: place + 1, monsterId })),
});
const lineUp = (...tlCmdSportsFormation: ReturnType<typeof team>[]) =>
  client.ask('CmdSportsFormationReqMsg', { sportId: wei, tlCmdSportsFormation });

function signUp(): void {
  // Sign-up requires all three teams to be present, but one of them may be empty. The third has no
  // heroes here, which matters for the replays checked below.
  lineUp(team(1, hire(dianWei)), team(2, hire(dianWei), hire(zhangLiao)), team(3));
  client.ask('CmdSportsSignReqMsg', { sportId: wei });
}

it('refuses invalid teams', () => {
  // Two separate heroes of the same kind, to tell apart using one hero twice and using two of a
  // kind in one team.
  const [one, twin, other, ofShu] = [dianWei, dianWei, zhangLiao, zhangFei].map(hire);
  expect(() => lineUp(team(1, one), team(2, one, other))).toThrow('同一武将只能编入一组');
  expect(() => lineUp(team(2, one, twin))).toThrow('已上阵同类武将');
  expect(() => lineUp(team(1, one, other))).toThrow('阵容已满');
  expect(() => lineUp(team(1, ofShu))).toThrow('只能上阵本届阵营的武将');
  expect(() => lineUp(team(4, one))).toThrow('配置不存在');
  expect(() => lineUp(team(1, 7))).toThrow();
  const far = { id: 1, tlFormationOrder: [{ location: 6, monsterId: one }] };
  expect(() => lineUp(far)).toThrow('站位有误');
  expect(lineUp(team(1, one)).info).toMatchObject({ tlCmdSportsFormation: [{ id: 1 }], state: 0 });
});

it('the sign-up badge is only lit for players with heroes of the camp', () => {
  const { records } = client.player;
  // Badges are updated after a request, so a heartbeat is sent before the record is read.
  const isCalled = () => {
    client.ask('CmdHeartBeatReqMsg');
    return records.CmdRedPointVO.find(CmdRedPointType.sports_sign, 0)?.number;
  };
  // Removes the heroes that the role already owns, as some could belong to the camp. The list is
  // copied because the loop deletes from its source.
  for (const { monsterUniqueId } of [...records.CmdMonsterVO.all()]) {
    records.CmdMonsterVO.delete(monsterUniqueId);
  }
  hire(zhangFei);
  expect(isCalled()).toBeFalsy();
  hire(dianWei);
  expect(isCalled()).toBe(1);
});

it('follows the schedule, and allows one guess per contest and one worship per day', () => {
  const sign = () => client.ask('CmdSportsSignReqMsg', { sportId: wei });
  const guess = (playerId = client.player.id) =>
    client.ask('CmdSportsGuessCSReqMsg', { sportId: wei, playerId });
  expect(sign).toThrow('请先完成布阵');
  expect(() => guess()).toThrow('当前不在竞猜阶段');
  now = at('01T20:25');
  expect(sign).toThrow('报名已截止');
  // The phase check passes now, but the player never signed up and so isn't a finalist.
  now = at('02T12:00');
  expect(() => guess()).toThrow('该选手未进入决赛');
  // Contest 1 is no longer the current one, which is checked ahead of its sign-up phase.
  now = at('03T12:00');
  expect(sign).toThrow('活动未开启');
  const worship = () => client.ask('CmdSportsWorshipReqMsg', { sportId: 7 });
  worship();
  expect(worship).toThrow('今日已敬仰');
  // The level is checked before the daily limit, hence a different message than above.
  client.player.role.level = 10;
  expect(worship).toThrow('功能未开启');
});

it('heroes that were used up stay in the team until the contest ends', () => {
  signUp();
  const { info } = client.ask('CmdSportsInfoReqMsg');
  for (const { monsterUniqueId } of client.player.records.CmdMonsterVO.all()) {
    client.player.records.CmdMonsterVO.delete(monsterUniqueId);
  }
  expect(client.ask('CmdSportsInfoReqMsg').info).toEqual(info);
  now = at('01T21:59');
  const { tlCmdSportsBattlePlayer: duels } = client.ask('CmdSportsBattleReportCSReqMsg');
  const fights = duels.flatMap(({ tlCmdSportsBattleReport: reports }) =>
    reports.map(({ reportId }) => reportId),
  );
  // The first duel has three fights. Those of teams 1 and 2 are simulated and have replays, while
  // the empty third team loses without a battle and leaves an empty report id.
  expect([duels.length, fights.slice(0, 3)]).toEqual([
    9,
    [expect.stringMatching(/./), expect.stringMatching(/./), ''],
  ]);
  now = Date.parse('2027-03-01T12:00:00+08:00');
  // The player hasn't signed up in the new month, so the kept line-up no longer applies. The teams
  // with deleted heroes are gone and just the empty one remains, too few to sign up.
  expect(client.ask('CmdSportsInfoReqMsg').info).toMatchObject({
    state: 0,
    tlCmdSportsFormation: [{ id: 3 }],
  });
  expect(() => client.ask('CmdSportsSignReqMsg', { sportId: wei })).toThrow('请先完成布阵');
});

it('continues after months without players', () => {
  signUp();
  // Leads to 20 August, so several months have to be caught up in one request.
  now += 200 * day;
  expect(client.ask('CmdSportsInfoReqMsg').info!.sportId).toBeGreaterThan(0);
  expect(client.ask('CmdSportsInfoCSReqMsg').cmdSportsBattle).toBeInstanceOf(Array);
});
