/*
 * Tests the battle HUD by itself, without a replay driving it. `open` builds a small battle object
 * around the current report and loads the HUD on it; the tests then call its refresh methods or
 * click its buttons, and read the result from its components. The local game is shared by all
 * tests, while the report and the HUD are new for each. Time passes only as the tests turn the
 * frames, so bars and bands can be checked at exact moments.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { CampType, PlayerActionType } from '#app/enum/fight';
import { SettingType } from '#app/game/player/model-setting';
import { ActionType } from '#app/generated/enums';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { ECSWorld } from '#framework/ecs/ecs-world';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { sampleReport, stageReport } from '#test/battle/sample-reports';
import { passFrame } from '#test/battle/watched-battle';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { LocalGame } from '#test/net/local-game';
import type { BattleEnterParam } from '../battle-enter-param';
import type { BattleECS } from '../replay/battle-ecs';
import { loadBattleNeeds } from '../replay/battle-needs';
import { BattleUISystem } from './battle-ui-system';

let game: LocalGame;
let report: CmdBattleReportVO;
let hud: BattleUISystem;

/** Opens the HUD without the replay. */
async function open(more: Partial<BattleEnterParam> = {}): Promise<void> {
  const uiCom = new Component();
  uiCom.setSize(720, 1280);
  // `more` comes last, so a test can replace the type or add flags. `report` is read at this
  // moment, so a test that needs another one must assign it before calling `open`.
  const param = { report, fightType: enumBattleType.stage, ...more };
  const hasAppeared = async () => {};
  const battle = { param, battleTargetType: param.fightType, battleData: { report }, uiCom, hasAppeared };
  // The cast hides that only the fields above exist. If the HUD starts to use another one, it has
  // to be added there.
  hud = new BattleUISystem(battle as unknown as BattleECS);
  hud.ecs = new ECSWorld();
  await hud.loadAsync();
  hud.load();
}

/**
 * Bars show their value by horizontal scale, so 0.5 reads as 50. Rounding absorbs small
 * floating-point differences.
 */
const percent = (bar: UIObject) => Math.round(bar.scaleX * 100);
const read = (path: string) => hud.com!.tm(path).text;
const isShown = (path: string) => hud.com!.tm(path).visible;

beforeAll(async () => {
  game = await LocalGame.enter();
  await clock.during(loadBattleNeeds());
});

beforeEach(() => {
  report = sampleReport();
});

// The speed lives in the shared model, not in the HUD, so it would otherwise carry over to the
// next test.
afterEach(() => {
  hud.destroy();
  DI.ModelMgr.Modelbattle.battleSpeed = 1;
});

// Only "id,2" with the player's own id restores double speed. A lone "2" is taken for an id
// without a factor, and a factor of 5 counts as normal speed.
it.each([
  { stored: undefined, title: '加速' },
  { stored: '2', title: '加速' },
  { stored: 'another player,2', title: '加速' },
  { stored: 'own,2', title: '加速X2' },
  { stored: 'own,5', title: '加速' },
])('restores the battle speed that this player has saved on the device: %o', async ({ stored, title }) => {
  const { ModelSetting } = DI.ModelMgr;
  // `own` is replaced here because the table above is built before the game has started and the
  // player's id is known.
  vi.spyOn(ModelSetting, 'readSettingLocal').mockReturnValueOnce(stored?.replace('own', `${game.player.id}`));
  await open();
  expect(read('btn_speed.title')).toBe(title);
});

// The first case stays just below both limits. The other two reach one limit each, which shows
// that either is enough.
it.each([
  { level: 19, vipLevel: 1, speed: 1, tips: ['等级达到20级或是VIP2'] },
  { level: 20, vipLevel: 0, speed: 2, tips: [] },
  { level: 1, vipLevel: 2, speed: 2, tips: [] },
])('unlocks double speed by level: %o', async ({ level, vipLevel, speed, tips }) => {
  game.change(({ role }) => Object.assign(role, { level, vipLevel }));
  await open();
  hud.com!.tm('btn_speed').emit('click');
  expect([DI.ModelMgr.Modelbattle.battleSpeed, game.tips]).toEqual([speed, tips]);
  const saved = DI.ModelMgr.ModelSetting.readSettingLocal(SettingType.combatSpeed);
  // A refused click must save nothing, whereas a successful one saves the speed together with the
  // player's id.
  expect(saved).toBe(speed === 2 ? `${game.player.id},2` : undefined);
  // Overwrites the saved speed, so that later tests don't open with double speed.
  DI.ModelMgr.ModelSetting.saveSettingLocal(SettingType.combatSpeed, '');
});

// A guide battle may be ended early only if it is merely watched. The last case is a type without
// any definition, which must not show the button.
it.each([
  [{ fightType: enumBattleType.stage }, true],
  [{ fightType: enumBattleType.guide }, false],
  [{ fightType: enumBattleType.guide, justWatch: true }, true],
  [{ fightType: 12345 }, false],
])('shows the button to end a battle early only where that is allowed: %o', async (battle, expected) => {
  await open(battle);
  expect(isShown('btn_end')).toBe(expected);
});

it('shows the round and its attribute bonus', async () => {
  await open();
  expect([read('lb_round'), hud.com!.tmc('伤害加深').selectedIndex]).toEqual(['1/15', 0]);
  // A call without a round must neither throw nor spoil the next one. The round shown is then 4,
  // with its bonus of 150%.
  hud.refreshRound(undefined);
  hud.refreshRound(4);
  expect([read('lb_round'), read('com_prop.lab_prop')]).toEqual(['4/15', '伤害加成: +150%']);
});

it('shows the HP of both sides and of each own hero', async () => {
  await open();
  const { leftBattleInfo, rightBattleInfo } = report;
  const [first, ...others] = leftBattleInfo.monsterInfo;
  // Twice the maximum is sent for the right side, to check that its bar and its text stop at 100%.
  const hpById = new Map(rightBattleInfo.monsterInfo.map(({ id, maxHp }) => [id, 2 * maxHp]));
  // The other heroes on the left are missing from the map and must keep their full HP.
  hud.refreshHp(new Map([...hpById, [first.id, 0]]));
  // Gives the bars time to move to their new values.
  frames.turn(500);
  // The total is the survivors' share of all maximum HP: with five heroes of 100 each and one
  // dead, 400 / 500 = 0.8.
  const left = others.reduce((sum, { maxHp }) => sum + maxHp, 0);
  expect(hud.com!.tm('tatalHp0.percent').scaleX).toBeCloseTo(left / (left + first.maxHp));
  expect([hud.com!.tm('tatalHp1.percent').scaleX, read('tatalHp1.lb_percent')]).toEqual([1, '100%']);
  const heroes = rowsOf(hud.com!, 'list_hero');
  expect(heroes.map(hero => percent(hero.tm('bar')))).toEqual([0, 100, 100, 100, 100]);
  expect(heroes[0].tmc('阵亡').selectedPage).toBe('是');
});

it('shows the names of skills for a second', async () => {
  await open();
  const isSeen = (side: string) => hud.com!.tmc(`喊招${side}`).selectedIndex === 0;
  hud.showSkillName(CampType.Left, '东风火计');
  // The right name follows 600 ms after the left one. Another 400 ms later the left one has had
  // its full second and is gone, while the right one is still visible.
  frames.turn(600);
  hud.showSkillName(CampType.Right, '');
  expect([isSeen('左'), read('com_skill0.band.lb_skill0')]).toEqual([true, '东风火计']);
  frames.turn(400);
  expect([isSeen('左'), isSeen('右'), read('com_skill1.band.lb_skill1')]).toEqual([
    false,
    true,
    '测试喊招-右边',
  ]);
});

it('shows the rounds until each ploy, and hides the slots of a side without ploys', async () => {
  await open();
  // Borrows a ploy from the sample report, so that its `refId` and `star` exist in the reference
  // data.
  const { refId, star } = report.rightBattleInfo.skyBookInfo!.ploy[0];
  const skyBookInfo = {
    refId: 1,
    camp: CampType.Right,
    id: 0,
    ploy: [{ refId, star, site: 1, id: 0, firstRound: 1, releaseRound: 5 }],
  };
  // Sends the same action with another round each time. With a release in round 5, round 2 leaves
  // 5 - 2 = 3, round 5 itself shows no number, and round 6 counts towards round 9, which is 3
  // again.
  const countdown = (round: number): string => {
    hud.refreshSkyBook({ ...report.tlCmdBattleCombat[0].tlCmdBattleAction[0], round, skyBookInfo });
    return read('skyRight1.lb_round');
  };
  expect([isShown('skyLeft1'), isShown('skyRight4')]).toEqual([false, true]);
  // Used every fourth round.
  expect([2, 5, 6].map(countdown)).toEqual(['3', '', '3']);
});

it('ranks all fighters by damage or healing', async () => {
  await open();
  const [first, second] = report.rightBattleInfo.monsterInfo;
  const entries = hud.com!.tm('com_count.com_box.pos', Component).children as Component[];
  // The list has room for four rows.
  const { scrollPane } = hud.com!.tm('com_count.com_box', Component);
  // Rows are 36 high, and those beyond the fourth have to be scrolled to: ten fighters would give
  // 6 * 36 = 216.
  expect(scrollPane!.overlapHeight).toBe((entries.length - 4) * 36);
  // Rows are compared by their position, since the order of the children needn't match what is
  // seen. `toSorted` copies, so the list itself stays as it is.
  const ranking = (): string[] =>
    entries
      .toSorted((a, b) => a.y - b.y)
      .slice(0, 2)
      .map(row => `${row.tm('lb_name').text} ${row.tm('lb_num').text} ${percent(row.tm('bar'))}%`);
  const name = ({ monsterRefId }: typeof first) =>
    DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)!.name;
  // Negative values are damage and positive ones healing, so -300 is listed as 300 damage.
  const done = (id: number, value: number, hpRecover: number, kind = ActionType.monster) =>
    hud.updateCount(id, CampType.Right, kind, value, hpRecover);
  done(first.id, -300, 2);
  done(second.id, -600, 2);
  done(0, 300, 1, ActionType.maid);
  // Damage of buffs isn't counted for any fighter.
  done(0, -9999, 2, PlayerActionType.buff as number);
  // Lets the rows settle before they are read. Bars are relative to the best fighter: 600 fills
  // its bar, and 300 fills half.
  frames.turn(1000);
  expect(ranking()).toEqual([`${name(second)} 600 100%`, `${name(first)} 300 50%`]);
  // Switches the list from damage to healing, where only the maid has an entry above 0 and so
  // leads with a full bar.
  hud.com!.tm('com_count.btn_tab').emit('click');
  expect(ranking()[0]).toBe('美人 300 100%');
});

it('shows both leaders at the start, until the armies are ready', async () => {
  report = stageReport(10_010_110);
  await open();
  expect(hud.com!.tm('fightEff.theirs.img_bust').icon).toContain('程远志');
  // Keeps the armies unready for as long as the test wants, whatever the real systems report.
  const areReady = vi.spyOn(hud.ecs.systemMgr, 'isLoadedAndRunningAll', 'get').mockReturnValue(false);
  // Advances in frames of 20 ms rather than in one jump, so 5000 ms are 250 frames, and code that
  // waits from frame to frame gets its turns.
  const pass = async (time: number) => {
    for (let passed = 0; passed < time; passed += 20) await passFrame(20);
  };
  // Not awaited, because it can't finish before the armies are ready, which happens further down.
  void hud.playFightEff();
  await pass(5000);
  expect([isShown('fightEff'), hud.isPlayFightEffComp]).toEqual([true, false]);
  areReady.mockReturnValue(true);
  // Once the armies are ready, the leaders must disappear within half a second and the HUD must
  // note that the effect is complete.
  await pass(500);
  expect([isShown('fightEff'), hud.isPlayFightEffComp]).toEqual([false, true]);
});
