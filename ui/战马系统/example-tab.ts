/*
 * Opens the stable at a given tab by deriving a screen from BattleHorse.
 */
import { BattleHorse } from '#app/game/battle-horse/raising/horse-main';
import type { HorseTabProxy } from '#app/game/battle-horse/raising/horse-tab';
import { type OpenedExample, screenExample } from '#design/example';
import { prepareStable, rider } from './example-stable';

/** Example of the stable with another tab selected. */
export function tabExample(tab: new () => HorseTabProxy, page: string): OpenedExample {
  class StableAtTab extends BattleHorse {
    /**
     * Gives each tab's screen a name of its own.
     */
    static override __cname = `StableAt${tab.name}`;

    /**
     * Replaces the inherited init without calling it. `page` and `tab` must belong together, as
     * one sets the visible page and the other the tab's class.
     */
    override init(): void {
      this.ui!.com.setSelectedPage('标签', page);
      this.switchTab(tab as never);
    }
  }
  return screenExample(StableAtTab, { prepare: prepareStable, typical: rider });
}
