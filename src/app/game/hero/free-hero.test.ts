/*
 * Checks that `freeHero` refuses a hero who is in team 15 as well as in teams 1 and 2: it shows
 * one tip and never asks a question.
 */
import { expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { LocalGame } from '#test/net/local-game';
import { freeHero } from './free-hero';

test('a hero who fights for Xuzhou stays in his other teams, too', async () => {
  const game = await LocalGame.enter();
  const question = vi.spyOn(DI.CtrlMgr.CtrlTip, 'showPanelTip');
  vi.spyOn(DI.ModelMgr.ModelHero, 'isOnBattleIndes').mockReturnValue([1, 2, 15]);
  await freeHero(DI.CacheMgr.getTlCmdHero()[0], '置换');
  expect([game.tips, question.mock.calls]).toEqual([['请前往徐州之战下阵武将'], []]);
});
