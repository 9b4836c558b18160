/*
 * Checks which screens `CtrlStage` opens and closes together, and the tip for voyages that are
 * still locked. Both tests share one local game.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { UIMgr } from '#framework/ui/ui-mgr';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlStage } from './ctrl-stage';

const game = await LocalGame.enter();
const controller = CtrlStage.instance;

const open = () => UIMgr.instance.getAllRunning().map(({ className }) => className);

it("opens and closes the campaign's bars together, but no other windows", async () => {
  controller.loadStageUI();
  controller.showChapter();
  await screensSettled();
  expect(open()).toEqual(['Stage', 'StageTopRight', 'StageBottom', 'StageChapter']);

  // The chapter list isn't among the screens that `unloadStageUI` closes, so it stays open. The
  // event must arrive exactly once, however many bars were closed.
  const left = vi.fn();
  DI.DIEvent.addEvent(DIEventType.CHANGE_OUT_AUTOMAP, {}, left);
  controller.unloadStageUI();
  await screensSettled();
  expect([open(), left.mock.calls.length]).toEqual([['StageChapter'], 1]);
});

// The promise isn't awaited: the check for the unlock runs before the method's first `await`, so
// the tip is already there.
it('shows what unlocks the voyages', () => {
  vi.spyOn(DI.ModelMgr.ModelTask, 'isBuilt').mockReturnValue(true);
  controller.showStageMeeting();
  expect(game.tips).toEqual(['20级解锁']);
});
