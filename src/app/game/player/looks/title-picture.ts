import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import type { Look } from './looks-tab';

/** Shows a title as an icon, or as an animation if it has one. */
export function showTitle(com: Component, { icon, effectUrl = '' }: Look): void {
  com.tm('loader_effect').icon = effectUrl;
  com.tm('loader_icon').icon = effectUrl ? '' : ResourceMgr.handlePath(icon);
}
