/*
 * Lists the player's records of summons and purchases, filtered by two toggles. Entering the
 * screen or changing a toggle runs `load`, which sends a request without using its result. The
 * answer arrives as a `SAGE_RECORD` event instead, and `showRecords` sorts it and fills the list,
 * with `write` making the text of a line.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdShopRecord, CmdShopRecordListRspMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { fullNameOf } from '#app/widgets/goods/goods-facts';
import { showRecords } from '#app/widgets/trade/show-records';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { SageRecordType } from './sage-record-type';

const actionNames: Readonly<Record<number, string>> = {
  [SageRecordType.Summon]: '招募',
  [SageRecordType.Purchase]: '兑换',
};
/**
 * `write` indexes both word lists with the stars minus 1: 4 stars give 四 and 紫.
 */
const starWords = ['一', '二', '三', '四', '五', '六'];
const colourWords = ['白', '绿', '蓝', '紫', '橙', '红', '全'];

/** The player's summons and purchases in the hall. */
export class SageSummonRecord extends GameLayerProxy {
  override getUIClass = () => LayerSageSummonRecord;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_招募记录';
}

class LayerSageSummonRecord extends GameLayer<SageSummonRecord> {
  override readonly tables = ['monsterRef', 'shopLabelRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.setSelectedPage('有无', true);
    for (const toggle of this.toggles) {
      // Both kinds start ticked, so the first `load` asks for `SageRecordType.All`.
      toggle.selected = true;
      toggle.setOn('changed', this.load, this);
    }
  }

  override enter(): void {
    // Listening starts before the request, so the answer can't come before its handler.
    this.listen(DI.DIEvent, DIEventType.SAGE_RECORD, this.showRecords);
    this.load();
  }

  private get toggles(): Toggle[] {
    return [this.com.tm('tg_summon', Toggle), this.com.tm('tg_purchase', Toggle)];
  }

  /** Requests the kinds of records that are ticked. */
  private load(): void {
    const [draws, purchases] = this.toggles.map(({ selected }) => selected);
    const { ModelSage } = DI.ModelMgr;
    if (!draws && !purchases) this.com.tm('list', List).update([]);
    else if (draws && purchases) void ModelSage.CmdSageRecordListReqMsg(SageRecordType.All);
    else void ModelSage.CmdSageRecordListReqMsg(draws ? SageRecordType.Summon : SageRecordType.Purchase);
  }

  private showRecords({ list }: CmdShopRecordListRspMsg): void {
    // The player may have cleared both boxes in the meantime.
    if (!this.toggles.some(({ selected }) => selected)) return;
    // `toSorted` returns a new array, so the list inside the answer keeps its order.
    const newestFirst = list.toSorted((a, b) => b.time - a.time);
    this.com.setSelectedPage('有无', list.length > 0);
    showRecords(this.com.tm('list', List), newestFirst, write);
  }
}

function write({ refId }: Goods, { type }: CmdShopRecord): string {
  // Without a row the stars are 0: index -1 finds no word, so the text has the digit 0 and no
  // colour.
  const star = DI.ModelMgr.ModelBag.getRefByRefId(refId)?.initialStar ?? 0;
  const rank = `${FW.G_W(starWords[star - 1] ?? String(star))}${FW.G_W('星')}${FW.G_W(colourWords[star - 1] ?? '')}`;
  const name = `[color=#ff4e4e]${fullNameOf(refId)}[/color]`;
  return `${FW.G_W(actionNames[type] ?? '')}${FW.G_W('了')}${rank}${FW.G_W('色武将')}${name}`;
}
