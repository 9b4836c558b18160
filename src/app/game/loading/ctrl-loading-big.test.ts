/*
 * Turns frames by hand to check the gate's timing: the event must wait until the gate has closed,
 * and the gate must stay until it has opened again.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FW } from '#framework/fw';
import { frames } from '#platform/time/time';
import { root } from '#platform/ui/ui-root';
import { createServices } from '#test/headless/create-services';

it('reports when the old screen is fully covered, then opens on the new one', async () => {
  createServices();
  // `showLoading` creates the gate synchronously and gives up without the package, so it is loaded
  // first.
  await FW.UIPackageMgr.createComAsync('ui://提示/组件_城门');
  const { CtrlLoadingBig } = DI.CtrlMgr;
  const covered = vi.fn();
  DI.DIEvent.addEvent(DIEventType.BIG_LOAD_T0, undefined, covered);
  CtrlLoadingBig.showLoading();
  frames.turn(100);
  expect(covered).not.toHaveBeenCalled();
  frames.turn(400);
  expect(covered).toHaveBeenCalledOnce();
  CtrlLoadingBig.removeLoading();
  frames.turn(100);
  expect(root.children).toHaveLength(1);
  frames.turn(400);
  expect(root.children).toHaveLength(0);
});
