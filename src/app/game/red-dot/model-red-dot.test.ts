/*
 * Follows badges from the server's numbers through the rules in `ModelRedDot` to the page that a
 * button shows. Numbers read from a rule are up to date at once, while a button that is already
 * shown changes only when a frame turns. The tests run in order on one shared game and one model,
 * so numbers and listeners left behind by a test carry over to the next. That is why they close
 * their screens and often set numbers back to 0.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { RDBagNew } from '#app/game/bag/rd-bag-new';
import { ModelServer } from '#app/game/login/model-server';
import { CmdMailType, CmdRedPointType } from '#app/generated/enums';
import { Disposables } from '#framework/disposables';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { Controller } from '#platform/ui/controller';
import { setBadge } from '#sandbox/red-dot/badges';
import { LocalGame } from '#test/net/local-game';
import { ModelRedDot } from './model-red-dot';
import { RDAllBase2 } from './rd-all-base2';
import { RDBaseCmd } from './rd-base-cmd';
import { RedDotBase } from './red-dot-base';
import { RedDotType } from './red-dot-type';
import { showBadge } from './show-badge';

vi.spyOn(ModelServer.instance, 'serverInfo', 'get').mockReturnValue({ id: 1 } as never);
const model = ModelRedDot.instance;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
});
afterAll(() => model.exit());

/**
 * Serves as the lowest number of rules to expect and as the length of a full round, since each
 * frame starts its search one index further on.
 */
const badgeCount = 289;
const { RDGuildSkill, RDMail, RDMail1, RDArena, RDChatAll, RDWushen, RDWelfareCenterDailyAll } = RedDotType;

function pass(frameCount: number): void {
  for (let frame = 0; frame < frameCount; frame++) frames.turn(16);
}

/**
 * Changes only the player's record. A test that looks at a button must call `pass` afterwards.
 */
function server(kind: CmdRedPointType, number: number, subType?: number): void {
  game.change(player => setBadge(player, kind, number, subType));
}

/** Mock screen whose listeners end with `close`. */
function screen() {
  const span = new Disposables();
  const listen: Parameters<typeof showBadge>[0]['listen'] = (hub, badge, callback) =>
    span.listen(hub, badge, span, callback);
  return { listen, close: () => span.end() };
}

/**
 * The tests read the state of a badge from this controller: page `无` is dark and `有` is lit.
 */
function button(): Component {
  const created = new Component();
  created.controllers.set('红点', new Controller('红点', ['无', '有'], created));
  return created;
}

test('every badge has a rule in a badges.ts or entry-….ts file', () => {
  const types = Object.values(RedDotType).filter(type => typeof type === 'number');
  // Compares the constructor because the real rules extend `RedDotBase`, too. `createRules` falls
  // back to a plain `RedDotBase` for a badge without a rule. Names that it leaves out on purpose
  // have no rule object at all, so they don't count here.
  const without = types.filter(type => model.getRD(type)?.constructor === RedDotBase);
  expect(without.map(type => RedDotType[type])).toEqual([]);
});

test("every badge can be evaluated for a new player, even if its feature isn't built", () => {
  const types = Object.values(RedDotType).filter(type => typeof type === 'number');
  const rules = types.flatMap(type => model.getRD(type) ?? []);
  expect(rules.length).toBeGreaterThanOrEqual(badgeCount);
  // `>` binds tighter than `!==`, so this finds rules whose active state differs from `getNumber()
  // > 0`.
  const odd = rules.filter(
    rule => !Number.isInteger(rule.getNumber()) || rule.getIsActive() !== rule.getNumber() > 0,
  );
  expect(odd.map(rule => RedDotType[rule.redDotType])).toEqual([]);
});

test('a button lights up as soon as the server reports it, until its screen closes', () => {
  const { eventProxy } = DI.CtrlMgr.CtrlRedDot;
  const view = screen();
  const mail = button();
  showBadge(view, mail, RDMail, RDArena);
  pass(badgeCount);
  expect(mail.tmc('红点').selectedPage).toBe('无');
  server(CmdRedPointType.mail, 3, CmdMailType.notice);
  // A single frame is enough here, not a full round: a change from the server doesn't wait for the
  // search to reach the badge.
  pass(1);
  expect(mail.tmc('红点').selectedPage).toBe('有');
  server(CmdRedPointType.mail, 0, CmdMailType.notice);
  pass(1);
  expect(mail.tmc('红点').selectedPage).toBe('无');
  view.close();
  // Counts the listeners of all badges, so a screen that an earlier test left open would fail
  // here.
  expect(eventProxy.size).toBe(0);
});

test('a button goes dark when its reward is claimed right after the screen has opened', () => {
  server(CmdRedPointType.mail, 1, CmdMailType.notice);
  const view = screen();
  const mail = button();
  showBadge(view, mail, RDMail);
  // No frame has turned yet, so `showBadge` itself must set the first state. No frame turns while
  // the number is 1 either, and still the claim has to darken the button.
  expect(mail.tmc('红点').selectedPage).toBe('有');
  server(CmdRedPointType.mail, 0, CmdMailType.notice);
  pass(1);
  expect(mail.tmc('红点').selectedPage).toBe('无');
  view.close();
});

describe('evaluation', () => {
  test('only badges with listeners are evaluated, one in each frame', () => {
    const rule = model.getRD(RedDotType.RDBagItemDebrisNew)!;
    const evaluated = vi.spyOn(rule, 'updateChanged');
    pass(badgeCount);
    expect(evaluated).not.toHaveBeenCalled();
    const view = screen();
    showBadge(view, button(), rule.redDotType);
    // Drops any calls made while the button was set up, so that only those made by frames count.
    evaluated.mockClear();
    pass(badgeCount);
    // The rule has index 9, so the searches that start at indices 0 to 9 find it.
    expect(evaluated).toHaveBeenCalledTimes(10);
    view.close();
  });

  test("a badge that throws doesn't block the others", () => {
    // Catches the reported error, which would otherwise surface in the test run, and records that
    // there was one.
    const report = vi.spyOn(globalThis, 'reportError').mockReturnValue();
    const broken = vi.spyOn(model.getRD(RDArena)!, 'updateChanged').mockImplementation(() => {
      throw new Error('broken');
    });
    const view = screen();
    const mail = button();
    showBadge(view, button(), RDArena);
    showBadge(view, mail, RDMail);
    server(CmdRedPointType.mail, 1, CmdMailType.letter);
    pass(badgeCount);
    expect([report.mock.calls.length > 0, mail.tmc('红点').selectedPage]).toEqual([true, '有']);
    // The mail badge adds up its tabs, so a letter left at 1 would turn the 5 expected in a later
    // test into 6.
    server(CmdRedPointType.mail, 0, CmdMailType.letter);
    broken.mockRestore();
    report.mockRestore();
    view.close();
  });
});

describe('badges that the server counts', () => {
  // The tests below change or switch off this badge, so each one starts again from 2.
  beforeEach(() => server(CmdRedPointType.guild_skill, 2));

  test('a badge and its parent update in the next frame', () => {
    const view = screen();
    const buttons = [RDGuildSkill, RDWelfareCenterDailyAll].map(badge => {
      const created = button();
      showBadge(view, created, badge);
      return created;
    });
    const states = () => buttons.map(each => each.tmc('红点').selectedPage);
    server(CmdRedPointType.welfare_monthsignin, 1);
    pass(1);
    expect(states()).toEqual(['有', '有']);
    server(CmdRedPointType.guild_skill, 0);
    server(CmdRedPointType.welfare_monthsignin, 0);
    pass(1);
    expect(states()).toEqual(['无', '无']);
    view.close();
  });

  test('a player can switch a badge off for today', async () => {
    const rule = model.getRD(RDGuildSkill, RDBaseCmd)!;
    const state = () => [rule.getNumber(), rule.getIsActive(), rule.getTodayTips()];
    expect(state()).toEqual([2, true, true]);
    await model.CmdRedPointSaveReqMsg(CmdRedPointType.guild_skill, false);
    // Switching off hides the number without losing it: the 2 returns below with no new report
    // from the server.
    expect(state()).toEqual([0, false, false]);
    await model.CmdRedPointSaveReqMsg(CmdRedPointType.guild_skill, true);
    expect(state()).toEqual([2, true, true]);
  });

  test('a badge that was seen stays off until its number changes', () => {
    const rule = model.getRD(RDWushen, RDBaseCmd)!;
    server(CmdRedPointType.wushen, 1);
    rule.seeRedDot();
    expect(rule.getIsActive()).toBe(false);
    server(CmdRedPointType.wushen, 2);
    // The full number counts again, not just the 1 that was added since the player saw the badge.
    expect(rule.getNumber()).toBe(2);
  });
});

describe('parent badges', () => {
  test('the mail badge sums up all tabs', () => {
    server(CmdRedPointType.mail, 2, CmdMailType.common);
    server(CmdRedPointType.mail, 3, CmdMailType.notice);
    expect(model.getIsActiveAndNumber([RDMail])).toEqual([true, 5]);
    // Numbers of the listed badges are added even if they overlap: 5 for all mail plus 3 for
    // `RDMail1`.
    expect(model.getNumber([RDMail, RDMail1])).toBe(8);
    expect([model.getIsActive([]), model.getNumber([])]).toEqual([false, 0]);
  });

  test('others show the first number above 0, and give access to their children by key', () => {
    const [, guild, system] = model.getRD(RDChatAll, RDAllBase2)!.getIndexs();
    server(CmdRedPointType.chat, 4, guild);
    server(CmdRedPointType.chat, 9, system);
    const chat = model.getRD(RDChatAll, RDAllBase2)!;
    // The parent shows 4, from the first child above 0, and not the sum of 13.
    expect([chat.getNumber(), chat.getIsActive()]).toEqual([4, true]);
    // Both ways lead to the same child: `system` is its key, and 2 is its position among the keys.
    expect([chat.getRDSubByKey(system), chat.getRDSub(2)].map(sub => sub?.getNumber())).toEqual([9, 9]);
    expect(chat.getRDSubByKey(77)).toBeUndefined();
  });
});

test('new goods in the bag count until the player taps them', () => {
  const { ModelBag } = DI.ModelMgr;
  const items = model.getRD(RedDotType.RDBagItemNew, RDBagNew)!;
  const before = items.getNumber();
  game.change(player =>
    player.gain([
      { refId: Item.experienceChest, number: 1 },
      { refId: 1300001, number: 2 },
    ]),
  );
  // Counts kinds of goods, not pieces: one chest and two of the other item add 2, not 3.
  expect(items.getNumber()).toBe(before + 2);
  const item = DI.CacheMgr.getCmdItemVO(Item.experienceChest)!;
  expect(items.getNewByVo(item)).toBe(true);
  ModelBag.addBagNewHadClick(item);
  expect([items.getNewByVo(item), items.getNumber()]).toEqual([false, before + 1]);

  const beads = model.getRD(RedDotType.RDBagJewelNew)!;
  // Beads are records of their own kind, marked by `newInfo`, but a tap on one goes through the
  // same method as for items.
  const bead = { beadRefId: 2300001, beadUniqueId: 5, slot: 2, newInfo: true };
  game.change(({ records }) => records.CmdPreciousBeadVO.put(bead));
  expect(beads.getNumber()).toBe(1);
  ModelBag.addBagNewHadClick(bead);
  expect(beads.getNumber()).toBe(0);
});
