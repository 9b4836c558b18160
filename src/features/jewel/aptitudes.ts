import { DI } from '#app/controller/di';
import { CmdPreciousBeadAttributeState } from '#app/generated/enums';
import type { CmdPreciousBeadAttribute, CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Aptitude, everyClass } from './bead-effects';

/** Attribute of a bead, together with its table row. */
export interface BeadAptitude extends CmdPreciousBeadAttribute {
  row: RefRow<'preciousBeadAttributeRef'>;
}

/** Returns the attributes of a bead, in the order in which the bead has them. */
export function aptitudesOf({ attribute }: Pick<CmdPreciousBeadVO, 'attribute'>): BeadAptitude[] {
  return attribute.flatMap(each => {
    const row = DI.Ref.RefMgrpreciousBeadAttributeRef.getRef('refId', each.attributeRefId);
    return row ? { ...each, row } : [];
  });
}

/** Returns the fixed attribute, which grows with the bead. */
export function fixedOf(bead: Pick<CmdPreciousBeadVO, 'attribute'>): BeadAptitude | undefined {
  return aptitudesOf(bead).find(({ row }) => row.type === Aptitude.fixed);
}

export function isEmpty({ attributeState }: CmdPreciousBeadAttribute): boolean {
  return attributeState === CmdPreciousBeadAttributeState.BEAD_NULL;
}

/** Sorts the fixed attribute first, then the others by grade. Empty ones come last. */
export function compareAptitudes(left: BeadAptitude, right: BeadAptitude): number {
  return (
    Number(isEmpty(left)) - Number(isEmpty(right)) ||
    left.row.type - right.row.type ||
    right.row.attributeOrder - left.row.attributeOrder
  );
}

/** Returns how close an extra attribute of a high grade is to its maximum, from 0 to 1. 0 for all other attributes. */
export function closeness({ attributeValue, row }: BeadAptitude): number {
  const isHigh = row.type === Aptitude.extra && [3, 4].includes(row.attributeOrder);
  return isHigh ? attributeValue / (row.randomMaxVal || row.fixedVal) : 0;
}

/** Shows an attribute in a row of `组件_宝珠_四象守护_资质`. Dims it if it has no effect on heroes of `heroClass`. */
export function showAptitude(row: Component, aptitude: BeadAptitude, heroClass?: number): void {
  const { name, type, attributeOrder, monsterType } = aptitude.row;
  const share = closeness(aptitude);
  const isForOthers = !!heroClass && ![everyClass, heroClass].includes(monsterType);
  row.setSelectedIndex('类型', type === Aptitude.fixed ? 0 : 1);
  row.setSelectedIndex('品质', attributeOrder);
  row.tm('文本_描述').text = FW.G_W(name);
  row.tm('文本_加成').text = isEmpty(aptitude) ? '' : String(aptitude.attributeValue);
  row.setSelectedIndex('极品', share >= 1 ? 2 : Number(share > 0.9));
  row.setSelectedPage('职业', isForOthers || isEmpty(aptitude));
}
