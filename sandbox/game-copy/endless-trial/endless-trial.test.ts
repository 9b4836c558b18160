/*
 * Runs the endless trial through client requests against a world with its own clock, so that
 * waves, buffs, wounds and the change of day are tested as a player meets them. Each test gets a
 * fresh player and helpers from `setUp`. A buff must be chosen before the first wave starts, and
 * ending a won wave starts the next one until a new buff is due. Battles waiting for the end of
 * their replay are read from the player's records, and every step goes on from the state that the
 * last request left.
 */
import { expect, test } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { FriendSupportType } from '#app/enum/friend-support';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { hireHero, offeredHeroes } from '#sandbox/hero/friend-support';
import { updateHero } from '#sandbox/hero/heroes';
import { mailsOf } from '#sandbox/mail/mails';
import { botsOf } from '#sandbox/people/bots';
import { befriend } from '#sandbox/people/friends';

const rules = await rulesOf('game-copy/endless-trial', 'friend', 'people');
/**
 * The trial's formation and the stage id of wave 1. Ids of later waves count up from it, so
 * `firstWave + 4` is wave 5.
 */
const [team, firstWave] = [9, 28_000_001];

/** Creates a player with a team for the trial. */
function setUp(heroLevel = 200) {
  // The client reads the clock through a function, so raising this variable moves the whole world
  // on without a new login.
  let now = 1_800_000_000_000;
  const client = enterAsNewRole({ rules, now: () => now });
  const { player } = client;
  const { records } = player;
  player.role.level = 40;
  for (const hero of records.CmdMonsterVO.all()) {
    Object.assign(hero, { level: heroLevel, star: heroLevel > 100 ? 12 : 1 });
    updateHero(hero, player);
  }
  // The trial has its own formation, so the main team's places are copied to it. Without them
  // `canFight` finds no hero and no buff is offered.
  const { monsters } = records.CmdFormationVO.get(FormationType.main);
  client.ask('CmdMonsterFormationReqMsg', { info: { teamRefId: team, monsters } });

  // The list has to be requested first: that request creates the run, and selecting a buff without
  // a run is refused.
  const chooseBuff = () => {
    const [refId] = client.ask('CmdEndlessTrialBuffListReqMsg').refId;
    client.ask('CmdEndlessTrialSelectBuffReqMsg', { refId });
  };
  const pending = () => records.CmdBattleReportVO.all();
  // Ends the first waiting battle. With none waiting, the destructuring throws, so callers need a
  // running wave.
  const endWave = () => {
    const [{ stageRefId, battleId }] = pending();
    client.ask('CmdBattleEndReqMsg', { stageRefId, battleId });
  };
  const info = () => client.ask('CmdEndlessTrialInfoReqMsg');
  return { client, player, monsters, chooseBuff, endWave, info, pending, pass: () => void (now += day) };
}

test('waves follow each other until the next buff is due, and count when the replay is over', () => {
  const { client, chooseBuff, endWave, info, pending } = setUp();
  chooseBuff();
  const [{ stageRefId, battleId }] = pending();
  expect(() => client.ask('CmdStartBattleReqMsg', { stageRefId })).toThrow('暂时无法挑战');
  expect(() => client.ask('CmdEndlessTrialBuffListReqMsg')).toThrow('战斗尚未结束');
  expect(info()).toMatchObject({ todayPassCount: 0, curBattleStageRefId: firstWave });
  // Winning wave 1 starts wave 2 in the same request. Ending wave 1 a second time must then change
  // nothing, because its stage is no longer the next one.
  endWave();
  client.ask('CmdBattleEndReqMsg', { stageRefId, battleId });
  expect(info()).toMatchObject({ todayPassCount: 1, hisotyrPassCount: 1, passRewards: [] });
  // The fifth victory brings the run's count to 5, which is no longer below `wavesPerBuff`, so new
  // buffs are offered and no battle waits.
  for (let wave = 2; wave <= 5; wave++) endWave();
  expect(pending()).toEqual([]);
  expect(info()).toMatchObject({
    curBuff: 0,
    curBattleStageRefId: firstWave + 5,
    passRewards: [firstWave + 4],
  });

  const { refId: offered } = client.ask('CmdEndlessTrialBuffListReqMsg');
  // An open offer is kept, so asking again can't draw better buffs.
  expect(client.ask('CmdEndlessTrialBuffListReqMsg').refId).toEqual(offered);
  // Three buffs are offered, so at least one of these four ids is missing from the offer.
  const other = [1, 2, 3, 4].find(refId => !offered.includes(refId))!;
  expect(() => client.ask('CmdEndlessTrialSelectBuffReqMsg', { refId: other })).toThrow('暂无可选的神佑');

  const take = () => client.ask('CmdEndlessTrialPassRewardReqMsg', { refId: firstWave + 4 });
  expect(take().reward.tlCmdGoods.length).toBeGreaterThan(0);
  expect(take).toThrow('暂无可领取的奖励');
});

test('defeated heroes stay dead until the next day', () => {
  const { client, player, chooseBuff, endWave, info, pass } = setUp(1);
  chooseBuff();
  // The stage becomes 0 when a defeat ends the run. The level 1 team has to lose before a new buff
  // is due, or `endWave` would find no battle.
  while (info().curBattleStageRefId) endWave();
  const { self } = client.ask('CmdEndlessTrialMonsterListReqMsg', { type: 2 });
  expect(self.map(({ dead }) => dead)).toEqual(Array(5).fill(true));
  expect(chooseBuff).toThrow('上阵武将已全部阵亡');
  pass();
  chooseBuff();
  expect(player.records.CmdBattleReportVO.size).toBe(1);
  // A wave that wasn't finished yesterday is dropped.
  pass();
  expect(info()).toMatchObject({ todayPassCount: 0, curBattleStageRefId: 0 });
  expect(player.records.CmdBattleReportVO.size).toBe(0);
});

test("each day begins twenty waves before the player's best one, with a mailed reward for the rank", () => {
  const { client, player, chooseBuff, endWave, info, pass, pending } = setUp();
  while (info().todayPassCount < 23) {
    // Nothing waits at the start and after every fifth wave, which is when a buff has to be
    // chosen. After 23 victories, wave 24 is already waiting.
    if (!pending().length) chooseBuff();
    endWave();
  }
  // Giving up removes the run but not the waiting battle, so wave 24 still counts and no wave 25
  // follows.
  client.ask('CmdEndlessTrialGiveUpReqMsg');
  endWave();
  expect(pending()).toEqual([]);
  expect(info()).toMatchObject({ todayPassCount: 24, curBattleStageRefId: 0 });
  pass();
  // A best of 24 makes the next day skip 24 - 20 = 4 waves and begin with wave 5.
  expect(info()).toMatchObject({ startStageRefId: firstWave + 4, todayPassCount: 0, hisotyrPassCount: 24 });
  expect(mailsOf(player).map(({ title }) => title)).toEqual(['神将试炼排名奖励']);
});

test("a friend's hero fights in the team and keeps its wounds", () => {
  const { client, player, monsters, chooseBuff, endWave } = setUp();
  const { ENDLESS_TRIL } = FriendSupportType;
  const [weakest] = botsOf(player.world, player.serverId).sort((a, b) => a.role.power - b.role.power);
  befriend(player, weakest);
  const [{ monsterUniqueId, playerId, monsterRefId }] = offeredHeroes(player, ENDLESS_TRIL);
  hireHero(player, ENDLESS_TRIL, { monsterUniqueId, playerId });
  // Picks an own hero of another `monsterRefId` than the lent one, so the team doesn't hold the
  // same kind twice.
  const own = monsters.find(place => {
    return player.records.CmdMonsterVO.get(place.monsterUniqueId).monsterRefId !== monsterRefId;
  })!;
  // Takes place 2 if the own hero stands on 1, else place 1, so that the two don't collide.
  const lent = { monsterUniqueId, playerId, location: own.location === 1 ? 2 : 1, self: false };
  client.ask('CmdMonsterFormationReqMsg', { info: { teamRefId: team, monsters: [own, lent] } });
  chooseBuff();
  const [{ leftBattleInfo }] = player.records.CmdBattleReportVO.all();
  expect(leftBattleInfo.monsterInfo.map(hero => hero.monsterUniqueId)).toContain(monsterUniqueId);
  endWave();
  const { friend } = client.ask('CmdEndlessTrialMonsterListReqMsg', { type: 2 });
  expect(friend).toMatchObject([{ monsterUniqueId, playerId }]);
  expect(friend[0].nowHpRatio).toBeLessThan(1);
});
