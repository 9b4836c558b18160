import type { Container } from 'pixi.js';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { sheetsInUse } from '#platform/look/drawings/shared-sheets';
import { frames, slowFrames, timers } from '#platform/time/time';
import { root } from '#platform/ui/ui-root';

/** Counts what a screen could leave behind. The counts after closing it must equal those before opening it. */
export function countLeftovers() {
  return {
    frames: frames.size + slowFrames.size,
    timers: timers.size,
    listeners: FW.FWEvent.eventProxy.size + UIMgr.instance.eventProxy.size,
    objects: countObjects(root.view),
    drawings: sheetsInUse(),
  };
}

function countObjects({ children }: Pick<Container, 'children'>): number {
  return children.reduce((sum, child) => sum + countObjects(child), 1);
}
