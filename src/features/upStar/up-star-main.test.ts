/*
 * Plays the star hall through its components in a local game: heroes are put into the player's
 * records, buttons and rows are tapped, and the list, counters and tips are read back. All cases
 * share one game and one controller, so heroes added by an earlier case are still there later. The
 * first case works in the Wei camp and the others in Shu.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { createHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { agree, isOpen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlUpStar } from './index';
import type { UpStarEntry } from './up-star-entries';

const { zhangLiao, simaYi, dianWei, guanYu } = HeroId;
const { wei, shu } = Camp;

let game: LocalGame;
let ctrl: CtrlUpStar;

beforeAll(async () => {
  game = await LocalGame.enter();
  // Loading the module registers the controller, which the next line needs.
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlUpStar!;
  // A large supply of both, so that the cases turn on heroes alone.
  game.change(player =>
    player.gain([
      { refId: Currency.gold, number: 10_000_000 },
      { refId: Item.ascensionPill, number: 5000 },
    ]),
  );
});

/**
 * Creates a hero, overwrites his defaults with `change` and returns his unique id. The id is read
 * right after `game.change`, which works because the callback has run by then.
 */
const add = (kind: number, change: Partial<CmdMonsterVO> = {}) => {
  let id = 0;
  game.change(player => {
    id = Object.assign(createHero(player, kind), change).monsterUniqueId;
  });
  return id;
};
/**
 * Looked up at each call, since each case loads the screen again.
 */
const hall = () => ctrl.UpStarMain.ui!.com;
const lines = () => hall().tm('list_mid', List).getItemDatas<UpStarEntry>();
const counts = () => [0, 1, 2].map(at => hall().tm2(`com_item${at}.com.text_level`).text);
const camp = (at: number) => tap(hall().tm2(`com_type.btn_${at}`));

/**
 * Opens the picker of a slot, taps the rows of the given heroes and confirms. The position in the
 * data serves as the child index here, without the conversion that the scrolled list needs further
 * down.
 */
async function pickFor(slot: number, ...ids: number[]): Promise<void> {
  await tap(hall().tm2(`btn_comAdd${slot}`));
  const { com } = DI.CtrlMgr.CtrlHero.heroUpStarRes.ui as { com: Component };
  const list = com.tm('list', List);
  for (const id of ids) {
    const at = list.getItemDatas<CmdMonsterVO>().findIndex(hero => hero.monsterUniqueId === id);
    await tap(list.getChildAt(at));
  }
  await tap(com.tm('btn_sure'));
}

it('a hero gets his sixth star after the player has confirmed the consumed heroes', async () => {
  // Two copies of one type: one is raised and the other is consumed as the main material.
  const [first, second] = [add(zhangLiao), add(zhangLiao, { level: 30 })];
  const [fiveStars, fourStars] = [add(simaYi), add(dianWei)];
  ctrl.UpStarMain.load();
  await screensSettled();
  await camp(wei);
  expect(lines()[0]).toMatchObject({
    monsterRefId: zhangLiao,
    nextStar: 6,
    canUpStar: 1,
    choosedMonUid: first,
  });
  expect(counts(), 'only the hero who alone is possible is picked by itself').toEqual(['1/1', '0/1', '0/1']);
  await tap(hall().tm('btn_upStar'));
  expect([game.tips, isOpen('ProxyTip')]).toEqual([['材料不足'], false]);

  // Select the second hero, who has a higher level.
  await tap(hall().tm('com_icon'));
  const copies = ctrl.ChooseUpStarHero.ui!.com;
  await tap(copies.tm('list', List).getChildAt(1));
  await tap(copies.tm('btn_sure'));
  expect(lines()[0].choosedMonUid).toBe(second);

  await pickFor(1, fiveStars);
  await pickFor(2, fourStars);
  // Slot 0 wasn't picked by hand. Choosing the second hero restarted the slots, and the first hero
  // was then the only candidate.
  expect(counts()).toEqual(['1/1', '1/1', '1/1']);
  await tap(hall().tm('btn_upStar'));
  expect(await agree()).toBe('将消耗5星张辽、5星司马懿、4星典韦，是否继续？');
  // Leaves time for the reply and for the screen's next `update`.
  await clock.pass(100);
  const { CmdMonsterVO: heroes } = game.player.records;
  expect([first, fiveStars, fourStars].map(id => heroes.find(id))).toEqual([undefined, undefined, undefined]);
  expect(heroes.get(second)).toMatchObject({ star: 6, level: 30 });
  // The list has been updated.
  expect(lines()[0].canUpStar).toBe(0);
});

it("locked heroes aren't consumed, and missing heroes are listed too", async () => {
  add(guanYu);
  add(guanYu, { isLock: true });
  ctrl.UpStarMain.load();
  await screensSettled();
  await camp(shu);
  const at = lines().findIndex(({ monsterRefId }) => monsterRefId === guanYu);
  expect(lines()[at].canUpStar).toBe(0);
  // Entries are made from table rows and not from owned heroes, so a type without copies has a
  // line too.
  const missing = lines().findIndex(({ monsterUniqueIds }) => !monsterUniqueIds.length);
  const list = hall().tm('list_mid', List);
  list.scrollToView(missing);
  // The list is virtual, so an index in the data has to be converted to one among its present
  // children.
  await tap(list.getChildAt(list.itemIndexToChildIndex(missing)));
  await tap(hall().tm('btn_upStar'));
  // The hero is checked before the materials, so only this tip appears although the slots aren't
  // full either.
  expect(game.tips).toEqual(['请选择武将']);
});

it('news about the heroes closes the picker of the previous selection', async () => {
  add(guanYu);
  ctrl.UpStarMain.load();
  await screensSettled();
  await camp(shu);
  const list = hall().tm('list_mid', List);
  await tap(list.getChildAt(1));
  await tap(hall().tm2('btn_comAdd1'));
  expect(isOpen('HeroUpStarRes')).toBe(true);
  // Changes no hero itself; the arrival of the records is enough to make the screen refresh.
  game.change(player => player.pushAllRecords());
  await screensSettled();
  expect(isOpen('HeroUpStarRes')).toBe(false);
});
