/*
 * Plays the feature against a local game: panels are opened through the controller, buttons are
 * tapped, and the outcome is read from labels, goods and player records. One game is created
 * before all tests, and they prepare what they need with `know`, `setOwned` and `change`. Time is
 * moved on through `clock`, so automatic walks and delayed answers need an explicit `pass`. Some
 * checks skip the screens and call the model directly, such as those for badges and for joining
 * teams.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { CmdMaidVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { Slider } from '#platform/ui/slider';
import { combs, flowers, pendants, scores } from '#ref/shared/wife-goods';
import { playerArmy } from '#sandbox/battle/armies';
import { clock } from '#test/headless/clock';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlWife } from './index';
import { wifeTabType } from './wife-main';

const [xiaoQiao, wenJi, lianShi, zhaoJun] = [1600001, 1600002, 1600003, 1600004];
const { gold, diamonds } = Currency;

let game: LocalGame;
let wives: CtrlWife;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['wife'] });
  await import('./index');
  wives = DI.CtrlMgr.CtrlWife as CtrlWife;
  // One level below the 25 at which the first test finds the pavilion open.
  game.change(({ role }) => (role.level = 24));
});

const owned = (refId: number) => game.player.count(refId);
const beauty = (refId: number) => game.player.records.CmdMaidVO.get(refId);
/**
 * Writes a beauty's record directly, without a request. The defaults are those of an untrained
 * beauty, and `how` overrides single fields: `{ level: 3 }` leaves grade and star at 0 and the
 * skill level at 1.
 */
const know = (refId: number, how: Partial<CmdMaidVO> = {}) =>
  game.change(({ records }) => {
    records.CmdMaidVO.put({ refId, level: 0, exp: 0, grade: 0, star: 0, skillLevel: 1, ...how });
  });

/**
 * Returns the component of the tab that is running, not of the whole layer, so buttons around the
 * tabs aren't reached through it.
 */
async function openPavilion(tab: wifeTabType): Promise<Component> {
  wives.openMainPanel(tab);
  await screensSettled();
  return wives.WifeMain.ui!.runingTab!.com;
}

/** Opens a training from a beauty's details. */
async function openTraining(refId: number, key: string): Promise<Component> {
  const ref = DI.Ref.RefMgrmaidRef.getRef('refId', refId)!;
  wives.openInfoMain({ ref, isBook: false });
  await screensSettled();
  await tap(wives.WifeInfoMain.ui!.com.tm(key));
  const panels = { btn_yh: '幽会', btn_sc: '赏赐', btn_cx: '宠幸', btn_skill: '技能' };
  const address = `ui://凝香阁/组件_${panels[key as keyof typeof panels]}`;
  return [...wives.tmUI.values()].find(proxy => proxy.getUrl() === address)!.ui!.com;
}

it('the pavilion opens with the first beauty, whose walks strengthen all heroes', async () => {
  expect(await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.ningxiangge)).toBe(false);
  expect(DI.ModelMgr.ModelWife.checkShowRP()).toBe(false);
  game.change(({ role }) => (role.level = 25));
  // The server adds her with the next request.
  await DI.ModelMgr.ModelWife.cmdMaidTeamReqMsg({ refId: 1, items: [] });
  // Read after she has joined, so that the rise checked at the end comes from the walks and not
  // from gaining her.
  const power = Number(game.player.role.power);

  expect(await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.ningxiangge)).toBe(true);
  await screensSettled();
  const cards = rowsOf(wives.WifeMain.ui!.runingTab!.com);
  // The first beauty is unlocked and the second is still locked, with the condition shown on her
  // card.
  expect(cards.slice(0, 2).map(card => card.tmc('open').selectedIndex)).toEqual([1, 0]);
  expect(cards[1].tm('lock_tips').text).toBe('赏赐小乔10次解锁');
  await tap(cards[0].tm('btn_item'));
  // Opening the details closes the pavilion behind them.
  expect(wives.WifeMain.isLoad).toBe(false);

  const dialog = await openTraining(xiaoQiao, 'btn_yh');
  // A double tap pays only once.
  const walk = () => tap(dialog.tm('btn_do'));
  // Both taps start before either has finished and count as one walk. With the two single taps
  // below, three walks are made in total.
  await Promise.all([walk(), walk()]);
  await walk();
  await walk();
  await clock.pass(100);
  expect(beauty(xiaoQiao)).toMatchObject({ level: 1, exp: 10 });
  expect(dialog.tm('lb_lv').text).toBe('1级');
  expect(Number(game.player.role.power)).toBeGreaterThan(power);
});

describe('automatic walks', () => {
  let dialog: Component;
  // The stop button is visible only during automatic walking, so it serves as the sign for it.
  const isWalking = () => dialog.tm('btn_stopDo').visible;

  // Starts from an untrained beauty with plenty of gold and flowers, so that a test has to bring
  // about its own reason to stop.
  beforeEach(async () => {
    know(xiaoQiao);
    game.setOwned(gold, 1_000_000);
    game.setOwned(flowers, 1000);
    dialog = await openTraining(xiaoQiao, 'btn_yh');
  });

  it('stop at the next tap', async () => {
    await tap(dialog.tm('btn_autoDo'));
    await clock.pass(350 * 10);
    // A walk costs two flowers, so 980 left would mean ten walks. The bounds accept 9 to 11, as
    // the exact number depends on when the first walk starts.
    const walks = (1000 - owned(flowers)) / 2;
    expect([isWalking(), walks > 8, walks < 12]).toEqual([true, true, true]);
    await tap(dialog.tm('btn_stopDo'));
    // Counted after stopping; the same number three seconds later proves that no walk was still
    // pending.
    const left = owned(flowers);
    await clock.pass(3000);
    expect([isWalking(), owned(flowers)]).toEqual([false, left]);
  });

  it('stop without flowers', async () => {
    // Seven flowers pay for three walks and leave one. Running out ends the walking without a tip;
    // only the attempt to start again with too few gives one.
    game.setOwned(flowers, 7);
    await tap(dialog.tm('btn_autoDo'));
    await clock.pass(3000);
    expect([isWalking(), owned(flowers), game.tips.includes('材料或资源不足')]).toEqual([false, 1, false]);
    await tap(dialog.tm('btn_autoDo'));
    expect([isWalking(), game.tips.at(-1)]).toEqual([false, '材料或资源不足']);
  });

  it('stop at the highest level', async () => {
    game.setOwned(flowers, 10_000);
    // Just below the top level of 100, with more flowers than needed, so that the level is what
    // ends the walking.
    know(xiaoQiao, { level: 99, exp: 80 });
    await clock.pass(100);
    await tap(dialog.tm('btn_autoDo'));
    await clock.pass(3000);
    expect([beauty(xiaoQiao).level, isWalking(), dialog.tmc('max').selectedIndex]).toEqual([100, false, 1]);
  });

  it('stop when the dialog closes', async () => {
    await tap(dialog.tm('btn_autoDo'));
    await tap(dialog.tm('btn_close'));
    // Closing has to end the repetition as well, or flowers would be spent with no dialog open.
    const left = owned(flowers);
    await clock.pass(3000);
    expect(owned(flowers)).toBe(left);
  });
});

it('several gifts at once can unlock another beauty', async () => {
  know(xiaoQiao);
  game.setOwned(combs, 12);
  const dialog = await openTraining(xiaoQiao, 'btn_sc');
  // The slider starts at all 12 combs, and one step down selects 11.
  expect(dialog.tm('slider', Slider).value).toBe(12);
  await tap(dialog.tm('btn_sub'));
  expect(dialog.tm('nature0.lb_num').text).toBe('44');
  await tap(dialog.tm('btn_autoDo'));
  await clock.pass(100);
  // Eleven gifts raise the grade from 0 to 11 and leave 12 - 11 = 1 comb, to which the slider
  // falls back. The second beauty needs ten gifts, so one batch can pass that mark.
  expect([beauty(xiaoQiao).grade, owned(combs), dialog.tm('slider', Slider).value]).toEqual([11, 1, 1]);
  expect(game.rewards).toEqual([[{ refId: wenJi, number: 1 }]]);
});

// With 0 ms the second tap comes right after the first, and with 150 ms some time has passed.
// Neither may start another batch.
it.each([0, 150])('a second tap after %i ms gives no more than the selected gifts', async pause => {
  know(xiaoQiao, { grade: 20 });
  game.setOwned(combs, 100);
  const dialog = await openTraining(xiaoQiao, 'btn_sc');
  // From grade 20 only 40 gifts remain up to the highest grade of 60, so the slider starts at 40
  // despite 100 combs. Ten steps down leave 30: grade 20 + 30 = 50, and 100 - 30 = 70 combs.
  for (let step = 0; step < 10; step++) await tap(dialog.tm('btn_sub'));
  await tap(dialog.tm('btn_autoDo'));
  await clock.pass(pause);
  await tap(dialog.tm('btn_autoDo'));
  expect([beauty(xiaoQiao).grade, owned(combs), game.tips]).toEqual([50, 70, ['赏赐成功']]);
});

it("a training keeps its beauty when another one's record changes", async () => {
  know(xiaoQiao, { level: 3 });
  const dialog = await openTraining(xiaoQiao, 'btn_yh');
  // The dialog shows level 3, so a wrong record would be visible as level 9.
  know(wenJi, { level: 9 });
  await clock.pass(100);
  expect(dialog.tm('lb_lv').text).toBe('3级');
});

describe('badges for possible trainings', () => {
  type Check = 'redPointForYH' | 'redPointForSC' | 'redPointForCX' | 'redPointForJN';
  // Enough of everything for each kind of training. A case then takes away one kind of goods or
  // changes her record, so the expected result has a single cause.
  const rich = { [gold]: 1_000_000, [flowers]: 100, [combs]: 1, [pendants]: 100, [scores]: 100 };

  it.each<[string, Check, Partial<CmdMaidVO>, Partial<typeof rich>, boolean]>([
    ['a walk', 'redPointForYH', {}, {}, true],
    ['no walk without copper', 'redPointForYH', {}, { [gold]: 0 }, false],
    ['no walk at the highest level', 'redPointForYH', { level: 100 }, {}, false],
    ['a gift', 'redPointForSC', { grade: 59 }, {}, true],
    ['no gift at the highest grade', 'redPointForSC', { grade: 60 }, {}, false],
    ['no gift without goods', 'redPointForSC', {}, { [combs]: 0 }, false],
    ['favour', 'redPointForCX', {}, {}, true],
    ['no favour at the highest star', 'redPointForCX', { star: 15 }, {}, false],
    ['skill', 'redPointForJN', { level: 10 }, {}, true],
    ['no skill upgrade below the required level', 'redPointForJN', { level: 9 }, {}, false],
  ])('%s', (_name, check, how, lacking, expected) => {
    // `lacking` is spread last and so replaces the amounts in `rich`. The keys come back as
    // strings and must be turned into ids again.
    for (const [refId, number] of Object.entries({ ...rich, ...lacking })) {
      game.setOwned(Number(refId), Number(number));
    }
    know(xiaoQiao, how);
    expect(DI.ModelMgr.ModelWife[check](xiaoQiao)).toBe(expected);
  });
});

describe('teams', () => {
  beforeEach(() => {
    // Removes the team records altogether, so `savedTeam` starts as `undefined`. A dissolved team
    // keeps its record and gives an empty array instead.
    game.change(({ records }) => {
      for (const { refId } of records.CmdMaidTeamVO.all()) records.CmdMaidTeamVO.delete(refId);
    });
    // Level 20 is enough to join a team; a later test shows that 19 is refused.
    for (const refId of [xiaoQiao, wenJi, lianShi]) know(refId, { level: 20, skillLevel: 2 });
  });

  const savedTeam = (refId: number) =>
    game.player.records.CmdMaidTeamVO.find(refId)?.items.map(item => [item.refId, item.site]);

  /** Selects a beauty for a place, by the start of her row's text. */
  async function choose(tab: Component, site: number, name: string): Promise<void> {
    await tap(tab.tm(`com_head${site}`));
    const rows = rowsOf(wives.WifeSelect.ui!.com);
    // Rows are recognised by the start of their skill text, because the list offers several
    // beauties.
    await tap(rows.find(row => row.tm('lb_skill').text.startsWith(name))!.tm('btn_save'));
  }

  it('need a main beauty and an assistant; selecting a member again moves her', async () => {
    const tab = await openPavilion(wifeTabType.heart);
    await choose(tab, 0, '小乔');
    await tap(tab.tm('btn_save'));
    // A main beauty alone isn't saved, and no team record is created.
    expect([game.tips.at(-1), savedTeam(1)]).toEqual(['保存失败，需要同时上阵主美人和副美人', undefined]);
    await choose(tab, 2, '蔡文姬');
    // She already stands in place 2. Choosing her for place 0 swaps the two, so the former main
    // beauty moves to place 2 rather than dropping out.
    await choose(tab, 0, '蔡文姬');
    await tap(tab.tm('btn_save'));
    expect(game.tips.at(-1)).toBe('保存成功');
    expect(savedTeam(1)).toEqual([
      [wenJi, 0],
      [xiaoQiao, 2],
    ]);

    game.change(({ records }) => {
      // The formation names just the main beauty, yet the army gets both: the assistant is taken
      // from the team she leads.
      records.CmdFormationVO.get(FormationType.main).maid = { maidRefId: wenJi };
    });
    expect(playerArmy(game.player, FormationType.main).beauties).toEqual([
      { refId: wenJi, skillLevel: 2 },
      { refId: xiaoQiao, skillLevel: 2 },
    ]);

    // A beauty can still change places after a reset.
    know(xiaoQiao);
    // Her level is now 0, below what joining requires, but as a member she may still move to the
    // main place.
    await choose(tab, 0, '小乔');
    await tap(tab.tm('btn_save'));
    expect(savedTeam(1)?.[0]).toEqual([xiaoQiao, 0]);
    // Cancelling empties the team on the server too, without a further tap on save.
    await tap(tab.tm('btn_cancel'));
    expect(savedTeam(1)).toEqual([]);
  });

  it('lose members who join another team, and are dissolved without a main beauty', async () => {
    const { ModelWife } = DI.ModelMgr;
    // The order of the members decides their places: the first gets site 0 and type 1 as the main
    // beauty, the following ones type 2.
    const team = (refId: number, ...members: number[]) => ({
      refId,
      items: members.map((member, site) => ({ refId: member, site, cmdMaidTeamType: site ? 2 : 1 })),
    });
    await ModelWife.cmdMaidTeamReqMsg(team(1, xiaoQiao, wenJi));
    // Taking xiaoQiao leaves team 1 without its main beauty, so wenJi is removed with her and the
    // team ends up empty.
    expect(await ModelWife.cmdMaidTeamReqMsg(team(2, lianShi, xiaoQiao))).toBe(true);
    expect([savedTeam(1), savedTeam(2)?.length]).toEqual([[], 2]);

    know(zhaoJun, { level: 19 });
    // One member at level 19 is enough to have the whole request refused.
    expect(await ModelWife.cmdMaidTeamReqMsg(team(2, lianShi, xiaoQiao, zhaoJun))).toBe(false);
    // The same beauty can't fill two places of a team.
    expect(await ModelWife.cmdMaidTeamReqMsg(team(3, lianShi, lianShi))).toBe(false);
  });
});

it("resetting a team's main beauty asks first and refunds her costs", async () => {
  game.change(({ role }) => (role.level = 80));
  know(xiaoQiao, { level: 2, exp: 10, grade: 3, star: 1, skillLevel: 2 });
  know(wenJi, { level: 20 });
  game.change(({ records }) => {
    const items = [xiaoQiao, wenJi].map((refId, site) => ({ refId, site, cmdMaidTeamType: site ? 2 : 1 }));
    records.CmdMaidTeamVO.put({ refId: 1, items });
  });
  // The fee is 200 diamonds, which leaves the 50 expected after the reset.
  game.setOwned(diamonds, 250);
  const ref = DI.Ref.RefMgrmaidRef.getRef('refId', xiaoQiao)!;
  wives.openInfoMain({ ref, isBook: false });
  await screensSettled();
  const home = wives.WifeInfoMain.ui!.com;
  await tap(home.tm('btn_reset'));
  await tap(wives.WifeReset.ui!.com.tm('btn_reset'));
  // The tap has only raised the question, so nothing is reset before it's confirmed.
  expect(beauty(xiaoQiao).level).toBe(2);

  expect(await agree()).toBe('该美人参与了琴瑟·同心策组合,重置后将导致改组合解散，确定重置吗？');
  await clock.pass(100);
  expect(beauty(xiaoQiao)).toMatchObject({ level: 0, exp: 0, grade: 0, star: 0, skillLevel: 1 });
  expect([owned(diamonds), game.player.records.CmdMaidTeamVO.get(1).items]).toEqual([50, []]);
  // Five walks cost two flowers each; 80% is refunded.
  const refund = game.rewards[0];
  // Ten flowers were spent, so 8 come back. Three gifts cost three combs, and 80% of that is 2.4,
  // of which 3 are returned, so fractions are rounded up.
  expect(refund).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ refId: flowers, number: 8 }),
      expect.objectContaining({ refId: combs, number: 3 }),
      expect.objectContaining({ refId: pendants, number: 5 }),
      expect.objectContaining({ refId: scores, number: 10 }),
    ]),
  );
  // She is back at her starting values, so the details refuse another reset with a tip.
  await tap(home.tm('btn_reset'));
  expect(game.tips.at(-1)).toBe('美人等级不足,不能重置');
});

it('the pavilion stays open while the silk road is locked', async () => {
  // Level 60 opens the pavilion but not the silk road, so the tap yields one tip and must not
  // close the layer.
  game.change(({ role }) => (role.level = 60));
  await openPavilion(wifeTabType.myWife);
  await tap(wives.WifeMain.ui!.com.tm('btn_road'));
  expect([game.tips.length, wives.WifeMain.isLoad]).toEqual([1, true]);
});
