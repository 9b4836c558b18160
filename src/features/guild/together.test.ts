/*
 * Plays the guild screens against a local game: the tests open a screen, tap its keys and compare
 * texts, page names, tips and rewards with what the player should then see. One player and one
 * guild, set up once, serve the whole sequence, so a test can build on what an earlier one did.
 * Two tables in between check `chapterState` and `healthText` directly, without a screen. Waits go
 * through `clock`, which lets a test cross midnight.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { CmdRedPointType } from '#app/generated/enums';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { guildGoods } from '#ref/shared/guild-goods';
import { huntOf } from '#sandbox/guild/boss';
import { findGuildOf } from '#sandbox/guild/guild';
import { clock } from '#test/headless/clock';
import { agree, fightWithTeam, openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { healthText } from './boss/boss-health';
import { chapterState } from './boss/chapter-state';
import type { CtrlGuild } from './index';

const { gold } = Currency;
const { merit } = guildGoods;

let game: LocalGame;
let guild: CtrlGuild;

// `guild` is set only after `./index` has been imported and the controller has been awaited, so
// tests may use it but code at the top level may not.
beforeAll(async () => {
  game = await LocalGame.enter({ features: ['guild', 'chat-new', 'mail'] });
  await import('./index');
  guild = (await DI.CtrlMgr.getCtrlGuild())!;
  game.change(({ role }) => {
    Object.assign(role, { level: 20, vipLevel: 4, diamond: 5000, gold: 10_000_000 });
  });
  await DI.ModelMgr.ModelGuild.CmdGuildCreateReqMsg('常山义从', '', true, 16, 1);
});

/** Taps twice before the server can answer. */
const tapTwice = (key: UIObject) => Promise.all([tap(key), tap(key)]);

const pageOf = (object: UIObject, name = '状态') => object.tmc(name).selectedPage;
const textsOf = (com: Component, ...names: string[]) => names.map(name => com.tm(name).text);

it('one donation per day raises the guild and unlocks a chest', async () => {
  const com = await openScreen(guild.GuildDonate);
  const states = () => [1, 2, 3].map(kind => pageOf(com.tm(`com_${kind}`)));
  expect(states()).toEqual(['可捐献', '可捐献', '可捐献']);
  await tapTwice(com.tm('com_2.btn_donate'));
  // One donation uses up the day for the other two kinds as well.
  expect(states()).toEqual(['不可捐献', '已捐献', '不可捐献']);
  expect(textsOf(com, 'lb_active_value', 'lb_pb_lv', 'lb_next_lv_tip')).toEqual([
    '120',
    '20%',
    '人数上限提升至12人',
  ]);
  expect([1, 2].map(at => pageOf(com.tm(`box_${at}`)))).toEqual(['可领取', '未领取']);
  await tapTwice(com.tm('box_1'));
  expect(pageOf(com.tm('box_1'))).toBe('已领取');
  // Each key was tapped twice, yet there are just two rewards, one for the donation and one for
  // the chest, and no tip.
  expect([game.rewards.length, game.tips]).toEqual([2, []]);
});

it('claimable tasks come first and claimed ones last; unfinished ones lead to where they are done', async () => {
  const com = await openScreen(guild.GuildActive);
  const tasks = () => rowsOf(com, 'list_task').map(row => [row.tm('lb_title').text, pageOf(row, '状态')]);
  const donation = '联盟捐献1次';
  // Nothing is donated in this test; the task is claimable thanks to the donation in the test
  // before.
  expect(tasks()[0]).toEqual([donation, '可领取']);
  await tapTwice(rowsOf(com, 'list_task')[0].tm('btn_reward'));
  expect(tasks().at(-1)).toEqual([donation, '已领取']);
  expect(textsOf(com, 'lb_lv', 'lb_exp')).toEqual(['0', '25/50']);
  await tap(com.tm('btn_upgrade'));
  expect(game.tips).toEqual(['联盟活跃不足']);
  game.gain({ refId: guildGoods.activity, number: 125 });
  await tapTwice(com.tm('btn_upgrade'));
  // 25 held and 125 gained make 150; the level costs 50, which leaves 100. A second rise from the
  // double tap would have taken another 70.
  expect(textsOf(com, 'lb_lv', 'lb_exp')).toEqual(['1', '100/70']);
  // A tap before the new level is shown doesn't raise it again.
  vi.spyOn(DI.ModelMgr.ModelGuild, 'CmdGuildActiveInfoReqMsg').mockReturnValueOnce(new Promise(() => {}));
  for (let taps = 0; taps < 2; taps++) await tap(com.tm('btn_upgrade'));
  // Still just the tip from the first tap, so neither of the two last taps was refused for lack of
  // activity.
  expect(game.tips).toEqual(['联盟活跃不足']);
  await tap(rowsOf(com, 'list_task')[0].tm('btn_goto'));
  expect([guild.GuildActive.isLoad, guild.GuildBossMain.isLoad]).toEqual([false, true]);
});

it('each tap raises a skill, at most twice a second, and a reset refunds the cost', async () => {
  game.gain({ refId: merit, number: 900 });
  const com = await openScreen(guild.GuildSkill);
  const pane = com.tm('com_1', Component);
  expect(textsOf(pane, 'lb_lv', 'com_next_lv.lb_value')).toEqual(['0级', '+18']);
  const owned = game.player.count(gold);
  const merits = game.player.count(merit);
  // Taps come at 0, 300 and 900 ms. The second is within 500 ms of the first and is dropped, hence
  // level 2.
  for (const wait of [300, 600, 0]) {
    await tap(pane.tm('btn_upgrade'));
    await clock.pass(wait);
  }
  expect(pane.tm('lb_lv').text).toBe('2级');
  const paid = owned - game.player.count(gold);

  const badge = () => pageOf(pane.tm('btn_upgrade'), '红点');
  expect(badge()).toBe('有');
  await tap(com.tm('tg'));
  // Selecting the toggle saves `false` and clears the badge, although the next level is still
  // affordable.
  const { todayTips } = game.player.records.CmdRedPointVO.get(CmdRedPointType.guild_skill, 0);
  expect([todayTips, badge()]).toEqual([false, '无']);

  await tap(com.tm('btn_reset'));
  await tap(guild.GuildSkillReset.ui!.com.tm('com_1.btn_reset'));
  const confirm = guild.GuildSkillResetConfirm.ui!.com;
  // `com_1` stands for class 2, so its reset has to name this class.
  expect(confirm.tm('lb_tip').text).toContain('重置后猛将职业');
  await tap(confirm.tm('btn_sure'));
  expect([guild.GuildSkillResetConfirm.isLoad, pane.tm('lb_lv').text]).toEqual([false, '0级']);
  // The refund of gold is half, rounded down, so the loss is rounded up: of 301 paid, 150 come
  // back and 151 are lost. Merit comes back in full.
  expect([game.player.count(gold), game.player.count(merit)]).toEqual([owned - Math.ceil(paid / 2), merits]);
  expect(game.rewards.at(-1)).toContainEqual({ refId: gold, number: Math.floor(paid / 2) });
});

it('the boss is fought once per tap; its result can be repeated, and further attempts cost diamonds', async () => {
  const com = await openScreen(guild.GuildBossMain);
  const left = () => textsOf(com, 'lb_left_time', 'lb_left_charge_time');
  expect([...left(), com.tm('pb_text').text]).toEqual(['2', '3', '100%']);
  await tap(com.tm('btn_mop_up'));
  expect(game.tips).toEqual(['需进行挑战后方可扫荡']);

  // A formation that belongs to another screen must not start the battle.
  DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_CLOSE, false);
  await tap(com.tm('btn_challenge'));
  await fightWithTeam();
  // Sent again after the fight has begun: the one battle counted below shows that a late event
  // starts no second one.
  DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_CLOSE, false);
  await screensSettled();
  expect(game.battles).toHaveLength(1);
  DI.DIEvent.dispatchEvent(DIEventType.BATTLE_OUT);
  await clock.pass(1000);
  expect(left()).toEqual(['1', '3']);

  await tap(com.tm('btn_mop_up'));
  expect(await agree()).toMatch(/^确定根据最高伤害量/);
  expect(left()).toEqual(['0', '3']);
  await tap(com.tm('btn_challenge'));
  // With no attempt left, the challenge key offers one for 50; agreeing adds an attempt and uses
  // up one purchase.
  expect(await agree()).toContain('[color=#CB3737]50[/color]');
  expect(left()).toEqual(['1', '2']);
  expect(rowsOf(com, 'list_rank_damage').length).toBe(1);
});

it('the attack buff is bought for all members, up to its maximum', async () => {
  const com = await openScreen(guild.GuildBossMain);
  const gain = () => rowsOf(com, 'list_buff')[0].tm('lb_buff_value').text;
  expect(gain()).toBe('+0%');
  // No buff has been bought yet, so none can end.
  await clock.pass(2000);
  expect(game.tips).toEqual([]);
  // Five purchases lead from +0% to +25%; the sixth tap below is turned down with a tip.
  for (let level = 1; level <= 5; level++) {
    await tap(com.tm('btn_encourage'));
    await agree();
  }
  expect([gain(), com.tm('lb_buff_timer').text]).toEqual(['+25%', '02:00:00']);
  await tap(com.tm('btn_encourage'));
  expect(game.tips).toEqual(['已达到最大鼓舞次数']);
});

// Status 0 marks the current boss as beaten: boss 1 at 0 gives the same states as boss 2 at 1.
it.each([
  [1, 1, ['进行中', '未开启', '未开启']],
  [2, 1, ['已通关', '进行中', '未开启']],
  [1, 0, ['已通关', '进行中', '未开启']],
  [3, 0, ['已通关', '已通关', '已通关']],
])('with boss %d at status %d the first chapters are %j', (bossRefId, status, states) => {
  expect([1, 2, 3].map(refId => chapterState(refId, { bossRefId, status }))).toEqual(states);
});

it.each([
  [1, '100%'],
  [0.6499, '64%'],
  [0.004, '1%'],
  [0, '0%'],
])('a boss with a share of %f of its HP reads %s', (share, text) => {
  expect(healthText(share)).toBe(text);
});

it('a boss that others have beaten meanwhile is replaced by the next one', async () => {
  const com = await openScreen(guild.GuildBossMain);
  expect(com.tm('lb_hero_name').text).toBe('赤目巨猿');
  // Changed behind the open screen, which still shows the first boss when the key is tapped.
  game.change(player => {
    huntOf(player.world, findGuildOf(player)!).bossRefId = 2;
  });
  await tap(com.tm('btn_mop_up'));
  await agree();
  expect([game.tips, com.tm('lb_hero_name').text]).toEqual([['联盟敌将已死亡'], '碧鳞蛇王']);
});

it("a beaten chapter can be opened, a locked one can't", async () => {
  game.change(player => {
    huntOf(player.world, findGuildOf(player)!).bossRefId = 2;
  });
  const com = await openScreen(guild.GuildBossMain);
  // With boss 2 current, the first row is beaten and the third locked; the row in between is
  // skipped.
  const [beaten, , closed] = rowsOf(com, 'list_level');
  await tap(closed);
  expect([game.tips, com.tm('lb_hero_name').text]).toEqual([['请通关上一章节'], '碧鳞蛇王']);
  await tap(beaten);
  expect([com.tm('lb_hero_name').text, com.tm('btn_mop_up').enabled]).toEqual(['赤目巨猿', false]);
  await tap(com.tm('btn_challenge'));
  expect(game.tips.at(-1)).toBe('联盟敌将已死亡');
});

it('the player can donate again after midnight, even if the screen stays open', async () => {
  // Five seconds before midnight in UTC+8; the ten seconds below carry the open screen into the
  // next day.
  clock.now = Date.parse('2027-01-20T23:59:55+08:00');
  const com = await openScreen(guild.GuildDonate);
  await tap(com.tm('com_1.btn_donate'));
  expect(pageOf(com.tm('com_1'))).toBe('已捐献');
  await clock.pass(10_000, 100);
  await screensSettled();
  expect(pageOf(com.tm('com_1'))).toBe('可捐献');
});
