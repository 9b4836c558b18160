/*
 * Adapts the shared records panel to the adviser's log: the proxy picks the layout and layer, the
 * panel picks the record type and the sentence for a row. The base class loads the records and
 * calls `write`.
 */
import { GamePanelProxy } from '#app/base/game-panel';
import type { CmdCompomentRecord } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { escapeMarkup } from '#platform/text/markup';
import { goodsInRecord, LordRecordsPanel } from '../lord-records';
import { LordRecordType } from './lord-assist';

/** Log of the adviser's rewards. */
export class LordHelpRecord extends GamePanelProxy {
  override getUIClass = () => PanelLordHelpRecord;
  override getUrl = () => 'ui://城主府/组件_城主府_助力记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelLordHelpRecord extends LordRecordsPanel<LordHelpRecord> {
  protected override readonly type = LordRecordType.assist;

  protected override write({ nickname, reward }: CmdCompomentRecord): string {
    // The result is shown as markup, so the nickname is escaped first.
    return `${escapeMarkup(nickname)}${FW.G_W('获得')}${goodsInRecord(reward?.tlCmdGoods ?? [])}`;
  }
}
