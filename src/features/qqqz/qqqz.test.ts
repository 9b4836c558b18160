/*
 * Plays the feature through its screens against a local game whose clock is set to chosen days.
 * openOn moves the time, opens the main screen and keeps its component in main, from which the
 * small helpers read. The game is entered once for all tests, so what the player has used up in
 * one test is still used up in the next on the same day. Expectations look both at the labels on
 * the screen and at the records of the local server.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { agree, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlQQQZ } from '.';
import SevenCapturesMode from './formation-seven-captures';

const { qiqinqizong_1, qiqinqizong_2 } = FormationType;
/**
 * Days in January 2027. On the 11th an elite enemy is waiting, on the 13th the boss.
 */
const [monday, wednesday] = ['11', '13'];

let game: LocalGame;
let ctrl: CtrlQQQZ;
let main: Component;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['qqqz', 'people', 'rank', 'mail'] });
  await import('.');
  ctrl = (await DI.CtrlMgr.getCtrlQQQZ()) as CtrlQQQZ;
  game.change(({ role }) => void Object.assign(role, { level: 60, diamond: 5000 }));
});

/** Opens the main screen on a day of January. */
async function openOn(day: string, time = '12:00'): Promise<void> {
  // The offset is part of the text, so the moment is the same whatever time zone the machine has.
  game.goTo(Date.parse(`2027-01-${day}T${time}+08:00`));
  ctrl.showQQQZMain();
  await screensSettled();
  // The layer has no component until the screens have settled, so this line must come after the
  // wait.
  main = ctrl._QQQZMain.ui!.com;
}

const text = (name: string) => main.tm(name).text;
/**
 * Attempts left, then purchases left.
 */
const counts = () => [text('lb_count'), text('lb_surplus_buy_count')];
const editor = () => DI.CtrlMgr.CtrlHero.heroFormation.ui!.com;

const heroRow = (monsterRefId: number): UIObject => {
  const list = editor().tm('list_heros', List);
  const index = list
    .getItemDatas<{ monsterRefId: number }>()
    .findIndex(hero => hero.monsterRefId === monsterRefId);
  // A virtual list has children only for the rows in view, so the row is scrolled into view before
  // its item index is turned into a child index.
  list.scrollToView(index);
  return list.getChildAt(list.itemIndexToChildIndex(index));
};

/**
 * Reads the server's records and not the editor, so a match proves that a change has been saved.
 */
const kindsIn = (team: number) => {
  const { CmdFormationVO, CmdMonsterVO } = game.player.records;
  return CmdFormationVO.get(team).monsters.map(
    ({ monsterUniqueId }) => CmdMonsterVO.get(monsterUniqueId).monsterRefId,
  );
};

it("one team fights today's enemy, and its damage counts for grade and ranking", async () => {
  await openOn(monday);
  // Page 1 is the elite enemy; he starts with 3 attempts, 5 possible purchases and no damage.
  expect([main.tmc('bossType').selectedIndex, counts(), main.tmc('hasDamage').selectedIndex]).toEqual([
    1,
    ['3', '5'],
    0,
  ]);
  expect(main.tm('list', List).numItems, 'what he can do').toBe(2);
  await tap(main.tm('btn_attack'));
  await tap(editor().tm('btn_fight'));
  const { fightType, report, extraReport } = game.battles.at(-1)!;
  // An empty extraReport means that no second team took part.
  expect([fightType, report.cmdBattleReward!.reward!.tlCmdGoods.length, extraReport]).toEqual([46, 3, []]);
  const harm = Number(text('lb_today_max_harm'));
  expect(harm).toBeGreaterThan(0);
  // After a single battle today's maximum and the total are the same number.
  expect([counts(), text('lb_harm_progress')]).toEqual([['2', '5'], `${harm}/4999999`]);
  // The sweep costs an attempt and brings a reward, and its damage is added to the total.
  await tap(main.tm('btn_mopping'));
  expect([game.rewards.length, counts()]).toEqual([1, ['1', '5']]);
  expect(Number(text('lb_harm_progress').split('/')[0])).toBeGreaterThan(harm);
});

it('a player without attempts can buy more, at a rising price', async () => {
  await openOn(monday);
  // Uses the one attempt that the test above has left on this Monday (3, less a battle and a
  // sweep), so the two tests depend on their order.
  await tap(main.tm('btn_mopping'));
  // Each round starts with no attempts: the first tap brings the offer, agreeing buys one attempt,
  // and the last tap spends it. The price rises by 20 each time, so the five cost 450 together.
  for (const price of [50, 70, 90, 110, 130]) {
    await tap(main.tm('btn_mopping'));
    expect(await agree()).toContain(`花费${price}元宝`);
    await tap(main.tm('btn_mopping'));
  }
  expect(counts()).toEqual(['0', '0']);
  await tap(main.tm('btn_attack'));
  expect(game.tips).toEqual(['今日次数已用完！']);
});

it('at midnight an open screen shows new attempts and the next enemy', async () => {
  await openOn(monday, '23:59');
  const boss = DI.ModelMgr.ModelQQQZ.stageData?.stageRefId;
  // 90 seconds after 23:59 it is 00:00:30, just past midnight. The screen stays open and has to
  // notice the new day itself.
  await clock.pass(90_000, 1000);
  await screensSettled();
  expect([counts(), DI.ModelMgr.ModelQQQZ.stageData?.stageRefId]).toEqual([['3', '5'], boss! + 1]);
});

it('a team that was set for the enemy of yesterday does not fight the next one', async () => {
  await openOn('12', '23:59');
  await tap(main.tm('btn_attack'));
  // Midnight passes while the editor is open, so the enemy changes between choosing the team and
  // confirming it.
  await clock.pass(90_000, 1000);
  await tap(editor().tm('btn_fight'));
  // The team is still saved; only the battle is refused.
  expect([game.tips, game.battles]).toEqual([['保存成功', '讨伐目标已更换'], []]);
});

it('two teams fight the king; changes are saved at once, and no type of hero is in both', async () => {
  await openOn(wednesday);
  expect([main.tmc('bossType').selectedIndex, counts()]).toEqual([0, ['3', '5']]);
  await tap(main.tm('btn_attack'));
  const first = kindsIn(qiqinqizong_1);
  // The second team is still empty, so the fight is refused.
  await tap(editor().tm('btn_fight'));
  expect(game.tips.at(-1)).toBe('阵容不能为空');
  // With a first team of [a, b, c], this tap removes a and leaves [b, c], saved without any
  // further button.
  await tap(editor().tm('btn_pos0'));
  expect(kindsIn(qiqinqizong_1)).toEqual(first.slice(1));

  await tap(editor().tm('list_type', List).getChildAt(1));
  // b still belongs to the first team. This tap only takes him out, leaving [c] there; he does not
  // join the second team, which later holds a alone.
  await tap(heroRow(first[1]));
  expect(kindsIn(qiqinqizong_1), 'he has left the other team').toEqual(first.slice(2));
  await tap(heroRow(first[0]));
  expect(kindsIn(qiqinqizong_2)).toEqual([first[0]]);
  await tap(editor().tm('btn_fight'));
  const { report, extraReport } = game.battles.at(-1)!;
  // The main report belongs to the first team, and the extra one to the second.
  expect([report, ...extraReport!].map(({ leftBattleInfo }) => leftBattleInfo.teamRefId)).toEqual([
    qiqinqizong_1,
    qiqinqizong_2,
  ]);
});

it('pickers show the companions of both teams', () => {
  const [beast, beauty] = [1_100_001, 1_600_001];
  game.change(({ records: { CmdFormationVO } }) => {
    Object.assign(CmdFormationVO.get(qiqinqizong_1), { magicCubeRefId: beast, maid: { maidRefId: beauty } });
  });
  const mode = new SevenCapturesMode(qiqinqizong_2);
  // The mode is made for the second team, yet the first team's companion is in the result, ahead
  // of the second team's 0.
  expect(mode.pairOf(({ magicCubeRefId }) => magicCubeRefId)).toEqual([beast, 0, 1]);
  expect(mode.pairOf(({ maid }) => maid?.maidRefId ?? 0)).toEqual([beauty, 0, 1]);
});

it('the server refuses two teams that share a type of hero', async () => {
  await openOn(wednesday);
  // The editor keeps a type of hero out of the other team, so the clash is written straight into
  // the records to reach the server's own check.
  game.change(({ records: { CmdFormationVO } }) => {
    CmdFormationVO.get(qiqinqizong_2).monsters = CmdFormationVO.get(qiqinqizong_1).monsters;
  });
  await DI.ModelMgr.ModelQQQZ.startBattle();
  expect([game.tips, game.battles]).toEqual([['同名武将不可编入两队'], []]);
});

it('on Sunday evening the hunt ends: damage and rank are rewarded, and attacks are refused', async () => {
  await openOn('17', '21:59');
  expect(main.tmc('active').selectedPage).toBe('1');
  // Ends at 22:00:30, after the hunt has closed.
  await clock.pass(90_000, 1000);
  await screensSettled();
  expect(main.tmc('active').selectedPage).toBe('0');
  await tap(main.tm('btn_mopping'));
  await DI.ModelMgr.ModelQQQZ.sendQQQZBuyNumberReqMsg();
  // One refusal for the sweep and one for the purchase, which is sent directly.
  expect(game.tips).toEqual(['未到讨伐时间', '未到讨伐时间']);
  expect(mailsOf(game.player).map(({ title }) => title)).toEqual(
    expect.arrayContaining(['七擒七纵伤害奖励', '七擒七纵排名奖励']),
  );
});

// A bound counts as reached at exactly its value: 4,999,998 still goes for 4,999,999, while
// 4,999,999 already goes for 14,999,999. The marked reward lags behind the goal, and beyond the
// last grade the last bound stays.
it.each([
  [0, 4_999_999, '0-500万'],
  [4_999_998, 4_999_999, '0-500万'],
  [4_999_999, 14_999_999, '0-500万'],
  [20_000_000, 29_999_999, '1500万-3000万'],
  [1e12, 99_998_999_999, '16亿以上'],
])(
  'a player who has done %i of harm goes for %i, and gets the reward for %s',
  async (harm, bound, reached) => {
    await openOn(monday);
    const { ModelQQQZ } = DI.ModelMgr;
    ModelQQQZ.stageData!.historyDamage = harm;
    expect(ModelQQQZ.getCurGradeDamageMax()).toBe(bound);
    await tap(main.tm('btn_reward_pre'));
    const list = screen('QQQZHradRank').tm('list', List);
    const marked = (list.children as Component[]).find(row => row.tmc('当前').selectedPage === '是');
    expect(marked?.tm('lb_harm').text).toBe(reached);
  },
);

it('each rank has its reward, unranked players have none', () => {
  const { ModelQQQZ } = DI.ModelMgr;
  // Ranks 4 and 10 share the band that starts at 4, and 500 lies in the one that starts at 51. The
  // rank -1 fits no band.
  const bands = [1, 4, 10, 500, -1].map(rank => ModelQQQZ.getMyRankReward(rank)?.rangeMin);
  expect(bands).toEqual([1, 4, 4, 51, undefined]);
});
