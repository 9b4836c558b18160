/*
 * Shows each trait of a rune beside its replacement and sends the confirmation when the player
 * agrees. `init` fills both lists through `showChange`, then wires the buttons. Nothing is changed
 * here: the answer to the request raises `RUNE_WASH_CONFIRM`, on which the recasting page redraws
 * itself.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type RuneTrait, showRuneTrait } from './show-rune';

type Change = readonly [now: RuneTrait, next: RuneTrait];

interface RuneWashConfirmParams {
  runeUniqueId: Int64;
  /** Attributes and skills, each with its replacement. */
  add: readonly Change[];
  skill: readonly Change[];
}

/** Asks for confirmation before the recast result replaces a rune's attributes and skills. */
export class RuneWashConfirm extends GameLayerProxy<RuneWashConfirmParams> {
  override getUIClass = () => LayerRuneWashConfirm;
  override getUrl = () => 'ui://装备天命工坊/组件_天命重铸确认';
}

class LayerRuneWashConfirm extends GameLayer<RuneWashConfirm> {
  override readonly closesForOthers = true;

  override init({ runeUniqueId, add, skill }: RuneWashConfirmParams): void {
    const { com } = this;
    // The keys are the names of the list components, so one loop body serves attributes and
    // skills.
    for (const [name, changes] of Object.entries({ list_add: add, list_skill: skill })) {
      const list = com.tm(name, List);
      list.init(this, this.showChange);
      list.update(changes);
      list.fitContent();
      list.visible = changes.length > 0;
    }
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => {
      // The dialog closes without waiting for the answer. If the request fails, no event is raised
      // and the recast result stays unsaved.
      void DI.ModelMgr.ModelRune.CmdRuneRefineConfirmReqMsg(runeUniqueId);
      this.unload();
    });
  }

  private showChange(_index: number, row: Component, [now, next]: Change): void {
    showRuneTrait(row.tm('com_before', Component), now, this.proxy);
    showRuneTrait(row.tm('com_after', Component), next, this.proxy);
  }
}
