import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';

/**
 * Sets the background of a screen to the picture of the first loading screen, so that it doesn't change between
 * screens.
 */
export function showLoginBackground(screen: Component): void {
  const path = globalThis._loginOtherBg;
  screen.tm('com_bg').setSelectedPage('cLoginType', path ? 'other' : 'def');
  if (path) screen.tm('com_bg.img_bg').icon = ResourceMgr.handlePath(path);
}
