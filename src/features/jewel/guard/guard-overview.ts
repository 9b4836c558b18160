/*
 * Adds up the attributes in the hero's guard by name and lists the sums. It works from the guard
 * that the view has loaded, so it needs no request.
 */
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { LayerJewelFourGuard } from './four-guard';

type Sum = readonly [attribute: string, value: number];

/** Page with the sums of all attributes from a hero's beads. */
export class GuardOverview {
  private readonly list: List;

  constructor(private readonly view: LayerJewelFourGuard) {
    this.list = view.com.tm('list_attr', List);
    this.list.init(this, this.showSum);
  }

  private showSum(_index: number, row: Component, [name, value]: Sum): void {
    row.tm('ld_icon').icon = `属性_${name}`;
    row.tm('文本_描述').text = FW.G_W(name);
    row.tm('文本_加成').text = String(value);
  }

  show(): void {
    const { com, guard } = this.view;
    const sums = new Map<string, number>();
    for (const { attributeRefId, attributeValue } of guard?.attribute ?? []) {
      const name = DI.Ref.RefMgrpreciousBeadAttributeRef.getRef('refId', attributeRefId)?.name ?? '';
      // Different attribute ids can share a name, so 100 and 50 under one name become a single row
      // with 150.
      sums.set(name, (sums.get(name) ?? 0) + attributeValue);
    }
    com.setSelectedPage('属性加成', sums.size > 0);
    // Shorter names come first. The sort is stable, so names of equal length keep the order in
    // which they first occurred.
    this.list.update([...sums].sort(([left], [right]) => left.length - right.length));
  }
}
