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

/** What the lord wears, and what has left the forge and waits for his choice. */
export class LordGear extends ModelBehavior {
  override readonly tables = ['compomentRef', 'attributeRef'] as const;

  getEquipList(): CmdCompomentVO[] {
    return DI.CacheMgr.getTlCmdCompomentVO();
  }

  /** The first piece that waits for the lord to wear it or to split it. */
  getWaitingEquip(): CmdCompomentVO | undefined {
    return this.getEquipList().find(({ on }) => !on);
  }

  /** What he wears in a place, from 1 to 6. */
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

  /** What a player is shown of what splitting gear has brought. */
  getTlReward(goods: readonly Goods[]): Goods[] {
    const { RefMgrcompomentRef } = DI.Ref;
    return goods.filter(
      ({ refId }) => refId !== experienceRefId && !RefMgrcompomentRef.getRef('refId', refId),
    );
  }

  /** Fills a cell of the mansion with a kind of gear. */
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
