/*
 * Plays through the towers as a client with a fresh role, checking answers, stored records and
 * refusals. `march` sets up a team for a tower, then `climb` and `tryOut` start a battle on a
 * floor's stage and report its end with the id of that battle. Where progress alone matters,
 * `passFloor` writes it directly and no battle is fought. The world reads its time from `now`, so
 * a test moves to the next day by adding to that variable. Clock and client are renewed before
 * each test, so no test builds on the progress of another.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { CmdRankType, CmdRedPointType } from '#app/generated/enums';
import { findReport, saveReport } from '#sandbox/battle/battle-archive';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { createHero, updateHero } from '#sandbox/hero/heroes';
import { campTowers, climbTower, highestFloor, passFloor, type Tower, trialTower } from './tower';

const { dianWei, zhangLiao, simaYi, zhenMi, yueJin, zhaoYun } = HeroId;

const rules = await rulesOf('tower', 'rank', 'people');
/**
 * The weekday matters: the first camp tower is open on this day, the second one a day later. Noon
 * keeps the time well away from the change of day.
 */
const monday = new Date('2027-01-04T12:00:00+08:00').getTime();
/**
 * The default team. The first camp tower accepts all five, the second one refuses them.
 */
const wei = [dianWei, zhangLiao, simaYi, zhenMi, yueJin];

let now: number;
let client: TestClient;

/** Gives the player an unbeatable team for a tower. */
function march({ team }: Tower, heroes = wei): void {
  const { player } = client;
  const monsters = heroes.map((refId, place) => {
    const hero = createHero(player, refId);
    // The values are set directly, without paying for them. `updateHero` must follow, so that what
    // depends on them is brought up to date.
    updateHero(Object.assign(hero, { level: 95, star: 12, caste: 10 }), player);
    return {
      monsterUniqueId: hero.monsterUniqueId,
      location: place + 1,
      playerId: player.id,
      self: true,
    };
  });
  player.records.CmdFormationVO.put({ teamRefId: team, monsters });
}

/**
 * Floors count from 1 but the array from 0: floor 151 is `floors[150]`.
 */
const floorOf = ({ floors }: Tower, number: number) => floors[number - 1];

/**
 * Sends begin, battle and end in the order of a real climb. It claims a victory whatever happened,
 * so `isVictory` in the answer shows what the battle itself decided. On a locked floor the first
 * request already throws and no battle starts.
 */
function climb(floor: number) {
  const { refId, stageRefId } = floorOf(climbTower, floor);
  client.ask('CmdClimbTowerBeginReqMsg', { refId });
  const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId });
  return client.ask('CmdClimbTowerEndReqMsg', { refId, isVictory: true, battleId: report!.battleId });
}

/**
 * Needs no begin request, unlike `climb`. It returns nothing: callers read the stars from the
 * player's records.
 */
function tryOut(floor: number) {
  const { refId, stageRefId } = floorOf(trialTower, floor);
  const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId });
  client.ask('CmdTrialTowerEndReqMsg', { refId, isVictory: true, battleId: report!.battleId });
}

beforeEach(() => {
  now = monday;
  // The function reads the variable anew at each call. Passing the number itself would freeze the
  // world's time.
  client = enterAsNewRole({ rules, now: () => now, log: () => {} });
  client.player.role.level = 60;
});

describe('the climb tower', () => {
  it('unlocks floors one after the other and rewards each once', () => {
    march(climbTower);
    const { refId } = floorOf(climbTower, 2);
    // Nothing is passed yet, so floor 2 lies above 0 + 1, the highest floor allowed.
    expect(() => client.ask('CmdClimbTowerBeginReqMsg', { refId })).toThrow('请先通关前一层');
    expect(() => climb(2)).toThrow('请先通关前一层');

    const { currRefId, itemList, isVictory } = climb(1);
    expect([currRefId, isVictory]).toEqual([floorOf(climbTower, 1).refId, true]);
    expect(itemList!.tlCmdGoods.map(goods => goods.refId)).toContain(Currency.diamonds);
    expect(client.player.records.CmdClimbTowerInfoVO.get().currRefId).toBe(currRefId);
    // A passed floor can be fought again, but its goods came with the first victory.
    expect(climb(1).itemList!.tlCmdGoods).toEqual([]);
    // The score is the highest floor, not the number of victories: two wins on floor 1 still give
    // 1.
    expect(client.ask('CmdGetTargetRankInfoReqMsg', { type: CmdRankType.ClimbTowerRank }).myScore).toBe(1);
  });

  it('takes the result from the battle, and accepts it once', () => {
    march(climbTower, [yueJin]);
    const { player } = client;
    // Makes 151 the next floor, since a climb may go one above the highest passed.
    passFloor(player, climbTower, 150);
    const { monsterUniqueId } = player.records.CmdFormationVO.get(climbTower.team).monsters[0];
    // `march` has made the hero very strong. He is weakened afterwards so that the battle is
    // surely lost.
    updateHero(
      Object.assign(player.records.CmdMonsterVO.get(monsterUniqueId), { level: 1, star: 3, caste: 0 }),
    );
    // The request claimed a victory, yet the answer follows the battle.
    expect(climb(151).isVictory).toBe(false);
    expect(highestFloor(player, climbTower)).toBe(floorOf(climbTower, 150).refId);
    const { refId } = floorOf(climbTower, 151);
    // The end request inside `climb` has used up the battle, so a second one finds none to settle.
    expect(() => client.ask('CmdClimbTowerEndReqMsg', { refId, isVictory: true })).toThrow('战斗已结束');
  });

  it('allows two free sweeps a day, and more for diamonds', () => {
    const { player } = client;
    player.gain({ refId: Currency.diamonds, number: 1000 });
    const { refId } = floorOf(climbTower, 10);
    const sweep = () => client.ask('CmdClimbTowerSweepReqMsg', { refId });
    expect(sweep).toThrow('通关后方可扫荡');
    passFloor(player, climbTower, 10);
    expect(sweep().itemList!.tlCmdGoods).not.toEqual([]);
    sweep();
    expect(sweep).toThrow('扫荡次数不足');

    // Taken after the gift of 1000 and the free sweeps, so that the difference contains the two
    // purchases alone.
    const before = player.role.diamond;
    client.ask('CmdClimbTowerAddSweepCountReqMsg');
    client.ask('CmdClimbTowerAddSweepCountReqMsg');
    expect(before - player.role.diamond, 'the second one costs more').toBe(40 + 60);
    expect(() => client.ask('CmdClimbTowerAddSweepCountReqMsg')).toThrow('今日购买次数已达上限');
    // The free sweeps were used up before, so the two left are the bought ones.
    expect(player.records.CmdClimbTowerInfoVO.get()).toMatchObject({ sweepLeftCount: 2, purchaseCount: 2 });

    now += day;
    client.ask('CmdHeartBeatReqMsg');
    // The two unused bought sweeps are not added to the new free ones: the count is 2, not 4.
    // Purchases start again from 0.
    expect(player.records.CmdClimbTowerInfoVO.get()).toMatchObject({ sweepLeftCount: 2, purchaseCount: 0 });
    const badge = player.records.CmdRedPointVO.find(CmdRedPointType.climb_tower, 0);
    // Two sweeps plus the untaken rewards of floors 5 and 10 make 4.
    expect(badge?.number, 'for two sweeps, and for two floors that bring something').toBe(4);
  });

  it('has an additional reward on every fifth floor', () => {
    const { player } = client;
    // Nine is chosen so that floor 5 can be taken, floor 6 is passed but has no reward, and floor
    // 10 has one but is still out of reach.
    passFloor(player, climbTower, 9);
    const take = (floor: number) =>
      client.ask('CmdClimbTowerRewardReqMsg', { refId: floorOf(climbTower, floor).refId });
    take(5);
    expect(() => take(5)).toThrow('已领取');
    expect(() => take(6)).toThrow('该层没有奖励');
    expect(() => take(10)).toThrow('尚未通关该层');
    expect(player.records.CmdClimbTowerInfoVO.get().rewardRefId).toEqual([floorOf(climbTower, 5).refId]);
  });

  it('replays the best battles on a floor, including those of bots', () => {
    march(climbTower);
    const { refId } = floorOf(climbTower, 1);
    const records = () => client.ask('CmdClimbTowerChallengeInfoReqMsg', { refId });
    const { lowestPowerPass, myPass } = records();
    // No one has fought here yet, so asking for the records lets bots set them first. The player
    // has no victory of his own, hence null.
    expect([lowestPowerPass!.nickname === '玄德', myPass]).toEqual([false, null]);
    climb(1);
    const { fastestPass, myPass: mine } = records();
    for (const { battleId } of [lowestPowerPass!, fastestPass!, mine!]) {
      expect(client.ask('CmdGetBattleReportReqMsg', { battleId }).report.battleId).toBe(battleId);
    }
    expect(mine).toMatchObject({ nickname: '玄德' });

    const { player } = client;
    const report = findReport(player.world, mine!.battleId);
    // Floods the archive with newer reports, both without an event and under 'towers', where
    // victories are kept, until the player's own report is dropped.
    for (let later = 0; later < 300; later++) {
      const other = Object.assign(report, { battleId: `${later}` });
      for (const event of [undefined, 'towers']) saveReport(player.world, other, event);
    }
    // The victory is stored apart from its report. Once the report is gone, the record is still
    // told, with an empty `battleId`.
    expect(records().myPass, 'his record stays').toMatchObject({ nickname: '玄德', battleId: '' });
  });
});

it('The trial tower keeps stars from all battles on a floor', () => {
  const { player } = client;
  march(trialTower);
  tryOut(1);
  const { pass } = client.ask('CmdTrialTowerInfoReqMsg');
  expect(pass).toEqual([{ star: 3, starSet: [1, 2, 3] }]);
  expect(player.records.CmdTrialTowerInfoVO.get().totalStar).toBe(3);

  tryOut(2);
  // A single hero now repeats floor 1. Whatever he achieves is merged into the stars already
  // earned there, so the total remains 3 + 3 = 6.
  march(trialTower, [dianWei]);
  tryOut(1);
  expect(player.records.CmdTrialTowerInfoVO.get().totalStar).toBe(6);
});

describe('the towers of the camps', () => {
  // Starting the battle is enough here, as both the weekday and the team are checked at that
  // point.
  const fight = (tower: Tower) =>
    client.ask('CmdStartBattleReqMsg', { stageRefId: floorOf(tower, 1).stageRefId }).report;

  it('open on certain weekdays and only for heroes of their camp', () => {
    const [weiTower, shuTower] = campTowers;
    march(weiTower);
    march(shuTower, [zhaoYun]);
    expect(fight(weiTower)!.winPlayerId).toBe(client.player.id);
    // The team fits this tower, so the refusal can come from the weekday alone.
    expect(() => fight(shuTower)).toThrow('未到开启时间');
    now += day;
    fight(shuTower);
    // Now the day is right but the team is from the first tower's camp.
    march(shuTower);
    expect(() => fight(shuTower)).toThrow('仅限本阵营武将上阵');
  });

  it('share their sweeps', () => {
    const [weiTower, , , shenTower] = campTowers;
    for (const tower of [weiTower, shenTower]) {
      passFloor(client.player, tower, 1);
      client.ask('CmdCampTowerSweepReqMsg', { refId: floorOf(tower, 1).refId });
    }
    const { info } = client.ask('CmdCampTowerInfoReqMsg');
    // One sweep in each of two towers uses up the day's two, and the count drops to 0 for all six.
    expect(info.map(({ sweepLeftCount }) => sweepLeftCount)).toEqual([0, 0, 0, 0, 0, 0]);
    // The list follows the camps from 1, so index 3 holds camp 4.
    expect(info[3]).toMatchObject({ type: 4, currRefId: floorOf(shenTower, 1).refId });
  });
});
