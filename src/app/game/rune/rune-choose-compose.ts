/*
 * Shows a list of runes to pick from and reports the picked ids as an event. The caller passes a
 * filter, a maximum and the runes already picked; `pickerFor` turns these into a `MaterialPicker`,
 * and the base class calls back to draw rows, the counter and the final selection. The event
 * carries the caller's `type`, because several screens may listen to it and each must recognise
 * its own answer.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MaterialChoice } from '#app/widgets/choices/material-choice';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import type { Rune } from './rune';
import { runeMaterials } from './rune-materials';
import type { RuneChooseComposeType } from './rune-operations';

/**
 * What the caller decides about a selection. The filter gets each rune of the player, equipped
 * ones included, so it has to reject those itself if they are unwanted.
 */
interface RuneChooseComposeParams {
  type: RuneChooseComposeType;
  /** Runes that are already selected. */
  chooseUniqueIds: readonly Int64[];
  /** Returns whether a rune can be selected. */
  oderFun(rune: Rune): boolean;
  /** Maximum number of runes. */
  totalNum: number;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected runes. */
    [DIEventType.RUNE_CHOOSE_COMPOSE_CB]: [type: RuneChooseComposeType, runeUniqueIds: readonly Int64[]];
  }
}

/** Lets the player select runes. Dispatches `RUNE_CHOOSE_COMPOSE_CB` with the selection. */
export class RuneChooseCompose extends GameLayerProxy<RuneChooseComposeParams> {
  override getUIClass = () => LayerRuneChooseCompose;
  override getUrl = () => 'ui://装备天命工坊/组件_选择天命';
}

class LayerRuneChooseCompose extends MaterialChoice<RuneChooseComposeParams, Rune> {
  protected override pickerFor({ chooseUniqueIds, oderFun, totalNum }: RuneChooseComposeParams) {
    // A function rather than a list, so each call filters the model's current runes.
    const candidates = () => DI.ModelMgr.ModelRune.Runes.filter(oderFun);
    this.com.setSelectedPage('有无', candidates().length > 0);
    // Compares with the first picked rune: if that has order 4, a rune of order 5 is refused with
    // the text. With nothing picked, or a maximum of 1, there is nothing to match.
    const clash = ({ order }: Rune, [first]: readonly Rune[]) =>
      totalNum > 1 && first && first.order !== order ? '只能选取同品质天命' : undefined;
    return new MaterialPicker(runeMaterials, { candidates, max: totalNum, conflict: clash }, chooseUniqueIds);
  }

  protected override showPiece(row: Component, { runeRefId }: Rune): void {
    row.tm('com_icon', ViewGoods).updateByRefId(runeRefId);
  }

  protected override showCount(picked: number, most: number): void {
    this.com.tm('lb_select', Label).setVar('select', picked).setVar('need', most).flushVars();
  }

  protected override take(ids: readonly Int64[]): void {
    // Just announces the ids. What happens with them is up to the listener that knows this `type`.
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_CHOOSE_COMPOSE_CB, this.proxy.initParams.type, ids);
  }
}
