/*
 * Joins the two halves of the kitchen in one page with tabs. Each fair supplies its own classes
 * for both tabs, and `LayerFairKitchen` hands them the `Fair` as parameters, so neither tab needs
 * to know the page around it.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { showPages } from '#app/game/festival/show-pages';
import { showEventTasks } from '#app/widgets/offers/show-event-tasks';
import { List } from '#platform/ui/list';
import type { FairCooking } from './cooking';
import type { Fair } from './fair';
import { inBrackets } from './lists';
import { FairPage, LayerFairPage } from './page';

/** The kitchen: one tab makes treats, the other lists the tasks that give materials. */
export abstract class FairKitchen extends FairPage {
  /**
   * Concrete classes, not instances; each must also have a static `__cname`.
   */
  abstract readonly cooking: (new () => FairCooking) & { readonly __cname: string };
  abstract readonly materials: (new () => FairMaterials) & { readonly __cname: string };

  override getUIClass = () => LayerFairKitchen;
}

class LayerFairKitchen extends LayerFairPage<FairKitchen> {
  protected override readonly page = 'JiaoZi';

  override init({ toPage }: { toPage?: number }): void {
    const { fair, cooking, materials } = this.proxy;
    const { canCook, hasMaterials } = fair;
    const pages = [
      { name: '制作', key: 'btn_make', tab: cooking, params: fair, badges: [canCook] },
      { name: '材料', key: 'btn_get', tab: materials, params: fair, badges: [hasMaterials] },
    ];
    showPages(this, '页签', pages, toPage);
  }
}

/** Daily tasks that give materials. */
export abstract class FairMaterials extends GameTabProxy<Fair> {
  override getUIClass = () => TabFairMaterials;
}

class TabFairMaterials extends GameTab<FairMaterials> {
  override enter({ type, tables }: Fair): void {
    showEventTasks(this, this.com.tm('list', List), type, tables.materials, inBrackets);
  }
}
