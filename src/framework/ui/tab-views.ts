import type { Component } from '#platform/ui/component';
import { FW } from '../fw';
import { showDrawn } from './pending-views';
import type { AnyView } from './ui-base';
import type { AnyProxy } from './ui-base-proxy';
import { closeView, createView, openView } from './view-steps';

/** The child of a screen's component that its tabs fill. Without one they lie over the whole screen. */
const tabRoom = 'tabPage';

/** The tab pages of a view, which follow the tabs that its proxy names. */
export class TabViews {
  /** The page that is shown. */
  running: AnyView | undefined;

  private readonly views = new Map<AnyProxy, AnyView>();
  private seenIndex = 0;

  constructor(private readonly owner: AnyView) {}

  /** Asks for the pages to follow the proxy's tabs when these have changed. It waits for its turn among screens. */
  sync(force = false): void {
    const { proxy, taskQueue } = this.owner;
    if (!force && proxy.tabModifyIndex === this.seenIndex) return;
    this.seenIndex = proxy.tabModifyIndex;
    void taskQueue.queue(this, this.follow);
  }

  update(elapsed: number): void {
    for (const view of this.views.values()) view.updateWrap(elapsed);
  }

  /** Leaves the page that is shown. One that can't end properly holds up neither the next nor its screen. */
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
        await showDrawn(view);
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
    const view = createView(tab, (com.find(tabRoom) as Component | undefined) ?? container);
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
