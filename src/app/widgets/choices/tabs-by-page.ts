import type { AnyView } from '#framework/ui/ui-base';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';

/**
 * Adds tabs to a window. Its buttons switch between them through the controller 分页:
 *
 * ```ts
 * override init(): void {
 *   addTabsByPage(this, XuzhouRank, XuzhouRankPreview); // in the order of the pages
 * }
 * ```
 */
export function addTabsByPage({ com, proxy }: AnyView, ...tabs: ProxyClass[]): void {
  const pages = com.tmc('分页');
  const show = () => void proxy.switchTab(tabs[pages.selectedIndex]);
  for (const tab of tabs) proxy.addTab(tab);
  pages.onChanged(show);
  show();
}
