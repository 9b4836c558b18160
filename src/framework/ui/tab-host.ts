import { ScriptObject } from '../script-object';
import type { AnyProxy, OpenArguments, ParamsOf, ProxyClass } from './ui-base-proxy';

/** Distinguishes tabs of the same class, for example by day. */
type TabSuffix = string | number;

/**
 * The tabs of a screen, managed by its proxy. A tab's view is created when the tab is first shown, and kept until the
 * screen closes.
 *
 * ```ts
 * for (const day of days) this.proxy.addTab(GoalDay, { day }, day);
 * this.proxy.switchTab(GoalDay, today);
 * ```
 */
export abstract class TabHost extends ScriptObject {
  /** All tabs by name. */
  readonly tmTab = new Map<string, AnyProxy>();
  /** The selected tab. Its view may still be loading. */
  tabProxy: AnyProxy | undefined;
  /** Incremented with every change, so that the view notices it. */
  tabModifyIndex = 0;

  /** Name of the tab that `switchDefaultTab` shows. */
  getDefaultTabName(): string | undefined {
    return undefined;
  }

  addTab<Type extends ProxyClass>(
    type: Type,
    ...[params, suffix]: [...params: OpenArguments<ParamsOf<InstanceType<Type>>>, suffix?: TabSuffix]
  ): InstanceType<Type> {
    const tab = this.getTab(type, suffix) ?? (new type() as InstanceType<Type>);
    tab.parent = this as unknown as AnyProxy;
    tab.initParams = params;
    tab.isNeedDestroyed = true;
    this.tmTab.set(tabName(type, suffix), tab);
    this.tabModifyIndex++;
    return tab;
  }

  getTab<Type extends ProxyClass>(type: Type, suffix?: TabSuffix): InstanceType<Type> | undefined {
    return this.tmTab.get(tabName(type, suffix)) as InstanceType<Type> | undefined;
  }

  removeTab(type: ProxyClass, suffix?: TabSuffix): void {
    this.drop(tabName(type, suffix));
  }

  removeAllTabs(): void {
    for (const name of this.tmTab.keys()) this.drop(name);
  }

  /** Shows a tab and returns its proxy, or `undefined` if there is no such tab. */
  switchTab<Type extends ProxyClass>(type: Type, suffix?: TabSuffix): InstanceType<Type> | undefined {
    return this.show(tabName(type, suffix)) as InstanceType<Type> | undefined;
  }

  switchDefaultTab(): AnyProxy | undefined {
    return this.show(this.getDefaultTabName());
  }

  getRunningTab(): AnyProxy | undefined {
    return this.tabProxy;
  }

  getTabMap(): ReadonlyMap<string, AnyProxy> {
    return this.tmTab;
  }

  getTabModifyIndex(): number {
    return this.tabModifyIndex;
  }

  private show(name = ''): AnyProxy | undefined {
    const tab = this.tmTab.get(name);
    if (!tab) return undefined;
    if (tab !== this.tabProxy) this.log('showLoading:tab');
    this.tabProxy = tab;
    this.tabModifyIndex++;
    return tab;
  }

  private drop(name: string): void {
    const tab = this.tmTab.get(name);
    if (!tab) return;
    this.tmTab.delete(name);
    this.tabModifyIndex++;
    if (this.tabProxy === tab) this.tabProxy = undefined;
    // If there is a view, it destroys the proxy when it closes.
    if (!tab.ui) tab.destroy();
  }
}

/** Returns `GoalDay`, or `GoalDay:3` with a suffix. */
function tabName({ __cname }: ProxyClass, suffix: TabSuffix = ''): string {
  return suffix === '' ? __cname : `${__cname}:${suffix}`;
}
