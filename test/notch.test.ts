/*
 * Opens one screen without and with a notch and measures its edges on the display, then does so
 * again on a taller display.
 */
import { expect, it, vi } from 'vitest';
import { EngineMain } from '#engine/engine-main';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { screensSettled } from './headless/screens';
import { Legion } from './screens/legion';

vi.spyOn(console, 'log').mockImplementation(() => {});

/** Top and bottom edge of an object on the display. */
function span(object: UIObject): [top: number, bottom: number] {
  return [object.localToGlobal(0, 0).y, object.localToGlobal(0, object.height).y];
}

// The notch pushes the page's top down, 84 + 60 = 144, while its bottom edge stays at 1176.
it.each([
  [0, [84, 1176]],
  [60, [144, 1176]],
])('with a notch of %i pixels a page begins below it and keeps its bottom edge', async (height, tabPage) => {
  vi.spyOn(EngineMain, 'isNeedLiuHaiAdjust').mockReturnValue(height > 0);
  EngineMain.liuhaiHeight = height;
  const legion = UIProxyMgr.instance.proxyOf(Legion);
  legion.load({ merits: [], tasks: [], endTime: 0, tab: '犒赏' });
  await screensSettled();
  const { com, container } = legion.ui!;
  expect(span(com)).toEqual([height, 1280]);
  expect(span(com.tm('tabPage'))).toEqual(tabPage);
  // The container's last child must cover exactly the strip beside the notch.
  if (height) expect(span(container.children.at(-1)!)).toEqual([0, height]);

  root.setSize(720, 1600);
  expect(span(com)).toEqual([height, 1600]);
  legion.unload();
  await screensSettled();
  // The root outlives a case, and the next one expects the bottom edge at 1280 again.
  root.setSize(720, 1280);
});
