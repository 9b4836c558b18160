/*
 * Adds up the attributes of a hero's beads and lists the totals. The constructor sets up the rows
 * once, and show() computes the sums anew from the view's current guard.
 */
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { LayerJewelFourGuard } from './four-guard';

/** What the beads of a hero give him together. */
export class GuardOverview {
  constructor(private readonly view: LayerJewelFourGuard) {
    view.com
      .tm('list_attr', List)
      .init(undefined, (_index, row: Component, [name, value]: [string, number]) => {
        row.tm('ld_icon').icon = `属性_${name}`;
        row.tm('文本_描述').text = FW.G_W(name);
        row.tm('文本_加成').text = String(value);
      });
  }

  show(): void {
    const { com, guard } = this.view;
    const sums = new Map<string, number>();
    for (const { attributeRefId, attributeValue } of guard?.attribute ?? []) {
      const name = DI.Ref.RefMgrpreciousBeadAttributeRef.getRef('refId', attributeRefId)?.name ?? '';
      // Sums go by name, not by id: two attributes of the same name with 30 and 20 become one row
      // with 50.
      sums.set(name, (sums.get(name) ?? 0) + attributeValue);
    }
    com.setSelectedPage('属性加成', sums.size > 0);
    // Shorter names come first. Names of equal length keep the order in which they were met.
    com.tm('list_attr', List).update([...sums].sort(([left], [right]) => left.length - right.length));
  }
}
