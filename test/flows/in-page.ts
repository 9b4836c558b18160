/** Finds and reads objects of the running client for tests: in the browser's page or in the same process. */
import { DI } from '#app/controller/di';
import { UIMgr } from '#framework/ui/ui-mgr';
import { isDrawing } from '#platform/look/drawings/draw-queue';
import { stage } from '#platform/stage/stage';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';

/**
 * Returns the point of the page at which a player could tap an object. `undefined` while it is missing, hidden or
 * covered, and shortly after something new has appeared at the point of the last tap.
 *
 * @param path - class name of a screen's proxy and the names down to the object: `Login.btn_login`. Rows of lists have
 *   numbers: `BattleFail.list_way#0`
 */
export function findPlace(path: string): { x: number; y: number } | undefined {
  const object = findObject(path);
  if (!object || !isSeen(object)) return undefined;
  const { x, y } = object.localToGlobal(object.width / 2, object.height / 2);
  const isOnTop = [...(root.hitTest(x, y)?.selfAndParents() ?? [])].includes(object);
  const { scale, left, top } = stage.view;
  return isOnTop && !root.isTooSoon(x, y) ? { x: left + x * scale, y: top + y * scale } : undefined;
}

/** Text of a visible object. */
export function readText(path: string): string | undefined {
  const object = findObject(path);
  return object && isSeen(object) ? object.text : undefined;
}

/** All visible texts, from back to front. */
export function readAll(from: UIObject = root): string[] {
  if (!from.shown) return [];
  if (from instanceof Label) return [from.text];
  return from instanceof Component ? from.children.flatMap(child => readAll(child)) : [];
}

/** Whether all requested pictures have been drawn. */
export const isDrawn = (): boolean => !isDrawing();

/** Checks for a text in each of the next frames, because some texts are only visible for a second. */
export async function hasRead(words: string, frames: number): Promise<boolean> {
  for (let frame = 0; frame < frames; frame++) {
    if (readAll().some(text => text.includes(words))) return true;
    await new Promise(requestAnimationFrame);
  }
  return false;
}

/** Point that the guide wants tapped next, or `undefined`. */
export function findGuidance(): { x: number; y: number } | undefined {
  const { scale, left, top } = stage.view;
  const hand = (root.find('guideRoot') as Component | undefined)?.children
    .filter(layer => layer.find('btn_guide')?.shown)
    .map(layer => layer.find('com_hand')!)[0];
  // A closing screen ignores taps.
  const upper = UIMgr.instance.getAllRunning().at(-1);
  const isTalking =
    upper?.className === 'GuideDialog' || readAll().some(text => text.includes('点击任意处继续'));
  const isWaiting = isTalking && upper?.isLoad && upper.ui?.isEnter;
  const point = hand ?? (isWaiting ? { x: 360, y: 1200 } : undefined);
  return point && { x: left + point.x * scale, y: top + point.y * scale };
}

/** Whether all mandatory sections of the guide are done. */
export function isGuideOver(): boolean {
  const sections = DI.Ref.RefMgrguideSectionRef.getRefAll().filter(({ force }) => force !== 2);
  const isFinished = sections.every(({ id }) => DI.ModelMgr.ModelGuide.getIsFinish(id));
  return isFinished && DI.CtrlMgr.CtrlGuide.isFinishAll();
}

/** The object at a path as in `findPlace`, visible or not. */
export function findObject(path: string): UIObject | undefined {
  const [screen, ...parts] = path.replaceAll('#', '.#').split('.');
  let object: UIObject | undefined = UIMgr.instance.getProxyByName(screen)?.ui?.com;
  for (const part of parts) {
    const row =
      part.startsWith('#') && object instanceof Component ? object.children[+part.slice(1)] : undefined;
    object = row ?? object?.find(part);
  }
  return object;
}

function isSeen(object: UIObject): boolean {
  const lineage = [...object.selfAndParents()];
  return lineage.at(-1) === root && lineage.every(({ shown, alpha }) => shown && alpha > 0);
}
