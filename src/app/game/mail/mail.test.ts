/*
 * Plays the mail screens against a local game: taps go through the real layers, controller and
 * model, and the results are read from the screen as well as from the player's goods. One game is
 * entered for all tests, so the mails and the clock carry over from one test to the next, and
 * their order matters. Mails are sent by changing the player directly, and show up once a screen
 * requests the list.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { CmdMailType } from '#app/generated/enums';
import { escapeMarkup } from '#platform/text/markup';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { sendMail } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { gold } = Currency;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['mail'] });
});

/**
 * Waits until the screens have settled, because the rows only appear after the answer to the list
 * request.
 */
async function openPost(): Promise<Component> {
  DI.CtrlMgr.CtrlMail.openLayerMail();
  await screensSettled();
  return DI.CtrlMgr.CtrlMail.mail.ui!.com;
}

/**
 * Turns each row into one string of title, age and state, with ' 礼' at the end if the gift icon is
 * visible. A single comparison thus covers the content and the order of the list.
 */
const looks = (screen: Component) =>
  rowsOf(screen).map(row => {
    const state = row.tmc('状态').selectedPage;
    return `${row.tm('lb_title').text} ${row.tm('lb_time').text} ${state}${row.tm('gift').visible ? ' 礼' : ''}`;
  });

async function openLetter(screen: Component, index: number): Promise<Component> {
  await tap(rowsOf(screen)[index]);
  return DI.CtrlMgr.CtrlMail.mailInfo.ui!.com;
}

it('the first mails can be read, claimed and deleted', async () => {
  const post = await openPost();
  const isLit = () => [0, 1, 2].map(tab => post.tm('com_type').tmc(`红点${tab}`).selectedPage);
  expect(looks(post)).toEqual(['欢迎来到关山点兵 刚刚 未读 礼']);
  expect(isLit()).toEqual(['有', '有', '有']);

  const letter = await openLetter(post, 0);
  expect(letter.tm('com_info1.rich_info1').text).toContain('主公亲启');
  expect(letter.tm('list_reward', List).numItems).toBe(3);
  // The player may already own gold, so the tests compare amounts before and after instead of
  // fixed totals.
  const before = game.player.count(gold);
  await tap(letter.tm('btn_get'));
  expect(game.player.count(gold)).toBe(before + 50_000);
  expect(game.rewards).toHaveLength(1);
  expect(letter.tmc('附件').selectedPage).toBe('没有');
  await tap(letter.tm('btn_ok'));
  // The list behind the letter has lost its gift icon as well, because a claim also dispatches the
  // event that redraws the list.
  expect(looks(post)).toEqual(['欢迎来到关山点兵 刚刚 已读']);

  await tap(post.tm('btn_delSee'));
  expect([looks(post), game.tips]).toEqual([[], ['删除成功']]);
  await tap(post.tm('btn_type1'));
  expect(looks(post)).toEqual(['驿站告示 刚刚 未读']);
  await tap(post.tm('btn_delSee'));
  // The notice is still unread, so it isn't deleted: the row stays, and the tip says that there
  // was nothing to delete.
  expect([looks(post).length, game.tips.at(-1)]).toEqual([1, '没有可删除的邮件']);
});

it('all goods of a tab are claimed at once', async () => {
  game.change(player => {
    sendMail(player, { title: '捷报', goods: { refId: gold, number: 5 } });
    sendMail(player, { title: '喜报', goods: { refId: gold, number: 7 } });
    sendMail(player, { title: '家书', content: '一切安好。' });
  });
  // Moved after sending and before opening, so that all three mails show an age of 2 days.
  clock.now += 2 * day;
  const post = await openPost();
  const before = game.player.count(gold);
  expect(looks(post)).toEqual(['捷报 2天前 未读 礼', '喜报 2天前 未读 礼', '家书 2天前 未读']);
  await tap(post.tm('btn_getAll'));
  // Both mails are claimed with one tap: 5 + 7 = 12.
  expect(game.player.count(gold)).toBe(before + 12);
  // The list sorts by state first, so the unread mail without goods moves above the two that were
  // just claimed.
  expect(looks(post)).toEqual(['家书 2天前 未读', '捷报 2天前 已读', '喜报 2天前 已读']);
  expect([post.tm('btn_getAll').visible, post.tm('btn_delSee').visible]).toEqual([false, true]);
});

it('a double tap claims the goods once and shows no error', async () => {
  game.change(player => sendMail(player, { title: '捷报', goods: { refId: gold, number: 5 } }));
  const take = () => DI.ModelMgr.ModelMail.cmdMailReceiveReqMsg(CmdMailType.common);
  const before = game.player.count(gold);
  // Both calls start before an answer can arrive. The gold must rise by 5, not by 10, and the
  // second call must not leave a tip.
  await Promise.all([take(), take()]);
  expect([game.player.count(gold) - before, game.tips]).toEqual([5, []]);
});

it('a mail that expires while it is open says so', async () => {
  game.change(player => sendMail(player, { title: '捷报', goods: { refId: gold, number: 5 } }));
  // The new mail is unread and newer than the others, so it is in the first row.
  const letter = await openLetter(await openPost(), 0);
  // Passes the expiry while the layer still holds the letter, so the tap gets its answer from the
  // layer's own check, without a request.
  clock.now += 60 * day;
  await tap(letter.tm('btn_get'));
  expect(game.tips).toEqual(['邮件已过期']);
});

it("shows markup in players' texts as plain text", async () => {
  const content = '[url=event:gm]点我[/url]';
  game.change(player => sendMail(player, { type: CmdMailType.letter, title: '来信', content }));
  const post = await openPost();
  await tap(post.tm('btn_type2'));
  const letter = await openLetter(post, 0);
  // Compares with the escaped text, since the raw one would turn into a link in a rich text field.
  expect(letter.tm('com_info1.rich_info1').text).toBe(escapeMarkup(content));
});
