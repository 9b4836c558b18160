/*
 * Plays the contest from sign-up to the hall of champions against a local game, through the real
 * windows. One game serves all tests, and its clock moves on from 1 to 26 February 2027. They
 * therefore have to run in the order written: the teams saved in the first test fight in the later
 * ones, and the supreme contest builds on the earlier contests. Helpers set the clock, open
 * windows and read badges and mails, and most checks compare the tips shown with what the windows
 * display.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import { fightTypeOf } from '#app/game/battle/fight-type';
import { enterContest } from '#app/game/contest/enter-contest';
import { CmdRedPointType } from '#app/generated/enums';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { createHero } from '#sandbox/hero/heroes';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { rowsOf, uiOf } from '#test/headless/open';
import { drag, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import type { CtrlCampArena } from './index';

const { dianWei, zhangLiao, simaYi, zhenMi, yueJin, caoCao, zhangFei } = HeroId;

/** Seven heroes of Wei, two of them of the same kind, and one of Shu. */
const kinds = [dianWei, zhangLiao, simaYi, zhenMi, yueJin, caoCao, dianWei, zhangFei];

let game: LocalGame;
let arena: CtrlCampArena;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['camp-arena', 'people', 'rank', 'mail'] });
  await Promise.all([import('./index'), import('#features/rank/index')]);
  arena = (await DI.CtrlMgr.getCtrlCampArena())!;
  game.change(player => {
    Object.assign(player.role, { level: 60, power: 1e6 });
    // Removes the starting heroes, so that the candidates are exactly those created below.
    for (const hero of player.records.CmdMonsterVO.all()) {
      player.records.CmdMonsterVO.delete(hero.monsterUniqueId);
    }
    for (const kind of kinds) createHero(player, kind);
    // Makes the player strong enough to win, which the later tests on champion and rewards count
    // on.
    strengthen(player, 1e6);
  });
});

/**
 * Undefined if there is no badge of this kind, so an expected 0 means that the entry exists.
 */
const badge = (kind: CmdRedPointType) => game.player.records.CmdRedPointVO.find(kind, 0)?.number;
const letters = () => mailsOf(game.player).map(({ title }) => title);

/** Goes to a time in February 2027: `01T10:00`. */
async function goTo(moment: string): Promise<void> {
  // The offset fixes the moment whatever the time zone of the machine. "01T10:00" becomes 10:00:00
  // on 1 February at UTC+8.
  game.goTo(Date.parse(`2027-02-${moment}:00+08:00`));
  // Two seconds go by so that what is due at that moment can happen; then the contest's state is
  // requested anew.
  await clock.pass(2000, 100);
  await DI.ModelMgr.ModelCampArena.requestInfo();
}

/**
 * Runs the call that opens the window, waits until the screens have settled and returns the
 * window's component.
 */
async function open(screen: AnyProxy, lead: () => void): Promise<Component> {
  lead();
  await screensSettled();
  return uiOf(screen);
}

async function openMain(): Promise<Component> {
  await enterContest(eCARD_FUNCTION_TYPE.zhenyingjingji);
  await screensSettled();
  return uiOf(arena.campArenaMain);
}

it('a player without teams has to set them up before he can sign up', async () => {
  await goTo('01T10:00');
  expect(badge(CmdRedPointType.sports_sign)).toBe(1);
  const main = await openMain();
  await tap(main.tm('按钮_报名'));
  const com = uiOf(arena.campArenaSelectHero);
  const candidates = rowsOf(com);
  // Eight heroes were created, but the one of Shu belongs to another camp.
  expect(candidates).toHaveLength(7);
  // Saving with no hero set is refused.
  await tap(com.tm('按钮_保存'));
  await tap(com.tm('按钮_一键布阵'));
  // The team of one was just filled, so a second hero doesn't fit in.
  await tap(candidates[1]);
  await tap(com.tm('页签2'));
  // The first candidate already stands in the team of one, so the team of two can't have him.
  await tap(candidates[0]);
  await tap(com.tm('按钮_一键布阵'));
  await tap(com.tm('页签3'));
  await tap(com.tm('按钮_一键布阵'));
  // One, two and three heroes are set now, six of the seven, and saving succeeds.
  await tap(com.tm('按钮_保存'));
  expect(arena.campArenaSelectHero.isLoad).toBe(false);
  await tap(main.tm('按钮_报名'));
  // The tips in order of the taps: sign-up refused, save refused, team full, hero in another team,
  // saved, signed up.
  expect(game.tips).toEqual([
    '请先完成布阵',
    '上阵武将不足',
    '阵容已满',
    '该武将已在其他组上阵',
    '保存成功',
    '报名成功',
  ]);
  // Signing up switches the page and takes the badge from 1 to 0.
  expect([main.tmc('报名状态').selectedIndex, badge(CmdRedPointType.sports_sign)]).toEqual([1, 0]);
});

it('heroes can be dragged to other positions, and unsaved changes are discarded', async () => {
  const com = await open(arena.campArenaSelectHero, () => arena.openSelectHero());
  await tap(com.tm('页签2'));
  const standing = () => [1, 2, 3, 4, 5].filter(place => com.tm(`item${place}`).visible);
  const nameAt = (place: number) => com.tm(`item${place}.lb_name`).text;
  const [first, second] = [nameAt(1), nameAt(2)];
  // Place 4 is empty, so the hero of place 1 moves there and leaves 1 free.
  await drag(com.tm('item1'), com.tm('item4'));
  expect([standing(), nameAt(4)]).toEqual([[2, 4], first]);
  // Place 2 is taken, so the two heroes change places.
  await drag(com.tm('item4'), com.tm('item2'));
  expect([nameAt(2), nameAt(4)]).toEqual([first, second]);
  // A drop outside the positions changes nothing.
  await drag(com.tm('item2'), com.tm('文本_战力'));
  expect(standing()).toEqual([2, 4]);
  arena.campArenaSelectHero.unload();
  const [, team] = DI.ModelMgr.ModelCampArena.getTlCmdSportsFormation();
  // The model still has the saved places 1 and 2, although the window showed 2 and 4 when it
  // closed.
  expect(team.tlFormationOrder.map(({ location }) => location)).toEqual([1, 2]);
});

it('the preliminaries list every round, with replays', async () => {
  arena.openRaceInfo();
  await screensSettled();
  expect(game.tips).toEqual(['预赛尚未开启，无法查看']);
  await goTo('01T20:45');
  const com = await open(arena.campArenaRaceInfo, () => arena.openRaceInfo());
  // Three battles a round, all won, make six wins after the second round.
  expect([com.tm('文本_标题').text, com.tm('文本_战绩').text]).toEqual(['预赛第2轮', '6胜0负']);
  // The next step is due at 20:50. goTo has used up two seconds since 20:45, so a little under
  // five minutes remain.
  expect(Reflect.get(com.tm('文本_倒计时'), 'filledText').call(com.tm('文本_倒计时'))).toContain('00:04:5');
  await tap(rowsOf(com, 'list2')[0].tm('按钮_回放'));
  const fights = rowsOf(uiOf(arena.campArenaRecordList));
  expect(fights).toHaveLength(3);
  await tap(fights[2].tm('按钮_回放'));
  const battle = game.battles.at(-1)!;
  expect([battle.justWatch, fightTypeOf(battle)]).toEqual([true, enumBattleType.watch]);
  // Starting the replay has closed both the list of records and the window below it.
  expect([arena.campArenaRecordList.isLoad, arena.campArenaRaceInfo.isLoad]).toEqual([false, false]);
});

it('players can support one finalist before the final', async () => {
  await clock.pass(1000);
  arena.openBattleInfo();
  await screensSettled();
  expect(game.tips).toEqual(['预赛尚未结束，无法查看']);
  await goTo('02T12:00');
  expect(badge(CmdRedPointType.sports_guess)).toBe(1);
  const com = await open(arena.campArenaGuess, () => arena.openGuess());
  const [self, other] = rowsOf(com);
  expect(self.tm('文本_名称').text).toBe(game.player.role.nickname);
  await tap(self.tm('按钮_支持'));
  // The first support has used up the only one allowed, so the second is turned down.
  await tap(other.tm('按钮_支持'));
  // The first tip came from opening the final too early and was checked above.
  expect(game.tips.slice(1)).toEqual(['支持成功', '每届只能支持一位选手']);
  expect(self.tmc('支持').selectedPage).toBe('已支持');
});

it('the final ends with a champion, and his rewards come by mail', async () => {
  await goTo('02T20:10');
  const com = await open(arena.campArenaBattleInfo, () => arena.openBattleInfo());
  // At 20:10 the last eight haven't begun, so the button answers with a tip.
  await tap(com.tm('按钮_8强'));
  await tap(com.tm('按钮_我的位置'));
  expect(game.tips).toEqual(['8强未开始']);
  const own = [1, 2, 3, 4, 5, 6, 7, 8].filter(place => com.tm(`组件_线1_${place}`).visible);
  expect(own).toHaveLength(4);
  arena.closeBattleInfo();
  await goTo('02T21:20');
  // Other mails may have come too; just these two titles are required.
  expect(letters()).toEqual(expect.arrayContaining(['阵营竞技奖励', '竞猜奖励']));
  const final = await open(arena.campArenaBattleInfo, () => arena.openBattleInfo());
  await tap(final.tm('按钮_8强'));
  await tap(final.tm('组件_玩家_冠军.com_head'));
  // The champion's head opens his teams, and the name on them proves that the player has won.
  expect(uiOf(arena.campArenaRankInfo).tm('文本_名称').text).toBe(game.player.role.nickname);
});

it('nobody can be supported once the final has begun', async () => {
  await goTo('04T19:59');
  await openMain();
  const com = await open(arena.campArenaGuess, () => arena.openGuess());
  const [candidate] = rowsOf(com);
  expect(candidate.tmc('支持').selectedPage).toBe('可支持');
  // From 19:59:02 the ninety seconds lead past 20:00, when the final begins.
  await clock.pass(90_000, 1000);
  await tap(candidate.tm('按钮_支持'));
  // The row was drawn before the final began. The tap is refused and also brings the row up to
  // date.
  expect([game.tips, candidate.tmc('支持').selectedPage]).toEqual([['当前不在竞猜阶段'], '不可支持']);
});

it("at midnight another camp's contest begins, and the old teams can't be saved any more", async () => {
  await goTo('04T23:59');
  await openMain();
  const com = await open(arena.campArenaSelectHero, () => arena.openSelectHero());
  await tap(com.tm('按钮_一键布阵'));
  // Leads past midnight into 5 February with the window still open, so its camp no longer matches
  // the current contest.
  await clock.pass(90_000, 1000);
  await tap(com.tm('按钮_保存'));
  expect([game.tips, arena.campArenaSelectHero.isLoad]).toEqual([['活动已结束'], false]);
});

it('the best qualify for the supreme contest, and its champion stands in the hall', async () => {
  await goTo('13T12:00');
  const main = await openMain();
  // The player counts as signed up without having tapped the button, because he qualified through
  // the earlier contests.
  expect([main.tm('文本_标题').text, main.tmc('报名状态').selectedIndex]).toEqual(['魏国至尊赛', 1]);
  await goTo('14T21:40');
  const hall = await open(arena.campArenaWinner, () => arena.openWinner());
  expect(hall.tm('文本_名称').text).toBe(game.player.role.nickname);
  await tap(hall.tm('按钮_敬仰'));
  expect(game.rewards).toHaveLength(1);
  // The bow gave one reward and switched the page to honoured.
  expect([hall.tmc('已敬仰').selectedPage, badge(CmdRedPointType.sports_worship)]).toEqual(['是', 5]);
  const list = await open(arena.campArenaWinnerList, () => arena.openWinnerList());
  const [season] = rowsOf(list);
  expect([season.tm('文本_赛季').text, season.tm('文本_玩家名称').text]).toEqual(['S26', '玄德']);
  // Camp 2 has no champion in this season, so the row keeps its choice and a tip appears.
  await tap(season.tm('组件_武将阵容.btn2'));
  expect(game.tips).toEqual(['暂无数据']);
});

it('a player who did not qualify sees the supreme contest, but has no team in it', async () => {
  await goTo('15T12:00');
  const com = await openMain();
  expect([com.tm('按钮_报名').visible, com.tm('文本_名称').text]).toEqual([false, '玄德']);
  await tap(com.tm('按钮_布阵'));
  expect(game.tips).toEqual(['没有晋级至尊赛，无法调整布阵']);
  const ranking = await open(arena.campArenaRank, () => arena.openRank());
  // The ranking is that of the contest before, the supreme one of Wei, which the player won.
  expect([ranking.tm('文本_标题').text, ranking.tm('myCom.text_rank').text]).toEqual(['魏国至尊赛', '1']);
});

it('after the last contest of a month the next start is shown', async () => {
  await goTo('26T12:00');
  const com = await openMain();
  expect(com.tm('文本_标题').text).toBe('魏国王者赛');
  expect(com.tm('文本_报名').text).toContain('3月1日00点00——3月1日20点25');
  // Between contests each of these buttons merely gives its tip.
  for (const button of ['按钮_报名', '按钮_布阵', '按钮_上期排行']) await tap(com.tm(button));
  expect(game.tips).toEqual(['报名未开始', '活动未开启', '暂无排行']);
});

it('a date beyond the end of the month falls into the next one', () => {
  const { ModelCampArena } = DI.ModelMgr;
  // A copy, so that the shared table row keeps its own start date.
  const contest = { ...ModelCampArena.getRefType(1), startDate: 30 };
  const { timeStr } = ModelCampArena.getRaceTimeDataByKey(contest, 'finalStart');
  // The final is on the day after the start: 30 March leads to 31 March.
  expect(timeStr).toBe('3月31日20点00——3月31日21点30');
  const later = { ...contest, startDate: 31 };
  // A start on 31 March puts the final on the 32nd, which becomes 1 April.
  expect(ModelCampArena.getRaceTimeDataByKey(later, 'finalStart').timeStr).toContain('4月1日20点00');
});
