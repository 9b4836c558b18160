/*
 * Shows which core a reset would give and sends the request once the player confirms. The level
 * serves only the display and the preview of the core, while the request names just the hero and
 * the equipment type.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdEquipmentType } from '#app/generated/enums';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';
import { EquipRefine } from './equip-refine';
import { LuckyOption } from './lucky-option';
import { coreKind } from './refine-cores';

interface RefineResetParams {
  monsterUniqueId: Int64;
  type: CmdEquipmentType;
  level: number;
}

/** Popup to reset the refining of a slot. The player keeps it as a core for another hero. */
export class EquipRefineReset extends GameLayerProxy<RefineResetParams> {
  override getUIClass = () => LayerEquipRefineReset;
  override getUrl = () => 'ui://装备精炼/组件_精炼重置';
}

class LayerEquipRefineReset extends GameLayer<EquipRefineReset> {
  override readonly closesForOthers = true;

  override init({ type, level }: RefineResetParams): void {
    const { com } = this;
    com.tm('lb_level').text = StringUtil.format(FW.G_W('{0}级'), level);
    const list = com.tm('list', List);
    list.of(ViewGoods).init(this, (_index, cell, refId: number) => cell.updateByRefId(refId));
    // The core's `refId` follows from type and level, so it can be shown before the reset has
    // happened.
    list.update([coreKind({ type, level })]);
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(this.reset, this);
  }

  private async reset(): Promise<void> {
    // Read before `unload`, so the request doesn't depend on the parameters of a closed popup.
    const { monsterUniqueId, type } = this.proxy.initParams;
    this.unload();
    // Which charms are offered depends on the slot's level, so a choice made for the old level is
    // dropped. This happens before the request and stays so even if that fails.
    EquipRefine.opt = LuckyOption.none;
    await DI.ModelMgr.ModelHero.requestEquipRefineReset(monsterUniqueId, type);
  }
}
