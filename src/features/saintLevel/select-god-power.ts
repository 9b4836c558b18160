/*
 * Lets the player pick one row of `godPowers()` and announces its id with the event
 * `GOD_POWER_SELECT`. The panel returns nothing to its opener, so whoever needs the choice must
 * listen for that event. The select button closes the panel whether or not a row was selected.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { godPowers, showGodPower } from './god-powers';

/**
 * Merges the payload into the event centre's types, so that dispatching this event is checked for
 * a single number.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.GOD_POWER_SELECT]: [refId: number];
  }
}

/** Selects the god power to receive. Can be opened with the current selection. */
export class SelectGodPower extends GamePanelProxy<number | undefined> {
  override getUIClass = () => PanelSelectGodPower;
  override getUrl = () => 'ui://祭神/组件_祭神_神力选择';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelSelectGodPower extends GamePanel<SelectGodPower> {
  override readonly tables = ['saintConfigRef'] as const;

  override init(chosen: number | undefined): void {
    const { com } = this;
    const powers = godPowers();
    const list = com.tm('list', List);
    list.init(undefined, (_index, row: Component, refId: number) => showGodPower(row, refId, 0));
    list.update(powers);
    // `undefined` and 0 select nothing, and neither does an id that isn't in the list, for which
    // `indexOf` gives -1.
    list.selectedIndex = chosen ? powers.indexOf(chosen) : -1;
    com.tm('btn_select').setClick(() => {
      // Index -1 reads `undefined`, so no event is sent without a selection.
      const refId = powers[list.selectedIndex];
      if (refId) DI.DIEvent.dispatchEvent(DIEventType.GOD_POWER_SELECT, refId);
      this.unload();
    });
  }
}
