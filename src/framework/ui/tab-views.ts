import type { Component } from '#platform/ui/component';
import { FW } from '../fw';
import { showWhenDrawn } from './pending-views';
import type { AnyView } from './ui-base';
import type { AnyProxy } from './ui-base-proxy';
import { closeView, createView, openView } from './view-steps';

/** Name of the child that the tab pages fill. Without such a child they cover the whole screen. */
const tabParentName = 'tabPage';

/** The tab pages of a view. They follow the tabs of its proxy. */
export class TabViews {
  /** The visible page. */
  running: AnyView | undefined;

  private readonly views = new Map<AnyProxy, AnyView>();
  private seenIndex = 0;

  constructor(private readonly owner: AnyView) {}

  /**
   * Queues an update of the pages if the proxy's tabs have changed. It runs after screens that are still opening or
   * closing.
   */
  sync(force = false): void {
    const { proxy, taskQueue } = this.owner;
    if (!force && proxy.tabModifyIndex === this.seenIndex) return;
    this.seenIndex = proxy.tabModifyIndex;
    void taskQueue.queue(this, this.follow);
  }

  update(elapsed: number): void {
    for (const view of this.views.values()) view.updateWrap(elapsed);
  }

  /** Leaves the visible page. Errors are only reported, so that the next page and the screen aren't blocked. */
  async exit(): Promise<void> {
    await this.running?.exitWrap().catch(reportError);
  }

  async release(): Promise<void> {
    for (const view of [...this.views.values()]) await this.remove(view);
  }

  private async follow(): Promise<void> {
    const { isValid, isEnter, proxy } = this.owner;
    if (!isValid || !isEnter) return;
    const tabs = [...proxy.tmTab];
    for (const [tab, view] of [...this.views]) {
      if (!tabs.some(([, current]) => current === tab)) await this.remove(view);
    }
    if (this.running?.proxy === proxy.tabProxy) return;
    await this.exit();
    this.running?.updateVisible();
    this.running = undefined;
    const next = tabs.find(([, tab]) => tab === proxy.tabProxy);
    if (next) await this.show(...next);
  }

  private async show(name: string, tab: AnyProxy): Promise<void> {
    const { owner } = this;
    FW.showLoading('addTab');
    try {
      const view = this.views.get(tab) ?? this.create(tab);
      if (await openView(view)) {
        this.running = view;
        owner.onSwitchToTab(name);
        owner.proxy.onSwitchToTab(name);
        await showWhenDrawn(view);
      } else {
        this.views.delete(tab);
      }
    } finally {
      owner.log('removeLoading:tab');
      FW.removeLoading('addTab');
    }
  }

  private create(tab: AnyProxy): AnyView {
    const { com, container } = this.owner;
    const view = createView(tab, (com.find(tabParentName) as Component | undefined) ?? container);
    view.parent = this.owner;
    this.views.set(tab, view);
    return view;
  }

  private async remove(view: AnyView): Promise<void> {
    this.views.delete(view.proxy);
    if (this.running === view) this.running = undefined;
    await closeView(view);
  }
}
