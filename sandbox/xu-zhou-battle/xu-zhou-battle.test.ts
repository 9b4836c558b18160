/*
 * Plays the run through client requests and checks the answers, the saved run and the mails.
 * `setOut` gives each test a new role with a strong team, and the table of refusals then bends
 * that state before sending one request. Later tests fight a whole floor and move the shared clock
 * `now`, which isn't put back, so each test may only rely on times relative to its own start.
 */
import { expect, it } from 'vitest';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import type { CmdFormationVO } from '#app/generated/messages';
import { XZ_enent } from '#features/xuZhouBattle/event-kinds';
import {
  drugRefId,
  enemyNumber,
  firstStageId,
  keyRefId,
  poisonRefId,
  requireMaxPower,
} from '#features/xuZhouBattle/run-rules';
import type { Body, RequestName } from '#framework/proto/messages';
import { day } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { withDefaults } from '#sandbox/core/wire';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { createHero } from '#sandbox/hero/heroes';
import { mailsOf } from '#sandbox/mail/mails';
import { xuZhouOf } from './run';

const { zhaoYun, zhugeLiang, guanYu, sunShangxiang, luBu, diaoChan } = HeroId;

const rules = await rulesOf('xu-zhou-battle', 'mail', 'rank');
/**
 * In milliseconds. The clients read it through a function, so adding days here also moves the
 * clock of a client that already exists.
 */
let now = 1_800_000_000_000;

/**
 * The order matters: the first five form the team, and the sixth stays behind as the newcomer for
 * the refusal of a changed team.
 */
const heroKinds = [zhaoYun, zhugeLiang, guanYu, sunShangxiang, luBu, diaoChan];

/** Starts a run with the first five of six heroes. */
function setOut(): { client: TestClient; player: Player; heroes: number[] } {
  const client = enterAsNewRole({ rules, now: () => now });
  const { player } = client;
  player.role.level = 50;
  const heroes = heroKinds.map(refId => createHero(player, refId));
  // Strong enough to win every stage of the first floor in a row, which the tests of the restart
  // need. The records are edited directly, so `refreshHeroes` has to follow.
  for (const hero of heroes) Object.assign(hero, { level: 200, star: 10 });
  refreshHeroes(player);
  const ids = heroes.map(({ monsterUniqueId }) => monsterUniqueId);
  // This request chooses the team. Without it `run.heroes` stays empty and `currentRun` refuses.
  // The returned ids still include the sixth hero.
  client.ask('CmdMonsterFormationReqMsg', { info: teamOf(player.id, ids.slice(0, 5)) });
  return { client, player, heroes: ids };
}

/**
 * Locations count from 1. The first id also goes into `param` as the chosen hero, so the order of
 * `heroes` decides who that is.
 */
const teamOf = (playerId: number, heroes: readonly number[]): Body<CmdFormationVO> => ({
  teamRefId: FormationType.xuZhou,
  monsters: heroes.map((monsterUniqueId, place) => ({ monsterUniqueId, playerId, location: place + 1 })),
  param: [{ key: 'XUZHOU_CHOOSE_HERO', value: heroes[0] }],
});

/**
 * Name and body as a pair, to be spread into `client.ask`.
 */
const fight = (stageRefId: number): [RequestName, object] => [
  'CmdStartBattleReqMsg',
  { bossId: enumBattleType.xuZhou, stageRefId },
];
/**
 * Last stage of the first floor, so `last + 1` is the first stage of the next one.
 */
const last = firstStageId + enemyNumber - 1;
/**
 * Puts a single find on the first stage, replacing those already there, so that a test doesn't
 * depend on what a victory would leave behind.
 */
const put = (player: Player, event: XZ_enent, refId: number[]) => {
  const find = withDefaults('CmdEventInfo', { event, coordinate: '5_5', show: true, refId });
  xuZhouOf(player).run.finds[firstStageId] = [find];
};

/**
 * `prepare` changes the state after `setOut`, and `request` gets all six hero ids. `text` needs to
 * be only a part of the error's message.
 */
interface Refused {
  name: string;
  prepare?: (player: Player) => void;
  request: (heroes: readonly number[], player: Player) => [RequestName, object];
  text: string;
}

const refused: Refused[] = [
  { name: 'the last holder before the others', request: () => fight(last), text: '请先攻破其他据点' },
  { name: 'a holder of another floor', request: () => fight(last + 1), text: '该据点无法挑战' },
  {
    name: 'a fight of the fallen',
    prepare: player => {
      const { run } = xuZhouOf(player);
      // One fallen hero is enough here, though the other four are unhurt: it's the one that
      // `teamOf` names as chosen. The fight for a whole floor is refused only after all five have
      // fallen.
      run.lives[run.heroes[0]] = 0;
    },
    request: () => fight(firstStageId),
    text: '上阵武将已全部阵亡',
  },
  {
    name: 'a hero who joins during the run',
    // Leaves out the first hero and adds the sixth. The team still has five, so its size can't be
    // the reason for the refusal.
    request: (heroes, { id }) => ['CmdMonsterFormationReqMsg', { info: teamOf(id, heroes.slice(1)) }],
    text: '请前往徐州之战下阵武将',
  },
  {
    name: 'a whole floor at once to who has never been strong',
    request: () => ['CmdXuzhouBattleAutoChallengeReqMsg', {}],
    text: '功能未开启',
  },
  {
    name: 'answers by themselves to who has not come far',
    request: () => ['CmdXuzhouBattleAutoAnswerReqMsg', { isAutoAnswer: 1 }],
    text: '功能未开启',
  },
  {
    name: 'the next floor too early',
    request: () => ['CmdXuzhouBattleInfoReqMsg', { stageRefId: last + 1 }],
    text: '请先攻破本层所有据点',
  },
  {
    name: 'medicine for the unhurt',
    // This hero has no entry in `lives`, which counts as full HP.
    request: heroes => ['CmdXuzhouBattleJinChuangYaoReqMsg', { number: 1, monsterId: heroes[1] }],
    text: '当前武将生命值已满',
  },
  {
    name: 'more medicine than a run allows',
    prepare: player => {
      const { run } = xuZhouOf(player);
      run.used[drugRefId] = 10;
      // Wounded, or the refusal for full HP could come before the one for the limit.
      run.lives[run.heroes[0]] = 0.5;
    },
    request: heroes => ['CmdXuzhouBattleJinChuangYaoReqMsg', { number: 1, monsterId: heroes[0] }],
    text: '本轮使用次数已达上限',
  },
  {
    name: 'poison for the last one as long as there are others',
    request: () => ['CmdXuzhouBattleDuYaoReqMsg', { number: 1, stageRefId: last }],
    text: '该敌将免疫毒药',
  },
  {
    name: 'poison for who is at his last breath',
    prepare: player => {
      // The inner key is the defender's position, the value the share of HP left: 0.01 is one
      // percent.
      xuZhouOf(player).run.holders[firstStageId] = { 1: 0.01 };
    },
    request: () => ['CmdXuzhouBattleDuYaoReqMsg', { number: 1, stageRefId: firstStageId }],
    text: '该敌将已奄奄一息',
  },
  {
    name: 'to sell more poison than a run can use',
    prepare: player => {
      xuZhouOf(player).run.used[poisonRefId] = 9;
    },
    request: () => ['CmdXuzhouBattleBuyDuYaoReqMsg', {}],
    text: '本轮毒药已足够使用',
  },
  {
    name: 'a whole floor at once to the fallen',
    prepare: player => {
      const known = xuZhouOf(player);
      // Meets the requirement for power, which would otherwise be the reason for the refusal, as
      // for the player who has never been strong.
      known.maxPower = requireMaxPower;
      for (const hero of known.run.heroes) known.run.lives[hero] = 0;
    },
    request: () => ['CmdXuzhouBattleAutoChallengeReqMsg', {}],
    text: '上阵武将已全部阵亡',
  },
  {
    name: 'a chest without a key',
    prepare: player => {
      put(player, XZ_enent.baoxiang, [1]);
      // Pays away whatever keys the player holds, so the count is zero however many a run starts
      // with.
      player.pay({ refId: keyRefId, number: player.count(keyRefId) });
    },
    request: () => [
      'CmdXuzhouBattlePickUpThingsReqMsg',
      { stageRefId: firstStageId, event: XZ_enent.baoxiang, refId: 1 },
    ],
    text: '宝箱钥匙不足',
  },
  {
    name: 'a chest that opens by itself',
    prepare: player => put(player, XZ_enent.baoxiang, [1]),
    // The same chest as in the previous case, but through the general request for events instead
    // of the one that picks things up.
    request: () => ['CmdXuzhouBattleEventReqMsg', { stageRefId: firstStageId, event: XZ_enent.baoxiang }],
    text: '无法进行该操作',
  },
  {
    name: 'an answer without the ones before it',
    prepare: player => put(player, XZ_enent.xueshitiaozhan2, [1, 2, 3]),
    // Sends all three answers at once as the end of the challenge, with no earlier request for the
    // first two.
    request: () => [
      'CmdXuzhouBattleKnowledgeChallenge2ReqMsg',
      {
        stageRefId: firstStageId,
        tlCmdAnswerInfo: [1, 2, 3].map(refId => ({ refId, answer: ['A'] })),
        isEnd: true,
      },
    ],
    text: '请按顺序作答',
  },
];

it.each(refused)('refuses $name', ({ prepare, request, text }) => {
  const { client, player, heroes } = setOut();
  prepare?.(player);
  client.world.flush();
  expect(() => client.ask(...request(heroes, player))).toThrow(text);
});

it('keeps the HP of both sides after a defeat', () => {
  const { client, player, heroes } = setOut();
  const { run } = xuZhouOf(player);
  const weak = player.records.CmdMonsterVO.get(heroes[0]);
  Object.assign(weak, { level: 1, star: 5 });
  refreshHeroes(player);
  client.ask(...fight(firstStageId));
  // `toEqual` also proves that the four others got no entry: only the chosen hero fought.
  expect(run.lives).toEqual({ [heroes[0]]: 0 });
  const hurt = run.holders[firstStageId]![1]!;
  expect(hurt).toBeLessThan(1);
  const { stages, selfMonsters } = client.ask('CmdXuzhouBattleInfoReqMsg');
  const [holder] = stages[0].enemyMonsters;
  // Compares within 0.005, as the message gives HP as amounts and the run keeps a ratio.
  expect(holder.curHp / holder.initHp).toBeCloseTo(hurt, 2);
  expect(selfMonsters.map(({ dead }) => dead)).toEqual([true, false, false, false, false]);
});

it("restarts after three days, and sends the ranking's reward and unclaimed ones by mail", () => {
  const { client, player } = setOut();
  // Goes up in order, because the last holder can't be attacked before the others.
  for (let place = 0; place < enemyNumber; place++) client.ask(...fight(firstStageId + place));
  expect(Object.keys(xuZhouOf(player).run.passed)).toHaveLength(enemyNumber);
  // Moving the clock changes nothing yet. The next request calls for the run, finds another cycle
  // and replaces it.
  now += 3 * day;
  expect(client.ask('CmdXuzhouBattleInfoReqMsg')).toMatchObject({
    nowStage: firstStageId,
    maxStage: enemyNumber,
    selfMonsters: [],
  });
  expect(player.records.CmdFormationVO.get(FormationType.xuZhou).monsters).toEqual([]);
  expect(player.count(drugRefId)).toBe(0);
  const mails = mailsOf(player).map(({ title }) => title);
  // Looks at the last two only, since other mails may come before them. The ranking's reward is
  // sent first.
  expect(mails.slice(-2)).toEqual(['徐州之战：排名奖励', '徐州之战：未领奖励']);
});

it('dates the reward mails of a returning player to the end of the run', () => {
  const { client, player } = setOut();
  for (let place = 0; place < enemyNumber; place++) client.ask(...fight(firstStageId + place));
  now += 9 * day;
  client.ask('CmdXuzhouBattleInfoReqMsg');
  const mails = mailsOf(player).filter(({ title }) => title.startsWith('徐州之战'));
  const ages = mails.map(({ sent }) => player.world.seconds - sent);
  // Several cycles have passed, but only the one that was played brings mails.
  expect(ages).toHaveLength(2);
  // The run ended at most three days after the fights, so nine days later the mails are at least
  // six days old. Mails dated to the player's return would have an age near zero.
  expect(Math.min(...ages)).toBeGreaterThan((5 * day) / 1000);
});
