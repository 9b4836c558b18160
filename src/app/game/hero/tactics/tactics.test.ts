/*
 * Plays the life of a book through the real screens against a local game: learn it, raise it to
 * the top level, forget it, and compare the bag with its state before. On the way it checks the
 * badge, the refusal of a locked slot and the promised gain in power. The steps build on each
 * other, so their order matters.
 */
import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { updateHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { MonsterVO } from '../monster-vo';

const [pages, better, plain] = [200_467, 1_300_013, 1_300_021];

test('a hero can learn, upgrade and forget a book, with a full refund', async () => {
  const game = await LocalGame.enter();
  const [{ monsterUniqueId: id }] = DI.CacheMgr.getTlCmdHero();
  const hero = () => DI.CacheMgr.getCmdMonsterVO(id)!;
  game.change(player => {
    updateHero(Object.assign(player.records.CmdMonsterVO.get(id), { star: 6 }), player);
    // Two books are given so that the sorting is tested too: `better` must be in the first row,
    // which is the one tapped below.
    player.gain([better, plain].map(refId => ({ refId, number: 1 })));
    player.gain([Currency.gold, pages].map(refId => ({ refId, number: 9_000_000 })));
  });
  const hasBadge = () => DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDHeroTactics)!.getNumber() > 0;
  expect(hasBadge()).toBe(true);
  const goods = () => [better, pages, Currency.gold].map(refId => DI.ModelMgr.ModelBag.getBagItemNum(refId));
  // Counted after the gifts and before learning, so that the refund at the end can be compared
  // with it.
  const before = goods();
  const { heroArtofwarGet, heroArtofwarSelect, heroArtofwarForget } =
    CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  // Even with six stars, slot 1 is still locked. The request must fail with a tip and leave the
  // hero without a book.
  await DI.ModelMgr.ModelHero.cmdMonsterTacticsOnReqMsg(id, 1, better);
  expect(game.tips).toEqual(['兵书位尚未开启']);
  heroArtofwarGet.load([id, 0, hero().monsterRefId]);
  await screensSettled();
  const [row] = rowsOf(heroArtofwarGet.ui!.com);
  // Read before the tap, since learning the book changes the power.
  const { monsterPower } = hero().configInfo!;
  // Keeps only the digits, so a text like "+1200" becomes 1200.
  const gain = Number(row.tm('lb_gain').text.replace(/\D/g, ''));
  await tap(row.tm('btn_put_on'));
  await clock.pass(60);
  expect(hero().tactics).toMatchObject([{ site: 0, tacticsRefId: better, level: 1 }]);
  // The power stored in the record and the power from `getFightValue` must both rise by exactly
  // the gain that the row announced.
  expect([hero().configInfo!.monsterPower, MonsterVO.of(hero()).getFightValue()]).toEqual([
    monsterPower + gain,
    monsterPower + gain,
  ]);

  heroArtofwarSelect.load([id, 0, hero().tactics[0]]);
  await screensSettled();
  // Four upgrades lead from level 1 to level 5, where the dialog must switch to its page for the
  // highest level.
  for (let level = 1; level < 5; level++) {
    await tap(heroArtofwarSelect.ui!.com.tm('btn_up'));
    await clock.pass(60);
  }
  expect([hero().tactics[0].level, heroArtofwarSelect.ui!.com.tmc('满级').selectedPage]).toEqual([5, '是']);
  await tap(heroArtofwarSelect.ui!.com.tm('btn_beside'));
  await tap(heroArtofwarForget.ui!.com.tm('btn_sure'));
  await clock.pass(60);
  // The slot is empty, the book, pages and gold are all back, and the details dialog has closed by
  // itself.
  expect([hero().tactics, goods(), heroArtofwarSelect.isLoad]).toEqual([[], before, false]);
});
