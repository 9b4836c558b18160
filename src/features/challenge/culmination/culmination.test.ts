/*
 * Plays the tournament against a local game server, through the screens for the player and by
 * direct requests for a rival. Both tests share one game and build on each other: the second
 * starts with the player on seat 1, which he wins at the end of the first. The clock is moved by
 * hand to get past the cooldown and to the end of the season.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { enterContest } from '#app/game/contest/enter-contest';
import { toServerRecords } from '#app/game/start-up/server-record';
import { RequestCulminationBattleCS } from '#app/generated/requests';
import { pinnacle } from '#sandbox/challenge/culmination/pinnacle';
import { TestClient } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { fightWithTeam, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlChallenge } from '..';

/**
 * The fixed offset gives the same moment in any time zone of the machine.
 */
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);
const seats = [1, 2, 3, 4, 5, 6];

let game: LocalGame;
let peak: CtrlChallenge;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['challenge/culmination', 'war', 'mail', 'rank'] });
  await Promise.all([import('..'), import('#features/war/index')]);
  peak = (await DI.CtrlMgr.getCtrlChallenge())!;
  // The titles contain this server name, so the list has to be injected before a seat is taken.
  const servers = [{ id: game.player.serverId, name: '桃园结义', host: '' }];
  DI.ModelMgr.ModelServer.injectServerListData(toServerRecords(servers, false), false);
  game.change(player => {
    player.role.level = 60;
    trainHeroes(player, { level: 200, star: 15, caste: 9 });
  });
});

function goTo(moment: number): void {
  game.goTo(moment);
}

const titles = () => seats.map(seat => uiOf(peak.culminationMain).tm(`com_item_${seat}.title`).text);

async function challenge(seat: number): Promise<void> {
  await tap(uiOf(peak.culminationMain).tm(`com_item_${seat}.btn_fight`));
  await tap(uiOf(peak.culminationInfo).tm('btn_fight'));
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  // A refused challenge opens no formation screen, so there is a team to confirm only if it has
  // loaded.
  if (heroFormation.isLoad) await fightWithTeam();
  await screensSettled();
}

it('a player takes a seat, has a cooldown, and can then only challenge higher seats', async () => {
  goTo(at('19T10:00'));
  expect(await enterContest(eCARD_FUNCTION_TYPE.Culmination)).toBe(true);
  await screensSettled();
  const main = uiOf(peak.culminationMain);
  expect([titles(), main.tm('rich_time').text]).toEqual([seats.map(() => '虚位以待'), '']);

  await challenge(2);
  const { report } = game.battles.at(-1)!;
  expect([report.winPlayerId, peak.culminationInfo.isLoad]).toEqual([game.player.id, false]);
  expect(titles()[1]).toBe(`[桃园结义]${game.player.role.nickname}`);
  // The cooldown is ten minutes, and the clock hasn't moved since the battle.
  expect(main.tm('rich_time').text).toBe('挑战冷却:[color=#28D411]00:10:00[/color]');

  const refused = [];
  // Seat 2 is the player's own, and seat 1 is refused for the cooldown. The info screen stays open
  // after a refusal, so it is unloaded before the next seat is tapped.
  for (const seat of [2, 1]) {
    await challenge(seat);
    refused.push(game.tips.at(-1));
    peak.culminationInfo.unload();
    await screensSettled();
  }
  // 601 seconds, one more than the cooldown, in steps of one second.
  await clock.pass(601_000, 1000);
  expect(main.tm('rich_time').text).toBe('');
  await challenge(3);
  expect([...refused, game.tips.at(-1)]).toEqual(['不能挑战自己', '挑战时间未到', '请挑战排名靠前的玩家']);
  peak.culminationInfo.unload();
  await screensSettled();
  // The server refuses the lower seat as well, even when the request doesn't come from the screen.
  expect(await DI.Net.send(new RequestCulminationBattleCS({ refId: 3 }))).toBeUndefined();

  await challenge(1);
  // Two battles, for seats 2 and 1: the refusals started none. Winning seat 1 vacates seat 2, as a
  // player holds one seat at a time.
  expect(game.battles).toHaveLength(2);
  expect([titles()[0], titles()[1]]).toEqual(['[桃园结义]玄德', '虚位以待']);
});

it('a player who loses his seat gets a mail, and one who keeps it until Sunday a reward', async () => {
  const { world } = game.player;
  const rival = new TestClient(world).enterAsNewRole('云长', { accountId: 2 });
  rival.player.role.level = 60;
  expect(() => rival.ask('CmdCulminationBattleCSReqMsg', { refId: 99 })).toThrow('配置不存在');
  // Puts the rival on seat 4 without a battle, to show below that he gives it up on taking seat 1.
  pinnacle.at(world).season.holders[4] = rival.player.id;
  // Makes the outcome certain: the defender's heroes are reset to level 1 and the rival's are
  // raised to 200.
  trainHeroes(game.player, { level: 1, star: 3, caste: 0 });
  trainHeroes(rival.player, { level: 200, star: 15, caste: 9 });
  rival.ask('CmdCulminationBattleCSReqMsg', { refId: 1 });
  expect(pinnacle.at(world).season.holders).toEqual({ 1: rival.player.id });
  const titlesOf = (player: typeof rival.player) => mailsOf(player).map(({ title }) => title);
  expect(titlesOf(game.player)).toContain('巅峰易主');

  // A Sunday evening, when challenges are closed and the reward has gone to the last holder only.
  goTo(at('24T22:00'));
  rival.ask('CmdCulminationInfoReqMsg');
  expect(() => rival.ask('CmdCulminationBattleCSReqMsg', { refId: 1 })).toThrow('活动未开启');
  expect(titlesOf(rival.player)).toContain('巅峰会武奖励');
  expect(titlesOf(game.player)).not.toContain('巅峰会武奖励');
});
