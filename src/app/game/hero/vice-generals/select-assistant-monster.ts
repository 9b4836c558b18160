/*
 * Lists the unassigned vice generals of one kind and lets the player mark up to `needNum` of them.
 * The caller passes in its present selection, which is copied into the set `chosen`; taps change
 * that set and then redraw the marks and the counter. The caller's own selection stays as it is
 * until the confirm button hands the new ids to `choose` and closes the panel.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { AssistantMonster } from './assistant-monster';
import { ViewFuJiangItem } from './view-fu-jiang-item';

interface FodderParams {
  /** Kind of the vice generals to list. */
  refId: number;
  /** Unique ids that are already selected. */
  tlUid: readonly Int64[];
  /**
   * An upper limit: `confirm` also accepts fewer, even none.
   */
  needNum: number;
  choose(chosen: readonly Int64[]): void;
}

/** Lets the player select the vice generals that an upgrade consumes. */
export class SelectAssistantMonster extends GamePanelProxy<FodderParams> {
  override getUIClass = () => PanelSelectAssistantMonster;
  override getUrl = () => 'ui://武将副将/组件_武将副将_选择材料';
}

class PanelSelectAssistantMonster extends GamePanel<SelectAssistantMonster> {
  /**
   * Holds unique ids rather than cells, because a virtual list reuses its cells for other entries.
   */
  private chosen = new Set<Int64>();

  override init({ refId, tlUid }: FodderParams): void {
    const { com } = this;
    const { ModelAssistantMonster } = DI.ModelMgr;
    // Leaving out assigned vice generals also keeps the one being upgraded off the list while a
    // hero has him.
    const alike = ModelAssistantMonster.tlAssistantMonster.filter(
      general => general.refId === refId && !general.hadPutOn,
    );
    // Lowest levels first.
    alike.sort((left, right) => left.level - right.level);
    // Drops ids that are no longer listed, for example after an upgrade consumed them. They would
    // otherwise fill places without a cell in which to deselect them.
    this.chosen = new Set(tlUid.filter(id => alike.some(({ uniqueId }) => uniqueId === id)));
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showGeneral);
    list.update(alike);
    com.setSelectedPage('有无', alike.length > 0);
    com.tm('btn_sure').setClick(this.confirm, this);
    this.showCount();
  }

  private showGeneral(_index: number, cell: Component, { uniqueId, refId, level }: AssistantMonster): void {
    cell.tm('com_icon', ViewFuJiangItem).updateByRefId(refId, level);
    // Set for unmarked entries too, since a reused cell may still show the mark of another one.
    cell.setSelectedPage('选中', this.chosen.has(uniqueId));
    cell.tm('按钮_长按点击').setClick(() => this.choose(uniqueId));
  }

  private choose(id: Int64): void {
    const { needNum } = this.proxy.initParams;
    // `delete` returns true if the id was selected, so the same tap deselects. With `needNum` 1
    // and A selected, a tap on B shows the tip; after a tap on A, B can be added.
    if (!this.chosen.delete(id)) {
      if (this.chosen.size < needNum) this.chosen.add(id);
      else DI.showTipFW('所选副将已足够');
    }
    this.com.tm('list', List).refreshVirtualList();
    this.showCount();
  }

  private showCount(): void {
    this.com
      .tm('lb_select', Label)
      .setVar('select', this.chosen.size)
      .setVar('need', this.proxy.initParams.needNum)
      .flushVars();
  }

  private confirm(): void {
    this.proxy.initParams.choose([...this.chosen]);
    this.unload();
  }
}
