import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import type { Look } from './looks-tab';

/** Shows a title: a picture, or what moves in place of it. */
export function showTitle(com: Component, { icon, effectUrl = '' }: Look): void {
  com.tm('loader_effect').icon = effectUrl;
  com.tm('loader_icon').icon = effectUrl ? '' : ResourceMgr.handlePath(icon);
}
