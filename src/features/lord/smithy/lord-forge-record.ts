/*
 * Turns each forging record into one line of text for the shared records panel, which it supplies
 * with a record type and a write() method. A record's goods are used twice: those found in the
 * gear table are named as forged pieces, and what getTlReward returns for the same goods is listed
 * as the yield of splitting.
 */
import { GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdCompomentRecord } from '#app/generated/messages';
import { Utils } from '#app/utils/utils';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { LordRecordType } from '../aid/lord-assist';
import { goodsInRecord, LordRecordsPanel } from '../lord-records';

/** Log of forged pieces, with the goods from those that were split. */
export class LordForgeRecord extends GamePanelProxy {
  override getUIClass = () => PanelLordForgeRecord;
  override getUrl = () => 'ui://城主府/组件_城主府_打造记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelLordForgeRecord extends LordRecordsPanel<LordForgeRecord> {
  protected override readonly type = LordRecordType.forging;

  protected override write({ reward }: CmdCompomentRecord): string {
    const goods = reward?.tlCmdGoods ?? [];
    // Goods without a row in the gear table have no name here, and the empty array makes flatMap
    // drop them.
    const pieces = goods.flatMap(({ refId }) => nameOfPiece(refId) ?? []);
    const remains = DI.ModelMgr.ModelLord.getTlReward(goods);
    const parts = [
      pieces.length ? `${FW.G_W('打造出')}${pieces.join('、')}` : '',
      remains.length ? `${FW.G_W('分解得')}${goodsInRecord(remains)}` : '',
    ];
    // Removes an empty half, so the comma appears only between two filled ones. A record with
    // neither gives an empty string.
    return parts.filter(part => part).join('，');
  }
}

function nameOfPiece(refId: number): string | undefined {
  const row = DI.Ref.RefMgrcompomentRef.getRef('refId', refId);
  // The colour comes from the piece's order, and the markup is left for the text component to
  // interpret.
  return row && `[color=${Utils.getItemColor(row.order)}]${FW.G_W(row.name)}[/color]`;
}
