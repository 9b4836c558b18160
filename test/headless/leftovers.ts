import type { Container } from 'pixi.js';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { sheetsInUse } from '#platform/look/drawings/shared-sheets';
import { frames, slowFrames, timers } from '#platform/time/time';
import { root } from '#platform/ui/ui-root';

/** Counts what a screen may leave behind: the numbers are the same before it opens and after it has closed. */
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
