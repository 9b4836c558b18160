/*
 * Checks that `freeHero` stops at the Xuzhou team, with a tip and without a dialog.
 */
import { expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { isOpen } from '#test/headless/open';
import { LocalGame } from '#test/net/local-game';
import { freeHero } from './free-hero';

test("a hero in the Xuzhou team can't be freed, and also stays in his other teams", async () => {
  const game = await LocalGame.enter();
  const { main, arena, xuZhou } = FormationType;
  // Three teams would otherwise lead to the question about leaving all of them, so this fails if
  // the Xuzhou check comes later.
  vi.spyOn(DI.ModelMgr.ModelHero, 'isOnBattleIndes').mockReturnValue([main, arena, xuZhou]);
  await freeHero(DI.CacheMgr.getTlCmdHero()[0], '置换');
  expect([game.tips, isOpen('ProxyTip')]).toEqual([['请前往徐州之战下阵武将'], false]);
});
