import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';

/**
 * Shows in a screen's `com_bg` the picture that the player has seen since the client began to load, so that one screen
 * gives way to the next without a jump.
 */
export function showLoginBackground(screen: Component): void {
  const path = globalThis._loginOtherBg;
  screen.tm('com_bg').setSelectedPage('cLoginType', path ? 'other' : 'def');
  if (path) screen.tm('com_bg.img_bg').icon = ResourceMgr.handlePath(path);
}
