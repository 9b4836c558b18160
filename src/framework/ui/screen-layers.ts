import { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';
import type { AnyView } from './ui-base';
import { UIMgrConfig } from './ui-mgr-config';
import { UIOrder } from './ui-order';

/** Stacks the open views, hides covered ones and dims everything below a dialog. */
export class ScreenLayers {
  /** Contains the containers of all views. */
  readonly gcomponent = new Component();

  constructor() {
    this.gcomponent.name = 'UIMgr';
    this.gcomponent.sortingOrder = UIOrder.Layer;
    this.gcomponent.toFullCenterParent(root);
  }

  /** @param views - the lowest first */
  arrange(views: readonly AnyView[]): void {
    const seen = drawnViews(views);
    for (const view of views) {
      view.proxy.setCovered(!seen.includes(view));
      view.updateVisible();
    }
    const dimmed = seen.findLast(view => view.proxy.isVisible && view.getHasBackground());
    const background = this.dimBelow(dimmed);
    const ordered = seen.flatMap(view => (view === dimmed ? [background, view.container] : [view.container]));
    for (const [index, object] of ordered.entries()) object.sortingOrder = index + 1;
  }

  private dimBelow(dialog: AnyView | undefined): Component {
    const background = UIMgrConfig.instance.getBackground();
    background.visible = !!dialog;
    if (!dialog) return background;
    background.toFullCenterParent(this.gcomponent);
    background.setClick(dialog.onBackgroundClick, dialog);
    return background;
  }
}

/** Returns the views that are drawn. A full screen hides those below it. */
function drawnViews(views: readonly AnyView[]): AnyView[] {
  const isThere = ({ isEnter, proxy }: AnyView) => isEnter && proxy.isVisibleExcludeFull;
  const full = views.findLastIndex(view => isThere(view) && view.getIsFull());
  const hidesEverything = full >= 0 && views[full].whenFullEffectEverything();
  const staysUnderFull = (view: AnyView) => !hidesEverything && !view.isFullEffectShow();
  const uncovered = views.filter((view, index) => index >= full || staysUnderFull(view));
  const lowest = uncovered.findLastIndex(view => isThere(view) && view.whenFullEffectEverything());
  return uncovered.slice(Math.max(lowest, 0));
}
