import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { AnyView } from '#framework/ui/ui-base';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';

interface Page {
  /** As the controller calls it. */
  name: string;
  tab: ProxyClass;
  /** What the tab is opened with. */
  params?: unknown;
  /** The key that leads to it. */
  key: string;
  badges?: readonly RedDotType[];
}

/**
 * Lets the keys of a screen change the tab that fills it, and lights their badges. To be called in `init`.
 *
 * ```ts
 * showPages(this, '分页', [
 *   { name: '龙舟竞渡', key: '龙舟竞渡', tab: DuanWuShipRun, badges: [RedDotType.RDDuanWuShipRun] },
 *   …
 * ]);
 * ```
 *
 * @param first - the place of the page to begin with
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
