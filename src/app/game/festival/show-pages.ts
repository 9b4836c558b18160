import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { AnyView } from '#framework/ui/ui-base';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';

interface Page {
  /** Page of the controller. */
  name: string;
  tab: ProxyClass;
  /** Parameters of the tab. */
  params?: unknown;
  /** Button that opens the page. */
  key: string;
  badges?: readonly RedDotType[];
}

/**
 * Connects a screen's buttons to its tabs, and shows their badges. Call it in `init`.
 *
 * ```ts
 * showPages(this, '分页', [
 *   { name: '龙舟竞渡', key: '龙舟竞渡', tab: DuanWuShipRun, badges: [RedDotType.RDDuanWuShipRun] },
 *   …
 * ]);
 * ```
 *
 * @param first - index of the page to open first
 */
export function showPages(view: AnyView, controller: string, pages: readonly Page[], first = 0): void {
  const keys = view.com.tmc(controller);
  const show = () => {
    const page = pages.find(({ name }) => name === keys.selectedPage);
    if (page) view.proxy.switchTab(page.tab, page.name);
  };
  for (const { name, tab, params, key, badges } of pages) {
    view.proxy.addTab(tab, params, name);
    if (badges) showBadge(view, view.com.tm2(key), ...badges);
  }
  keys.setSelectedPage((pages[first] ?? pages[0]).name);
  keys.onChanged(show);
  show();
}
