/*
 * Drives two cards, one for a worn bead and one for a bead from the bag, and remembers the
 * attribute chosen on each. The constructor wires both cards once, and show() redraws them from
 * the bead cache. A tap on a row goes through choose(), which stores the attribute id in the side,
 * redraws both cards and then tells the owner. The owning panel reads the ids back from the two
 * sides.
 */
import { DI } from '#app/controller/di';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { aptitudesOf, type BeadAptitude, closeness, compareAptitudes, isEmpty } from '../aptitudes';
import { Aptitude, perfectGrade } from '../bead-effects';

/** One of the two beads of an exchange, and its chosen attribute. 0 means none. */
interface Side {
  beadId: Int64;
  attributeId: number;
}

/** Two cards with one bead each. The beads change places, or one gives an attribute to the other. */
export class BeadExchange {
  /** Bead that a hero wears. Receives the attribute. */
  readonly worn: Side;
  /** Bead from the bag. Gives the attribute. */
  readonly other: Side;

  /** @param onChosen - called when the player chooses an attribute. Without it, attributes can't be chosen. */
  constructor(
    private readonly com: Component,
    beadIds: readonly [worn: Int64, other: Int64],
    private readonly onChosen?: () => void,
    attributeIds: readonly [taken: number, given: number] = [0, 0],
  ) {
    this.worn = { beadId: beadIds[0], attributeId: attributeIds[0] };
    this.other = { beadId: beadIds[1], attributeId: attributeIds[1] };
    // cardOf() compares with this.worn, so both sides must be assigned before its first call.
    this.cardOf(this.worn).setSelectedIndex('宝珠', 0);
    this.cardOf(this.other).setSelectedIndex('宝珠', 1);
    for (const side of [this.worn, this.other]) {
      const choose = (_index: number, _row: Component, aptitude: BeadAptitude) => this.choose(side, aptitude);
      this.cardOf(side).setSelectedPage('提示', !!onChosen);
      // The row renderer and the tap handler hold on to this very side object. Sides must
      // therefore be changed in place: a replaced object would leave the rows reading the old
      // attributeId.
      this.cardOf(side).tm('list', List).init(this, showRow(side), choose);
    }
  }

  show(): void {
    for (const side of [this.worn, this.other]) this.showSide(side);
  }

  /** Shows another bead from the bag. 0 shows none. */
  setOther(beadId: Int64): void {
    // The attribute is cleared because it was chosen on the former bead. This doesn't redraw, so
    // the caller has to follow with show().
    Object.assign(this.other, { beadId, attributeId: 0 });
  }

  beadOf({ beadId }: Side): CmdPreciousBeadVO | undefined {
    return beadId ? DI.CacheMgr.getCmdPreciousBeadVO(beadId) : undefined;
  }

  private cardOf(side: Side): Component {
    return side === this.worn ? this.com.tm('com_left', Component) : this.com.tm('com_right', Component);
  }

  private showSide(side: Side): void {
    const card = this.cardOf(side);
    const bead = this.beadOf(side);
    const kind = bead && DI.ModelMgr.ModelJewel.kindOf(bead);
    // Without a bead or its kind only this page changes. The texts and the list below keep their
    // former contents.
    card.setSelectedPage('选中', !!kind);
    if (!kind) return;
    card.tm('com_icon', ViewGoods).updateByVO(bead);
    card.tm('文本_名称').text = FW.G_W(kind.name);
    card.tm('文本_评分').text = StringUtil.format(FW.G_W('评分：{0}'), Math.floor(bead.score));
    card.setSelectedIndex('品质', kind.beadOrder);
    card.tm('list', List).update(aptitudesOf(bead).sort(compareAptitudes));
  }

  /**
   * Fixed attributes are refused on both sides, empty ones only on the giving side: an empty place
   * can receive an attribute but has none to give.
   */
  private choose(side: Side, aptitude: BeadAptitude): void {
    if (!this.onChosen) return;
    if (aptitude.row.type === Aptitude.fixed) {
      DI.showTipFW('不能传承固定资质');
    } else if (side === this.other && isEmpty(aptitude)) {
      DI.showTipFW('空属性无法继承');
    } else {
      side.attributeId = aptitude.attributeRefId;
      this.show();
      this.onChosen();
    }
  }
}

const showRow = (side: Side) => (_index: number, row: Component, aptitude: BeadAptitude) => {
  const { name, type, attributeOrder } = aptitude.row;
  // A perfect grade wins over closeness. Below it, a closeness of 0.95 earns the second label,
  // while exactly 0.9 earns none.
  const praise = attributeOrder === perfectGrade ? '(完美)' : closeness(aptitude) > 0.9 ? '(极品)' : '';
  row.tm('文本_描述').text = FW.G_W(name) + FW.G_W(praise);
  row.tm('文本_加成').text = String(aptitude.attributeValue);
  row.setSelectedPage('空属性', isEmpty(aptitude));
  row.setSelectedPage('选中', aptitude.attributeRefId === side.attributeId);
  row.setSelectedIndex('品质', attributeOrder);
  row.setSelectedIndex('类型', type === Aptitude.fixed ? 0 : 1);
};
