import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { summedEffects } from '#app/game/hero/gear/gear-gain';
import type { CmdCompomentVO } from '#app/generated/messages';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { experienceRefId } from '../aid/lord-assist';

/** The lord's gear: worn pieces, and forged ones that he hasn't decided on. */
export class LordGear extends ModelBehavior {
  override readonly tables = ['compomentRef', 'attributeRef'] as const;

  getEquipList(): CmdCompomentVO[] {
    return DI.CacheMgr.getTlCmdCompomentVO();
  }

  /** Returns the first forged piece that the player has to wear or split. */
  getPendingEquip(): CmdCompomentVO | undefined {
    return this.getEquipList().find(({ on }) => !on);
  }

  /** Returns the piece worn in a slot, from 1 to 6. */
  getLordVOByType(type: number): CmdCompomentVO | undefined {
    const { RefMgrcompomentRef } = DI.Ref;
    return this.getEquipList().find(
      ({ on, refId }) => on && RefMgrcompomentRef.getRef('refId', refId)?.type === type,
    );
  }

  getBaseProps(piece: CmdCompomentVO): AttributeEffect[] {
    return GameConsts.mergeAttrsToList(summedEffects(effectsOf(piece, false)));
  }

  getSpecialProps(piece: CmdCompomentVO): AttributeEffect[] {
    return GameConsts.mergeAttrsToList(summedEffects(effectsOf(piece, true)));
  }

  /** Filters the goods from splitting gear: leaves out adviser experience and gear itself. */
  getTlReward(goods: readonly Goods[]): Goods[] {
    const { RefMgrcompomentRef } = DI.Ref;
    return goods.filter(
      ({ refId }) => refId !== experienceRefId && !RefMgrcompomentRef.getRef('refId', refId),
    );
  }

  /** Shows a type of gear in a cell. */
  setLordItem(item: Component, refId: number): void {
    const row = DI.Ref.RefMgrcompomentRef.getRef('refId', refId);
    if (!row) return;
    const cell = item.tm('com_item');
    cell.tm('img_icon').icon = ResourceMgr.handlePath(row.icon ?? '');
    cell.setSelectedIndex('品质', row.order - 1);
    cell.setSelectedPage('数量显示', true);
    cell.tm('lb_num').text = `${row.grade}${FW.G_W('阶')}`;
  }
}

function effectsOf({ tlCmdCompomentAttribute }: CmdCompomentVO, isSpecial: boolean): AttributeEffect[] {
  return tlCmdCompomentAttribute.filter(({ site }) => !!site === isSpecial).flatMap(({ info }) => info);
}
