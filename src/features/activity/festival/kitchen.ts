/*
 * The kitchen page of a festival, with one tab for making things and one for the tasks that yield
 * materials. Both tabs receive the festival itself as their parameter and read its type and tables
 * from there. The concrete festival supplies both tab classes.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { showPages } from '#app/game/festival/show-pages';
import { showEventTasks } from '#app/widgets/offers/show-event-tasks';
import { List } from '#platform/ui/list';
import type { FestivalCooking } from './cooking';
import type { Festival } from './festival';
import { inBrackets } from './lists';
import { FestivalPage, LayerFestivalPage } from './page';

/** What is cooked at the festival, and the tasks that bring what it needs. */
export abstract class FestivalKitchen extends FestivalPage {
  /**
   * A class and not an instance. It must be constructible without arguments, so an abstract base
   * such as `FestivalMaterials` doesn't fit and each festival names its own subclass.
   */
  abstract readonly cooking: (new () => FestivalCooking) & { readonly __cname: string };
  abstract readonly materials: (new () => FestivalMaterials) & { readonly __cname: string };

  override getUIClass = () => LayerFestivalKitchen;
}

class LayerFestivalKitchen extends LayerFestivalPage<FestivalKitchen> {
  protected override readonly page = 'JiaoZi';

  override init({ toPage }: { toPage?: number }): void {
    const { festival, cooking, materials } = this.proxy;
    const { canCook, hasMaterials } = festival;
    // Each tab has its own badge, so the player can see which of the two has something to do.
    const pages = [
      { name: '制作', key: 'btn_make', tab: cooking, params: festival, badges: [canCook] },
      { name: '材料', key: 'btn_get', tab: materials, params: festival, badges: [hasMaterials] },
    ];
    showPages(this, '页签', pages, toPage);
  }
}

/** The tasks of the day. */
export abstract class FestivalMaterials extends GameTabProxy<Festival> {
  override getUIClass = () => TabFestivalMaterials;
}

class TabFestivalMaterials extends GameTab<FestivalMaterials> {
  override enter({ type, tables }: Festival): void {
    showEventTasks(this, this.com.tm('list', List), type, tables.materials, inBrackets);
  }
}
