/*
 * Replays battles and checks what the fighters show against the report that is being played. A
 * test typically takes a report made from a seed, sometimes changes it, lets `WatchedBattle` play
 * it up to some moment, compares and leaves the battle. `standings` supplies the expected HP by
 * reading the report without playing it. The tests share the setup of `beforeAll` and global state
 * such as `displaySize`, which is why the test that changes the screen height sets it back.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { HeroId } from '#app/enum/hero-id';
import type { CmdBattleReportVO, CmdMonsterBattleInfo } from '#app/generated/messages';
import { Log } from '#framework/log';
import { finishDrawings, setWatched } from '#platform/look/drawings/draw-queue';
import { frames } from '#platform/time/time';
import { displaySize } from '#platform/ui/display-size';
import { armyOf } from '#sandbox/battle/armies';
import { fight } from '#sandbox/battle/battle';
import { anyReport, sampleReport } from '#test/battle/sample-reports';
import { prepareBattles, WatchedBattle } from '#test/battle/watched-battle';
import { leavePicturesBlank } from '#test/headless/drawings';
import { countLeftovers } from '#test/headless/leftovers';
import { BattleUtil } from '../battle-util';
import { BattleTally } from '../results/battle-tally';
import { BattleHerosSystem } from './battle-heros-system';
import { BattlerPlayStep } from './battler-play-step';
import { BattleMapSystem } from './map/battle-map-system';
import type { BattleHeroECSEntity } from './units/battle-hero-ecs-entity';

/** Number of random battles to test. `BATTLES=1000 npm run unit -- src/app/game/battle/replay` runs a thousand. */
const count = Number(process.env.BATTLES ?? 10);

beforeAll(async () => {
  setWatched(true);
  await leavePicturesBlank();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await prepareBattles();
});

/** Last state of each fighter before a moment of the battle. */
function standings(report: CmdBattleReportVO, until = Number.POSITIVE_INFINITY): CmdMonsterBattleInfo[] {
  // Rounds are joined in the order of the report, so a later state of a fighter replaces an
  // earlier one in the map. Fighters without any state are missing from the result.
  const actions = report.tlCmdBattleCombat.flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction);
  const states = new Map<number, CmdMonsterBattleInfo>();
  // Strictly before: an action at the very moment `until` doesn't count yet.
  for (const action of actions.filter(({ curTime }) => curTime < until)) {
    for (const { info } of BattleUtil.getHeroInfoLst(action, true)) if (info.id) states.set(info.id, info);
  }
  return [...states.values()];
}

it(`${count} battles end with the HP of their reports`, { timeout: count * 30_000 }, async () => {
  // `PendingParts` logs an error when an action times out, so the expectation after the loop also
  // fails for battles that end with the right HP but had a stuck action.
  const error = vi.spyOn(Log.instance, 'error');
  for (let seed = 1; seed <= count; seed++) {
    const report = anyReport(seed);
    const battle = await WatchedBattle.begin({ report });
    await battle.toEnd(40);
    for (const { id, curHp, maxHp } of standings(report)) {
      expect(battle.lifeOf(id), `fighter ${id} of battle ${seed}`).toBeCloseTo(curHp / maxHp, 5);
      expect(battle.fighter(id).isDie()).toBe(curHp <= 0);
    }
    battle.leave();
  }
  expect(error).not.toHaveBeenCalled();
});

it('damage beyond 2^53 changes HP bars and statistics like any other', async () => {
  const report = sampleReport(3);
  const amounts = new Set(['maxHp', 'curHp', 'value', 'actualValue', 'damage', 'damageTaken', 'recover']);
  // Scales the amounts alike, which keeps their ratios: 1000 HP become 1000 · 2^50, about 1.1 ·
  // 10^18 and far above 2^53. `BigInt` refuses fractions, hence the rounding.
  const magnify = (record: object): void => {
    for (const [name, value] of Object.entries(record)) {
      if (value && typeof value === 'object') magnify(value);
      else if (amounts.has(name)) Reflect.set(record, name, BigInt(Math.round(value)) * 2n ** 50n);
    }
  };
  magnify(report);
  const battle = await WatchedBattle.begin({ report });
  await battle.toEnd(40);
  // By now `BattleData` has turned the bigints of the report into numbers, so the HP can be
  // divided and compared as fractions.
  for (const { id, curHp, maxHp } of standings(report)) {
    expect(battle.lifeOf(id)).toBeCloseTo(curHp / maxHp, 5);
  }
  battle.leave();
  const tally = new BattleTally(report);
  expect(report.statistics.some(entry => tally.standingOf(entry, 'damage').isBest)).toBe(true);
});

it.each([
  [1280, 1600],
  [1600, 1280],
])(
  'resizing the screen from %i to %i gives the same layout as starting with that size',
  async (before, now) => {
    const report = sampleReport(3);
    // With one height, the first and the last are the same, so the second assignment changes
    // nothing and the run serves as the reference.
    const layOutOn = async (...heights: number[]) => {
      displaySize.height = heights[0];
      const battle = await WatchedBattle.begin({ report });
      // The size changes only after the fighter is visible, so components that are already laid
      // out have to adapt.
      await battle.until(() => battle.fighter(1)?.view.armyHeroCom.visible);
      const { ecs, stageCom } = battle.replay;
      displaySize.height = heights.at(-1)!;
      stageCom!.parent!.height = displaySize.height;
      const { com } = ecs.systemMgr.get(BattleMapSystem)!;
      const fighters = ecs.entityMgr.getAllEntity() as BattleHeroECSEntity[];
      const places = fighters.map(({ place, view }) => [place.globalY, view.armyHeroCom.localToGlobal().y]);
      battle.leave();
      return { places, ground: [com!.localToGlobal().y, com!.height] };
    };
    expect(await layOutOn(before, now)).toEqual(await layOutOn(now));
    displaySize.height = 1280;
  },
);

it.each([1, 2])('a battle at speed %i takes as long as its server thinks', async speed => {
  const report = sampleReport(3);
  const battle = await WatchedBattle.begin({ report });
  await battle.until(() => battle.fighter(1));
  DI.ModelMgr.Modelbattle.battleSpeed = speed;
  await battle.until(() => battle.fighter(1)?.view.armyHeroCom.visible, 5);
  const start = frames.now;
  await battle.toEnd(5);
  const wait = 500;
  // Only the battle itself gets shorter with the speed, not the wait: 60,000 ms at speed 2 give
  // 30,500 ms, with a tolerance of 5%, here 1525 ms.
  const expected = report.battleEndTime / speed + wait;
  expect(Math.abs(frames.now - start - expected) / expected).toBeLessThan(0.05);
  battle.leave();
});

it.each([
  ['lost', 1],
  ['won', 2],
])('when a battle is %s, the winners cheer while the last loser falls', async (_name, seed) => {
  const report = anyReport(seed);
  const battle = await WatchedBattle.begin({ report });
  await battle.until(() => battle.fighter(1));
  const isLeftWinner = report.winPlayerId === report.leftBattleInfo.playerInfo.playerId;
  // The seeds are chosen for their winners. If a seed came to give another result, the test would
  // fail here instead of checking the same case twice.
  expect(isLeftWinner).toBe(seed === 2);
  const { monsterInfo } = isLeftWinner ? report.rightBattleInfo : report.leftBattleInfo;
  const celebrate = vi.spyOn(BattleHerosSystem.prototype, 'celebrate');
  await battle.until(() => monsterInfo.every(({ id }) => battle.fighter(id)?.hasFallen), 40);
  // Leaves the winners 40 ms to react, so the cheer can't wait much longer than the last fall.
  await battle.pass(40);
  expect(celebrate).toHaveBeenCalled();
  battle.leave();
});

it('a fighter who starts with 0 HP is invisible and silent', async () => {
  const report = sampleReport();
  const [, dead] = report.leftBattleInfo.monsterInfo;
  dead.curHp = 0;
  // Without rounds no action changes a fighter, so the initial HP alone decide what is shown.
  report.tlCmdBattleCombat = [];
  const say = vi.spyOn(DI.CtrlMgr.CtrlAudio, 'playSay');
  const battle = await WatchedBattle.begin({ report });
  await battle.toEnd();
  const isSeen = (id: number): boolean => battle.fighter(id).view.armyHeroCom.visible;
  expect([isSeen(1), isSeen(dead.id), say.mock.calls]).toEqual([true, false, []]);
  battle.leave();
});

it('`tryEnd` reports the end again after the server has refused it', async () => {
  const battle = await WatchedBattle.begin({ report: { ...sampleReport(), tlCmdBattleCombat: [] } });
  await battle.toEnd();
  // Stands for the refusal: the replay has reported its end once, and only another report can set
  // the flag again.
  battle.hasEnded = false;
  battle.replay.tryEnd();
  expect(battle.hasEnded).toBe(true);
  battle.leave();
});

it('a skill with several hits lowers the HP step by step, and kills only with the last hit', async () => {
  const { zhangFei, zhaoYun } = HeroId;
  const report = fight({
    left: armyOf([zhangFei], { playerId: 1 }),
    right: armyOf([zhaoYun], { playerId: 2, level: 100 }),
    seed: 1,
    fightType: enumBattleType.test,
  });
  const battle = await WatchedBattle.begin({ report });
  await battle.until(() => battle.fighter(1));
  const victim = battle.fighter(1);
  const refresh = vi.spyOn(victim, 'refreshHP');
  const blows: [life: number, isDead: boolean][] = [];
  await battle.until(() => {
    // `splice(0)` empties the list of recorded calls, so each check handles only the new ones.
    for (const [{ curHp, maxHp }] of refresh.mock.calls.splice(0)) {
      blows.push([curHp / maxHp, victim.isDie()]);
    }
    return victim.isDie();
  });
  // The last four refreshes are the state before the skill and its three hits.
  const [before, first, second, last] = blows.slice(-4);
  expect([before, first, second, last].map(([, isDead]) => isDead)).toEqual([false, false, false, true]);
  // The first two hits take equal shares: a drop from 0.9 to 0.6 must be followed by one to 0.3.
  expect(first[0] - second[0]).toBeCloseTo(before[0] - first[0]);
  expect([first[0] < before[0], last[0]]).toEqual([true, 0]);
  const lastBlow = frames.now;
  // The fighter staggers first.
  await battle.until(() => victim.view.heroAni!.container.rotation < -45);
  expect(frames.now - lastBlow, 'until he falls').toBeGreaterThanOrEqual(500);
  battle.leave();
});

it('entering late shows the current HP of all fighters, including reinforcements', async () => {
  const report = sampleReport(1);
  const entry = frames.now;
  const begun = entry - 20_000;
  for (const { tlCmdBattleAction } of report.tlCmdBattleCombat) {
    // Moves the times as if the battle had begun 20 seconds ago. An action at 15,000 ms then lies
    // 5 seconds in the past and must show in the HP, while one at 25,000 ms is still to come.
    for (const action of tlCmdBattleAction) action.curTime += begun;
  }
  const battle = await WatchedBattle.begin({ report, isMidEnter: true });
  await battle.until(() => battle.replay.battlerPlayStep === BattlerPlayStep.playReport);
  const late = report.rightBattleInfo.monsterInfo.find(({ round }) => round > 0)!;
  expect(battle.fighter(late.id).isDie()).toBe(false);
  for (const { id, curHp, maxHp } of standings(report, entry)) {
    expect(battle.lifeOf(id)).toBeCloseTo(curHp / maxHp, 5);
  }
  battle.leave();
});

it("a new army of the guide's battle replaces the left side only", async () => {
  const battle = await WatchedBattle.begin({ report: sampleReport(1) });
  await battle.until(() => battle.replay.ecs.systemMgr.isLoadedAndRunningAll);
  const { leftBattleInfo, rightBattleInfo } = battle.replay.battleData!.report;
  const [[own], [enemy]] = [leftBattleInfo, rightBattleInfo].map(({ monsterInfo }) => monsterInfo);
  const before = [own, enemy].map(({ id }) => battle.fighter(id));
  enemy.curHp /= 2;
  await battle.replay.ecs.systemMgr.get(BattleHerosSystem)!.guideReCreateHero();
  const after = [own, enemy].map(({ id }) => battle.fighter(id));
  // Compares identity: the own fighter is a new object, while the enemy is the same one and only
  // takes over the halved HP of the report.
  expect(after.map((fighter, place) => fighter === before[place])).toEqual([false, true]);
  expect([own, enemy].map(({ id }) => battle.lifeOf(id))).toEqual([1, 0.5]);
  battle.leave();
});

it.each([
  ['is entered', 1],
  ['was left while the second one was shown', 2],
])('a chain that %s continues with the battle that is running now', async (_name, taken) => {
  const chain = [1, 2, 3].map(seed => sampleReport(seed));
  chain.forEach((report, index) => {
    // The battles end 500 ms ago, in 500 ms and in 1500 ms, so the second one is running on entry.
    report.battleEndTime = frames.now + (index - 1) * 1000 + 500;
    report.tlCmdBattleCombat.length = 1;
  });
  const [report] = chain;
  // In the second case the remaining reports lack the running battle, which then has to come from
  // `chain`.
  const extraReport = chain.slice(taken);
  const seen = new Set<string>();
  const battle = await WatchedBattle.begin({ report, extraReport, chain });
  await battle.until(() => {
    // A set keeps the order of insertion and ignores repeats, so the result also proves the order
    // of the battles.
    seen.add(battle.replay.battleData!.report.battleId);
    return battle.hasEnded;
  });
  expect([[...seen], extraReport]).toEqual([['sample 2', 'sample 3'], []]);
  battle.leave();
});

it('skipping or closing a battle at any time leaks nothing', async () => {
  const leftAfterAll = async () => {
    // While fighters load, and during the opening, a ploy, beauties, a death and a beast's attack.
    for (const seconds of [0.06, 0.5, 4.2, 18, 23, 34.5]) {
      const battle = await WatchedBattle.begin({ report: sampleReport(1) });
      await battle.pass(seconds * 1000);
      battle.replay.tryEnd();
      await battle.pass(100);
      expect(battle.hasEnded).toBe(true);
      battle.leave();
      // Drawings and delayed calls can outlast the battle, so they get time to finish before the
      // leftovers are counted.
      await finishDrawings();
      await battle.pass(2000);
    }
    return countLeftovers();
  };
  // The first run creates objects that are kept for good.
  await leftAfterAll();
  // Compares two later runs with each other: objects that pile up from run to run make the counts
  // differ, while a constant stock doesn't matter.
  expect(await leftAfterAll()).toEqual(await leftAfterAll());
});
