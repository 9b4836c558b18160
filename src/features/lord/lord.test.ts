/*
 * Plays through the lord's screens against a local game, by tapping components and moving a fake
 * clock. All tests share one game, entered once; `beforeEach` resets gear, forge level, office and
 * materials. Tests prepare a situation with `game.change`, act on the screens, and then compare
 * the game's records with what is displayed. The helpers read the player's records directly, not
 * the client's cache.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { TaskShowType } from '#app/enum/task';
import { RequestTaskList } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { Component } from '#platform/ui/component';
import { DropDown } from '#platform/ui/drop-down';
import { charcoal, drawings, ore } from '#ref/shared/lord-goods';
import { endStageBattle } from '#sandbox/battle/stage-battles';
import { forgePiece, lordOf } from '#sandbox/lord/gear';
import { achievedTasks, finishTask } from '#sandbox/task/tasks';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import { LordEquip } from './gear/lord-equip';
import { LordMain } from './lord-main';
import { LordPromote } from './offices/lord-promote';
import { LordPromoteFight } from './offices/lord-promote-fight';
import { LordAutoForge } from './smithy/lord-auto-forge';
import { LordForge } from './smithy/lord-forge';
import { LordUpConsume } from './smithy/lord-up-consume';

/**
 * Milliseconds that forging takes; the tests move the clock by multiples of it.
 */
const forgeTime = 3000;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['lord', 'shop', 'friend', 'equip'] });
  // Registers the lord's controller, which needs `DI.CtrlMgr`, so it's imported only after the
  // game has been entered.
  await import('./index');
  game.change(({ role }) => {
    role.level = 40;
  });
});

/** Each test begins without gear, at level 1 and with 100 ore. */
beforeEach(async () => {
  // Ends the model's work from the previous test before the records beneath it are reset.
  await DI.ModelMgr.ModelLord.exit();
  game.change(player => {
    const { CmdCompomentVO: pieces } = player.records;
    for (const { id } of pieces.all()) pieces.delete(id);
    Object.assign(lordOf(player), { level: 1, offical: 1, levelEndTime: 0 });
    setOwned(ore, 100);
    setOwned(drawings, 0);
    setOwned(charcoal, 0);
  });
});

function setOwned(refId: number, count: number): void {
  const { player } = game;
  const { CmdItemVO } = player.records;
  // Creates the item's record when the player has none yet. Callers run this inside `game.change`.
  (CmdItemVO.find(refId) ?? CmdItemVO.put({ itemRefId: refId })).count = count;
}

const owned = (refId: number) => game.player.count(refId);
const lord = () => lordOf(game.player);
const pieces = () => game.player.records.CmdCompomentVO.all();
const heroPower = () => game.player.records.CmdMonsterVO.all()[0].configInfo!.monsterPower;
/**
 * Works only for a screen that has been opened; otherwise there is no `ui` to read.
 */
const screen = (type: Parameters<typeof UIProxyMgr.instance.getUIProxy>[0]): Component =>
  UIProxyMgr.instance.getUIProxy(type)!.ui!.com;
const isOpen = (type: { __cname: string }) =>
  UIMgr.instance.getAllRunning().some(({ className }) => className === type.__cname);

async function openHall(): Promise<Component> {
  await DI.CtrlMgr.getCtrlLord(hall => hall.openLordMain());
  await screensSettled();
  return screen(LordMain);
}

/**
 * Forges nothing while a piece is undecided; then it only brings that piece up again.
 */
async function forgeOnce(): Promise<void> {
  DI.ModelMgr.ModelLord.forgeEquip();
  await clock.pass(forgeTime);
  await screensSettled();
}

it('a forged piece is shown and worn; the player then decides on the piece that it replaces', async () => {
  const hall = await openHall();
  const before = heroPower();
  await tap(hall.tm('btn_forge'));
  expect(hall.tm('lb_promot').text).toBe('打造中');
  await clock.pass(forgeTime);
  await screensSettled();
  // One piece costs 10 of the 100 ore.
  expect([owned(ore), pieces().length, isOpen(LordEquip)]).toEqual([90, 1, true]);

  await tap(screen(LordEquip).tm('com_new.btn_wear'));
  await clock.pass(100);
  await screensSettled();
  // The slot was empty, so the piece is worn without a question, and the layer closes because
  // nothing else is pending.
  expect([pieces()[0].on, isOpen(LordEquip)]).toEqual([true, false]);
  expect(heroPower()).toBeGreaterThan(before);
  expect(hall.tm('lb_score').text).toBe(String(pieces()[0].score));

  // A better piece for the same slot.
  const [worn] = pieces();
  // The copy keeps the `refId` and so belongs to the same slot. Its higher score lets the player
  // wear it without the warning about lost power.
  game.change(({ world, records }) =>
    records.CmdCompomentVO.put({ ...worn, id: world.newId(), on: false, score: worn.score + 5 }),
  );
  await forgeOnce();
  await tap(screen(LordEquip).tm('com_new.btn_wear'));
  await clock.pass(500);
  // The toggle is off, so the replaced piece isn't split. It becomes the pending one, which the
  // next tap splits.
  expect(pieces().map(({ on }) => on)).toEqual([false, true]);
  await tap(screen(LordEquip).tm('com_new.btn_split'));
  await clock.pass(100);
  // The split returns 1 ore to the remaining 90, which also shows that the second `forgeOnce` cost
  // nothing.
  expect([pieces().map(({ on }) => on), owned(ore)]).toEqual([[true], 91]);
});

it('a double tap splits one of several pieces', async () => {
  await forgeOnce();
  const [piece] = pieces();
  // A second undecided piece, which a careless second tap would split as well.
  game.change(({ world, records }) => records.CmdCompomentVO.put({ ...piece, id: world.newId() }));
  // The position is measured once, so the second tap lands on the same spot whatever is shown
  // there by then.
  const { x, y } = middleOf(screen(LordEquip).tm('com_new.btn_split'));
  tapAt(x, y);
  await clock.pass(150);
  tapAt(x, y);
  await clock.pass(1000);
  expect([pieces().length, isOpen(LordEquip)]).toEqual([1, true]);
});

it('a confirmed swap never concerns the next piece', async () => {
  await forgeOnce();
  const [piece] = pieces();
  // Adds another undecided piece and a worn one that is better by 5, so that wearing either
  // undecided piece asks for confirmation.
  game.change(({ world, records }) => {
    records.CmdCompomentVO.put({ ...piece, id: world.newId() });
    records.CmdCompomentVO.put({ ...piece, id: world.newId(), on: true, score: piece.score + 5 });
  });
  await clock.pass(100);
  const card = screen(LordEquip).tm('com_new', Component);
  // Holds back the answer to the split, so the question about wearing opens while the same piece
  // is still displayed.
  const answer = holdAnswer('CmdCompomentOperateReqMsg');
  for (const key of ['btn_split', 'btn_wear']) await tap(card.tm(key));
  await answer();
  await clock.pass(1000);
  // By now the first piece is split and another is pending. The remembered id no longer matches,
  // so agreeing sends nothing.
  expect(await agree()).toMatch(/战力将降低/);
  expect(pieces().map(({ on, score }) => [on, score - piece.score])).toEqual([
    [false, 0],
    [true, 5],
  ]);
});

it('auto forging continues while the mansion is closed, splits low qualities and stops without ore', async () => {
  game.change(player => {
    lordOf(player).level = 5;
  });
  const hall = await openHall();
  await tap(hall.tm('btn_auto'));
  const dialog = screen(LordAutoForge);
  const [count, quality] = ['box_count', 'box_quality'].map(name => dialog.tm(name, DropDown));
  expect([count.items, quality.items.at(-1)]).toEqual([['1', '2', '5'], '神话及以上']);
  // Index 2 selects the last of the three counts, 5 pieces at a time.
  count.selectedIndex = 2;
  quality.selectedIndex = 5;
  // The speed option isn't activated, so the tap only produces a tip.
  await tap(dialog.tm('tg_speed'));
  expect(game.tips).toEqual(['请先激活加速功能']);
  await tap(dialog.tm('btn_open'));
  expect(hall.tm('lb_promot').text).toBe('自动打造中');
  // Closes the mansion while forging goes on.
  DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
  await screensSettled();
  expect(isOpen(LordMain)).toBe(false);

  // Time for 20 rounds. If each split returns 1 ore, as in the first test, 100 ore last for 11
  // pieces even when forged singly.
  await clock.pass(20 * forgeTime);
  expect(owned(ore)).toBeLessThan(10);
  expect(game.tips.at(-1)).toBe('打造消耗不足');
  const { autoForge, isInForge } = DI.ModelMgr.ModelLord;
  expect([pieces(), autoForge, isInForge]).toEqual([[], false, false]);
});

it('auto forging pauses until the player has decided on a piece', async () => {
  const { ModelLord } = DI.ModelMgr;
  // With order 1 the forged piece is left to the player, whereas order 6 in the next test has it
  // split.
  game.change(player => Object.assign(lordOf(player).makeAutoInfo!, { times: 1, order: 1 }));
  ModelLord.autoForge = true;
  await forgeOnce();
  // Two more rounds could pass in this time, yet there is still one piece and no forging.
  await clock.pass(2 * forgeTime);
  expect([pieces().length, ModelLord.isInForge, isOpen(LordEquip)]).toEqual([1, false, true]);
  await tap(screen(LordEquip).tm('com_new.btn_split'));
  // Long enough for forging to resume after the decision, but too short to finish another piece.
  await clock.pass(1100);
  expect([pieces().length, ModelLord.isInForge, isOpen(LordEquip)]).toEqual([0, true, false]);
});

it('tapping the forge button ends auto forging after the current piece', async () => {
  const { ModelLord } = DI.ModelMgr;
  const hall = await openHall();
  game.change(player => Object.assign(lordOf(player).makeAutoInfo!, { times: 1, order: 6 }));
  ModelLord.autoForge = true;
  ModelLord.forgeEquip();
  // After 4500 ms the first piece is done and the second is halfway.
  await clock.pass(1.5 * forgeTime);
  await tap(hall.tm('btn_forge'));
  // The tap doesn't cancel the current piece; it only disables the button until that piece is
  // finished.
  expect([ModelLord.isInForge, hall.tm('btn_forge').enabled]).toEqual([true, false]);
  await clock.pass(3 * forgeTime);
  // The last piece is forged manually, so it isn't split.
  expect([pieces().length, ModelLord.isInForge]).toEqual([1, false]);
});

it('the forge levels up when its time is over; charcoal shortens the time', async () => {
  game.change(() => {
    setOwned(drawings, 2);
    setOwned(charcoal, 3);
  });
  await openHall();
  await tap(screen(LordMain).tm('btn_up_forge'));
  const dialog = screen(LordForge);
  await tap(dialog.tm('btn_up'));
  // The upgrade takes both drawings at once, but the level rises only when the time is over.
  expect([dialog.tmc('状态').selectedPage, owned(drawings), lord().level]).toEqual(['升级中', 0, 1]);
  await tap(dialog.tm('btn_speed'));
  // One charcoal is proposed although three are owned.
  expect(screen(LordUpConsume).tm('lb_num').text).toBe('1');
  await tap(screen(LordUpConsume).tm('btn_sure'));
  expect([lord().level, lord().levelEndTime, owned(charcoal)]).toEqual([2, 0, 2]);
  expect(dialog.tm('lb_curLv').text).toBe('当前等级: 2');

  game.change(() => setOwned(drawings, 3));
  await tap(dialog.tm('btn_up'));
  // Jumps an hour ahead without running timers one by one; the following `pass` lets the countdown
  // notice that its time is over.
  clock.now += 1000 * 3600;
  await clock.pass(2000);
  expect([lord().level, dialog.tm('lb_curLv').text]).toEqual([3, '当前等级: 3']);

  // Two quick taps pay once.
  game.change(() => {
    // World time is in seconds, so the upgrade ends in two hours.
    lord().levelEndTime = game.player.world.seconds + 7200;
    setOwned(charcoal, 4);
  });
  await tap(dialog.tm('btn_speed'));
  for (let taps = 0; taps < 2; taps++) await tap(screen(LordUpConsume).tm('btn_sub'));
  const sure = screen(LordUpConsume).tm('btn_sure');
  // Both taps start together, so the second doesn't wait for the effect of the first.
  await Promise.all([tap(sure), tap(sure)]);
  // One payment of 2 leaves 2 of the 4; paying twice would leave 0.
  expect(owned(charcoal)).toBe(2);

  await tap(dialog.tm('btn_speed'));
  const late = screen(LordUpConsume).tm('btn_sure');
  // The upgrade's time runs out while the dialog is still open. The late tap must neither take
  // charcoal nor show a tip.
  clock.now += 1000 * 7200;
  await tap(late);
  expect([owned(charcoal), game.tips]).toEqual([2, []]);
});

it('a lord who has completed his tasks takes the exam and is promoted after winning it', async () => {
  await openHall();
  await tap(screen(LordMain).tm('btn_up'));
  await tap(screen(LordPromote).tm('btn_up'));
  expect(game.tips).toEqual(['尚有任务未完成!']);

  game.change(player => {
    const { records } = player;
    lordOf(player).level = 5;
    records.CmdCompomentVO.put({ ...forgePiece(player), score: 5000, on: true });
    records.CmdMainStageVO.get().currentStageId = DI.Ref.RefMgrstageRef_1.getRefAll()[80].stageRefId;
    // Leaves the first achieved task open, so that its reward can be taken by tapping below.
    for (const id of achievedTasks(player, TaskShowType.LordOffice).slice(1)) finishTask(player, id);
    const [main] = records.CmdFormationVO.all();
    // The exam has a formation of its own, copied here from the player's first one.
    records.CmdFormationVO.put({ ...main, teamRefId: FormationType.compoment });
    strengthen(player, 1000);
  });
  // Closes the screen so that it is built again from the new tasks.
  DI.CtrlMgr.CtrlLord!.closeLordPromote();
  await screensSettled();
  await tap(screen(LordMain).tm('btn_up'));
  const [task] = rowsOf(screen(LordPromote), 'list_task');
  // The second tap comes before the new list of tasks.
  const answerTo = vi.mocked(DI.Net.send).getMockImplementation()!;
  // Delays only the list of tasks, by 200 ms. The taps are 100 ms apart, so the second one hits a
  // row whose reward has already been taken.
  vi.mocked(DI.Net.send).mockImplementation(async request => {
    const answer = await answerTo(request);
    if (request instanceof RequestTaskList) await FW.Task.delay(200);
    return answer;
  });
  for (let taps = 0; taps < 2; taps++) {
    await tap(task.tm('btn_reward'));
    await clock.pass(100);
  }
  await clock.pass(500);
  vi.mocked(DI.Net.send).mockImplementation(answerTo);
  // Still only the tip about unfinished tasks: the second tap caused no other.
  expect(game.tips).toHaveLength(1);
  await tap(screen(LordPromote).tm('btn_up'));
  const exam = screen(LordPromoteFight);
  expect([exam.tm('item_hero_2.lb_name').text, exam.tm('item_hero_3').visible]).toEqual(['乐进', false]);

  await tap(exam.tm('btn_start'));
  DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_CLOSE, false);
  await screensSettled();
  const { stageRefId, battleId } = game.battles.at(-1)!.report;
  // Starting the battle closes the promotion screen, but the office stays at 1 until the battle
  // has been won.
  expect([isOpen(LordPromote), lord().offical]).toEqual([false, 1]);
  game.change(player => endStageBattle(player, stageRefId, battleId));
  expect(lord().offical).toBe(2);
  // The main screen was open all along and follows the changed lord's record.
  expect(screen(LordMain).tm('lv_grade').text).toBe('2');
});
