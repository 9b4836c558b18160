/*
 * Shows the cost, the resulting goods and the pieces that are used up, and leaves the composing to
 * the caller's `cb`. The popup closes on cancel, or when `EQUIP_COMPOUND` reports that equipment
 * was composed.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGoods, CmdGoodsList } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { lossText } from '#app/widgets/choices/ask-before-loss';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { List } from '#platform/ui/list';
import type { Equip } from './equip';

interface EquipOneComposeParams {
  composeRef: RefRow<'composeRef'>;
  totalNum: number;
  /** Price in gold. */
  costNum: number;
  rewardGoods?: CmdGoodsList;
  /** Pieces that are used up. */
  consumed?: readonly Equip[];
  cb(goods: readonly CmdGoods[]): void;
}

/** Popup that asks for confirmation before all equipment of a type is composed. */
export class EquipOneComposeDialog extends GameLayerProxy<EquipOneComposeParams> {
  override getUIClass = () => LayerEquipOneComposeDialog;
  override getUrl = () => 'ui://装备天命工坊/组件_装备一键合成';
}

class LayerEquipOneComposeDialog extends GameLayer<EquipOneComposeDialog> {
  override readonly closesForOthers = true;

  override init({ costNum, rewardGoods, consumed = [], cb }: EquipOneComposeParams): void {
    const { com } = this;
    // Empty if there is no reward. The list and `cb` get this same array, so the caller receives
    // what the player saw.
    const goods = [...(rewardGoods?.tlCmdGoods ?? [])];
    const cost = `[img]ui://公用0/公用_图标_铜钱_小[/img]${BigNum.shortNumNew(costNum)}`;
    com.tm('lb_cost').text = `${FW.G_W('是否花费')}${cost}${FW.G_W('以及材料合成以下装备')}`;
    showGoods(com.tm('list_prop', List), goods);
    com.tm('lb_consumed').text = StringUtil.format(FW.G_W('消耗：{0}'), lossText(consumed.map(nameOf)));
    com.tm('btn_cancel').setClick(this.unload, this);
    // Doesn't unload the popup. `EquipForge` dispatches `EQUIP_COMPOUND` after a successful
    // answer, so a failed request leaves the popup open for another try.
    com.tm('btn_ok').setClick(() => cb(goods));
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.EQUIP_COMPOUND, this.unload);
  }
}

function nameOf({ ref }: Equip): string {
  // A piece without a `ref` has no name to show and yields the translation of an empty text.
  return FW.G_W(ref?.name ?? '');
}
