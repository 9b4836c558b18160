/*
 * Base for panels that list the lord's records. A subclass supplies the record type and the
 * sentence, while this class requests the records on `enter`, fills the list and writes the times.
 * `goodsInRecord` helps subclasses to word a reward.
 */
import { GamePanel } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdCompomentRecord } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { fullNameOf } from '#app/widgets/goods/goods-facts';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { LordRecordType } from './aid/lord-assist';

/** List of the lord's latest records of one type. */
export abstract class LordRecordsPanel<Proxy extends AnyProxy> extends GamePanel<Proxy> {
  override readonly tables = goodsTables();

  protected abstract readonly type: LordRecordType;

  /** Returns the text of a record, with markup. */
  protected abstract write(record: CmdCompomentRecord): string;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRecord);
    this.com.tm('list', List).update([]);
    // Keeps the notice for an empty log hidden until the answer is known.
    this.com.setSelectedPage('有无', true);
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelLord.reqRecord(this.type);
    // After a failed request the list stays empty without claiming that there are no records.
    if (!answer || !this.isValid) return;
    this.com.setSelectedPage('有无', answer.record.length > 0);
    this.com.tm('list', List).update(answer.record);
  }

  private showRecord(_index: number, row: Component, record: CmdCompomentRecord): void {
    // The text is markup, so `write` has to escape names.
    row.tm('lb_desc').text = this.write(record);
    // Record times are in seconds, the formatter takes milliseconds.
    row.tm('lb_time').text = TimeUtil.timeStringHourMin(record.time * 1000);
  }
}

export function goodsInRecord(goods: readonly Goods[]): string {
  // Two goods read like 甲×2、乙×1; an empty list gives an empty string.
  return goods.map(({ refId, number }) => `${fullNameOf(refId)}×${number}`).join('、');
}
