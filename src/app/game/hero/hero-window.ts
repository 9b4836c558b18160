/*
 * Fills a given component with a hero's camp background, portrait and translated name.
 */
import { DI } from '#app/controller/di';
import { largePortrait } from '#app/widgets/heroes/large-portrait';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** Shows a hero in front of his camp's background. Requires the tables `campBgRef` and `skinRef`. */
export function showHeroWindow(com: Component, monsterRefId: number, skinRefId = 0): void {
  const { RefMgrmonsterRef, RefMgrcampBgRef } = DI.Ref;
  const row = RefMgrmonsterRef.getRef('refId', monsterRefId);
  // A missing hero row is looked up as camp 0, and a missing background row leaves an empty string
  // for `handlePath`.
  const ground = RefMgrcampBgRef.getRef('camp', row?.camp ?? 0)?.campHeroBg;
  com.tm('com_art.scene').icon = ResourceMgr.handlePath(ground ?? '');
  com.tm('com_art.img_hero').icon = largePortrait(monsterRefId, skinRefId);
  com.tm('lb_name').text = FW.G_W(row?.name ?? '');
}
