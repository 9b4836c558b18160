import { DI } from '#app/controller/di';
import type { AppLayer } from '#framework/ui/app-layer';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import type { ClickParams } from './commands';
import type { Focus } from './guide-overlay';

type View = Pick<AppLayer, 'com' | 'getGuideCom'> & Partial<Pick<AppLayer, 'getCloseBtn'>>;

/** Target of a step, on a screen or on its open tab. */
export function getGObject(params: ClickParams, names = params.tlTlName): UIObject | undefined {
  const view = UIMgr.instance.getProxyByName(params.cname)?.ui;
  const views = [view?.runingTab, view].filter(found => found?.isInit) as View[];
  return views.map(one => findOn(one, params, names)).find(found => found);
}

function findOn(view: View, params: ClickParams, names: ClickParams['tlTlName']): UIObject | undefined {
  if (names) return names.map(way => follow(view.com, way)).find(found => found);
  return params.comType === 'close' ? view.getCloseBtn?.() : view.getGuideCom(params);
}

/** Finds a descendant by a path of names. `#0` is the first row of a list. */
function follow(from: UIObject, names: readonly string[]): UIObject | undefined {
  return names.reduce<UIObject | undefined>((at, name) => {
    const row = /^#(\d+)$/.exec(name);
    return row && at instanceof Component ? at.children[Number(row[1])] : at?.find(name);
  }, from);
}

/** An object's area in screen coordinates. */
export function focusOf(object: UIObject): Focus {
  const corners = [object.localToGlobal(0, 0), object.localToGlobal(object.width, object.height)];
  const [from, to] = corners;
  return {
    x: (from.x + to.x) / 2,
    y: (from.y + to.y) / 2,
    width: Math.abs(to.x - from.x),
    height: Math.abs(to.y - from.y),
  };
}

/** Whether the player could press an object: it is visible, and nothing but the guide covers it. */
export function canBePressed(object: UIObject): boolean {
  if (object.destroyed) return false;
  const { x, y } = focusOf(object);
  const hit = behindGuide(() => root.hitTest(x, y));
  return [...(hit?.selfAndParents() ?? [])].includes(object);
}

/** Simulates a tap on an object. */
export function press(object: UIObject): void {
  const { x, y } = focusOf(object);
  behindGuide(() => {
    root.pointerDown(guideFinger, x, y);
    root.pointerUp(guideFinger, x, y);
  });
}

/** Pointer id that no real touch has. */
const guideFinger = -1;

/** Calls a function while the guide's layer ignores touches. */
function behindGuide<Result>(act: () => Result): Result {
  const { guideRoot } = DI;
  if (!guideRoot) return act();
  guideRoot.touchable = false;
  try {
    return act();
  } finally {
    guideRoot.touchable = true;
  }
}
