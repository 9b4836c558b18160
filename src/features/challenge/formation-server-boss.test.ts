/*
 * Checks the formation screen for the server boss, where three teams are set up together. Saved
 * teams are written straight into the game's records, and the screen is then judged by its visible
 * places, tips and closing event. The steps build on one another: a hero busy in team two, a
 * refused fight while team three is empty, then a fight once it is filled.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { List } from '#platform/ui/list';
import { openScreen } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { bossServer_1, bossServer_2, bossServer_3 } = FormationType;

it('the server boss needs three teams, and each hero can only be in one of them', async () => {
  const game = await LocalGame.enter();
  const heroes = game.player.records.CmdMonsterVO.all();
  const setTeam = (teamRefId: number, { monsterUniqueId, playerId }: CmdMonsterVO) =>
    game.change(({ records }) => {
      const monsters = [{ monsterUniqueId, playerId, location: 1, self: true }];
      records.CmdFormationVO.put({ teamRefId, monsters, saveTimes: 1 });
    });
  setTeam(bossServer_2, heroes[0]);

  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  await openScreen(heroFormation, { refId: bossServer_1, lockType: false });
  const { com } = heroFormation.ui!;
  // Places 1 to 5 that currently show a hero.
  const standing = () => [1, 2, 3, 4, 5].filter(place => com.tm(`item${place}`).visible);
  expect(com.tm('list_type', List).getItemDatas()).toMatchObject([
    { refId: 46 },
    { refId: 47 },
    { refId: 48 },
  ]);
  expect(standing(), 'who stands in the second team is not copied from the main team').toEqual([2, 3, 4, 5]);

  const cards = com.tm('list_heros', List);
  const busy = cards.getItemDatas<CmdMonsterVO>().findIndex(hero => {
    return hero.monsterUniqueId === heroes[0].monsterUniqueId;
  });
  // The card must be in view before its item index can be turned into the index of a child.
  cards.scrollToView(busy);
  await tap(cards.getChildAt(cards.itemIndexToChildIndex(busy)));
  // Tapping a hero of another team changes nothing and gives no tip.
  expect([standing(), game.tips]).toEqual([[2, 3, 4, 5], []]);

  const fight = vi.fn();
  DI.DIEvent.addEvent(DIEventType.HERO_FORMATION_CLOSE, undefined, fight);
  await tap(com.tm('btn_fight'));
  // Team three is still empty, so the closing event that starts the fight must not have fired.
  expect([game.tips.at(-1), fight.mock.calls]).toEqual(['您当前还有队伍未配置, 不可挑战!', []]);
  setTeam(bossServer_3, heroes[5]);
  await tap(com.tm('btn_fight'));
  expect([fight.mock.calls.length, heroFormation.isLoad]).toEqual([1, false]);
});
