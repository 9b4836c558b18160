/*
 * Plays star battles through the real screens of one player, while two more clients in the same
 * world act as his team mates. The tests share one game and build on each other: the team of the
 * first test is refilled, lined up, sent into battle and finally left, so they have to run in this
 * order. Requests of the other clients are followed by an empty `game.change` before the test
 * looks at the player's own state.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { followChatLink } from '#app/game/chat-new/chat-links';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TestClient } from '#sandbox/core/test-client';
import { clock } from '#test/headless/clock';
import { agree, openScreen, rowsOf, screen, uiOf } from '#test/headless/open';
import { drag, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlStarHoroscope } from './index';
import { battlesLeft } from './star-team';

/**
 * Goods whose count shows the rewards: 60 after the won battle, 90 after the sweep.
 */
const starStones = 202400;

let game: LocalGame;
let stars: CtrlStarHoroscope;
/** Two other players of the same server, with their own clients. */
let friend: TestClient;
let stranger: TestClient;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['star-horoscope', 'chat-new', 'battle'] });
  await import('./index');
  stars = (await DI.CtrlMgr.getCtrlStarHoroscope())!;
  // Battles are counted per day. From noon, the few seconds that the tests let pass can't reach
  // the next day.
  game.goTo(Date.parse('2027-01-18T12:00:00+08:00'));
  const { world } = game.player;
  friend = new TestClient(world).enterAsNewRole('云长', { accountId: 2 });
  stranger = new TestClient(world).enterAsNewRole('翼德', { accountId: 3 });
  for (const { player } of [game, friend, stranger]) {
    // All three start at level 60; the test of the relief later raises the player to 95.
    player.role.level = 60;
    trainHeroes(player, { level: 200, star: 12, caste: 8 });
  }
  game.change(() => {});
});

beforeEach(async () => {
  // Wait so that taps of different tests don't count as double taps.
  await clock.pass(600, 100);
  game.change(() => {});
});

/**
 * Reads the model on each call, since every change of the team replaces the object.
 */
const team = () => DI.ModelMgr.ModelStars._starsChallengeInfo;
/** Returns each member's name, followed by the locations of his heroes. */
const lineUp = () =>
  team()!.members.map(({ name, monsters }) => [name, ...monsters.map(({ location }) => location)]);

/**
 * Needs an existing team. The main screen may still be open from an earlier test, so it is opened
 * only if it isn't loaded.
 */
async function openFormation(): Promise<Component> {
  if (!stars.starsBattleMain.isLoad) stars.openLayerStarBattle();
  await screensSettled();
  await tap(uiOf(stars.starsBattleMain).tm('按钮_我的队伍'));
  return uiOf(stars.starsBattleFormation);
}

it('a player creates a team, invites a friend by name and accepts an applicant', async () => {
  stars.openLayerStarBattle();
  await screensSettled();
  const main = uiOf(stars.starsBattleMain);
  expect([main.tm('lb_name').text, main.tmc('队伍').selectedIndex]).toEqual(['角木蛟', 0]);
  await tap(main.tm('按钮_创建队伍'));
  // With approval switched on, a player who asks to join becomes an applicant first. The last test
  // relies on this setting, too.
  await tap(screen('StarCreateGroup').tm('tg_audit'));
  await tap(screen('StarCreateGroup').tm('btn_create'));
  expect([team()?.audit, main.tmc('队伍').selectedIndex]).toEqual([true, 1]);

  const formation = await openFormation();
  await tap(formation.tm('com_head2.按钮_邀请'));
  const adding = screen('StarAddPlayer');
  await tap(adding.tm('btn_tab1'));
  adding.tm('input_name').text = '云长';
  await tap(adding.tm('btn_find'));
  expect(rowsOf(adding).map(row => row.tm('lb_name').text)).toEqual(['云长']);
  await tap(rowsOf(adding)[0].tm('btn_ok'));
  expect(game.tips).toEqual(['邀请成功']);
  const { teamId } = team()!;
  // The friend has been invited and joins directly, while the stranger has to wait. That is why a
  // single approval below completes the team of three.
  friend.ask('CmdStarsJoinTeamCSReqMsg', { teamId });
  stranger.ask('CmdStarsJoinTeamCSReqMsg', { teamId });
  game.change(() => {});
  await clock.pass(500);
  await tap(adding.tm('btn_tab1'));
  await tap(rowsOf(adding)[0].tm('btn_ok'));
  expect(team()!.members.map(({ name }) => name)).toEqual(['玄德', '云长', '翼德']);
});

it('a double tap accepts one applicant, not the next one, too', async () => {
  const { ModelStars } = DI.ModelMgr;
  // Empties both seats again. The friend's invitation is used up, so this time both players end up
  // as applicants.
  for (const { player } of [friend, stranger]) await ModelStars.requestFirePlayer(player.id);
  for (const other of [friend, stranger]) {
    other.ask('CmdStarsJoinTeamCSReqMsg', { teamId: team()!.teamId });
  }
  game.change(() => {});
  const formation = await openFormation();
  await tap(formation.tm('com_head2.按钮_邀请'));
  const adding = screen('StarAddPlayer');
  await tap(adding.tm('btn_tab1'));
  // After the first tap the stranger's row moves up to the same place, and the second tap must not
  // accept him.
  for (const _ of [1, 2]) await tap(rowsOf(adding)[0].tm('btn_ok'));
  expect(team()!.members.map(({ name }) => name)).toEqual(['玄德', '云长']);
  // After this pause the same tap counts as a new one.
  await clock.pass(500);
  await tap(rowsOf(adding)[0].tm('btn_ok'));
  expect(team()!.members).toHaveLength(3);
});

it("heroes are placed by taps and dragged to other places, within the team's limits", async () => {
  const formation = await openFormation();
  const list = formation.tm('list_hero', List);
  const heroes = list.getItemDatas<CmdMonsterVO>();
  // A player has two places in the team of three, so the third tap is refused.
  for (const at of [0, 1, 2]) await tap(list.getChildAt(at));
  expect(game.tips).toEqual(['上阵已满']);
  // Locations count from 1 and buttons from 0: the hero dragged to `btn_pos4` gets location 5.
  await drag(formation.tm('btn_pos1'), formation.tm('btn_pos4'));
  await tap(formation.tm('按钮_准备'));
  expect([lineUp()[0], team()!.members[0].isReady]).toEqual([['玄德', 1, 5], true]);
  await tap(formation.tm('按钮_准备'));
  expect(game.tips.at(-1)).toBe('3s后可准备');

  const other = friend.player.records.CmdMonsterVO.all();
  // The friend's own hero of the same kind as the player's third one.
  const twin = other.find(({ monsterRefId }) => monsterRefId === heroes[2].monsterRefId)!;
  const { saveTime, members } = friend.ask('CmdStarsHomePageCSReqMsg').info!;
  // A save holds the line-up of the whole team, so the friend sends the captain's heroes along
  // with his own.
  friend.ask('CmdStarsSaveMonsterCSReqMsg', {
    saveTime,
    monsters: [
      ...members[0].monsters,
      { playerId: friend.player.id, monsterUniqueId: twin.monsterUniqueId, location: 2 },
    ],
  });
  game.change(() => {});
  // Frees a place first, so that the refusal is about the kind of hero and not about a full
  // line-up.
  await tap(formation.tm('btn_pos0'));
  await tap(list.getChildAt(2));
  expect(game.tips.at(-1)).toBe('无法上阵同类武将');
});

it('a hero with a bond to another one is refused at once', async () => {
  const formation = await openFormation();
  const list = formation.tm('list_hero', List);
  const at = list.numItems - 1;
  const { monsterUniqueId: monsterId } = list.getItemDatas<CmdMonsterVO>()[at];
  // Gives the bonds to the first hero other than the tested one. An empty list removes them again,
  // so that later tests can use both heroes.
  const bind = (star: { star: number; monsterId: Int64 }[]) =>
    game.change(({ records }) => {
      records.CmdMonsterVO.all().find(hero => hero.monsterUniqueId !== monsterId)!.fetter = { star };
    });
  bind([{ star: 5, monsterId }]);
  await tap(list.getChildAt(at));
  expect(game.tips).toEqual(['武将正作为其他武将的羁绊武将']);
  bind([]);
});

it("the relief is a hero who isn't in the line-up", async () => {
  game.change(({ role }) => {
    role.level = 95;
  });
  const formation = await openFormation();
  await tap(formation.tm('btn_pos0'));
  await tap(formation.tm('btn_pos5'));
  const picker = uiOf(stars.starHeroGirl);
  const cards = picker.tm('list_heros', List);
  // Taken from the stored team, which still includes the hero just removed from `btn_pos0`,
  // because the formation hasn't been saved. His is the one kind that the picker may share with
  // the team.
  const kinds = new Set(
    team()!.members.flatMap(({ monsters }) => monsters.map(({ monsterRefId }) => monsterRefId)),
  );
  const candidates = cards.getItemDatas<CmdMonsterVO>();
  expect(candidates.filter(({ monsterRefId }) => kinds.has(monsterRefId))).toHaveLength(1);
  await tap(cards.getChildAt(candidates.findIndex(({ monsterRefId }) => !kinds.has(monsterRefId))));
  await tap(picker.tm('btn_sure'));
  // Getting ready again is refused for 3 s, as the earlier tip shows.
  await clock.pass(3000, 100);
  await tap(formation.tm('按钮_准备'));
  // Location 5 is the hero who stayed at `btn_pos4`, and 6 is the relief at `btn_pos5`.
  expect(lineUp()[0]).toEqual(['玄德', 5, 6]);
  expect(team()!.members[0].monsters[1]).toMatchObject({ type: 1, battle: true });
});

it('all members see the battle with their own rewards', async () => {
  const formation = await openFormation();
  await tap(formation.tm('按钮_开战'));
  expect([game.tips.at(-1), stars.starsBattleFormation.isLoad]).toEqual(['尚有队员未准备', true]);
  // The stranger brings no heroes. Saving the line-up unchanged is enough to mark him as ready.
  const { saveTime, members } = stranger.ask('CmdStarsHomePageCSReqMsg').info!;
  stranger.ask('CmdStarsSaveMonsterCSReqMsg', {
    saveTime,
    monsters: members.flatMap(({ monsters }) => monsters),
  });
  game.change(() => {});
  // This move isn't saved by hand. The expected line-up below shows that starting the battle saves
  // it, with location 1 listed after the relief's 6.
  await drag(formation.tm('btn_pos4'), formation.tm('btn_pos0'));
  await tap(formation.tm('按钮_开战'));
  expect([lineUp()[0], stars.starsBattleFormation.isLoad]).toEqual([['玄德', 6, 1], false]);
  const { report, fightType } = game.battles.at(-1)!;
  expect([fightType, report.winPlayerId, report.cmdBattleReward!.reward!.tlCmdGoods[0]]).toEqual([
    53,
    game.player.id,
    { refId: starStones, number: 60, id: 0 },
  ]);
  expect([game, friend, stranger].map(({ player }) => player.count(starStones))).toEqual([60, 60, 60]);
  const main = uiOf(stars.starsBattleMain);
  // One of two battles is used, so 2 - 1 - 0 = 1 is left, and the next guardian is up.
  expect([main.tm('lb_name').text, battlesLeft()]).toEqual(['亢金龙', 1]);

  await tap(main.tm('按钮_扫荡'));
  await tap(screen('StarSweep').tm('btn_sweep'));
  // The sweep adds 30 to the 60 stones and uses up the last try: 2 - 1 - 1 = 0.
  expect([game.player.count(starStones), battlesLeft()]).toEqual([90, 0]);
});

it('leaving a team needs a confirmation; accepting an invitation keeps the current screen open', async () => {
  const formation = await openFormation();
  await tap(formation.tm('按钮_退出队伍'));
  await agree();
  expect([team(), stars.starsBattleFormation.isLoad]).toEqual([undefined, false]);
  stars.starsBattleMain.unload();
  await clock.pass(600, 100);

  friend.ask('CmdStarsInvitePlayerCSReqMsg', { invitePlayerId: game.player.id });
  game.change(() => {});
  const { campRestraint } = DI.CtrlMgr.CtrlHero;
  // Any other screen would do; it stands for what the player is busy with when the invitation
  // arrives.
  await openScreen(campRestraint, [{ vo: [] }, -1]);
  // `agree` returns the text of the question. The 2 in it is the rank of the friend's team.
  expect(await agree()).toBe('云长邀请您一同挑战星辰守卫2，是否加入。');
  await screensSettled();
  expect([team()?.captainPlayerId, campRestraint.isLoad, stars.starsBattleMain.isLoad]).toEqual([
    friend.player.id,
    true,
    false,
  ]);

  const { teamId } = team()!;
  friend.ask('CmdStarsKictOutTeamCSReqMsg', { outPlayerId: game.player.id });
  game.change(() => {});
  expect(team()).toBeUndefined();
  // The team still asks for approval, so following the link only applies for it.
  const following = followChatLink(`event:noticeStar+${teamId}`);
  await clock.pass(200);
  await following;
  expect(game.tips.at(-1)).toBe('已申请，请等待队长批准');
});

it('two quick taps light one star', async () => {
  game.change(player => void player.gain({ refId: starStones, number: 1000 }));
  stars.openLayerStarHoroscope();
  await screensSettled();
  const key = uiOf(stars.starHoroscopeMain).tm('btn_up');
  // Both taps start before either is awaited, so the second one comes while the first may still be
  // under way. Level 2 would mean that both counted.
  await Promise.all([tap(key), tap(key)]);
  expect(DI.CacheMgr.getCmdStarsVO()).toMatchObject({ rank: 1, level: 1 });
});
