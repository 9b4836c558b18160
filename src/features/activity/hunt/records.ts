/*
 * Shows past prizes of one kind of draw in a virtual list with two pages. It opens with the
 * records that the caller already has, then requests fresh ones and shows them from the first
 * page. Both pages use the same cells, so the player's own prizes, which are bare ids, are first
 * wrapped in the shape of the server's records.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdTreasureHistoryVO } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { type HuntKind, huntKinds } from './kinds';
import { prizeText } from './show-board';

interface HuntRecords {
  type: HuntKind;
  /** Ids of the player's own prizes. */
  person: readonly number[];
  /** Prizes of all players on the server. */
  server: readonly CmdTreasureHistoryVO[];
}

/** Lists past prizes: the player's own on the first page, the whole server's on the second. */
export class QianKunPocketRecord extends GameLayerProxy<HuntRecords> {
  override getUIClass = () => LayerQianKunPocketRecord;
  override getUrl = () => 'ui://乾坤探宝/组件_抽奖记录';
}

/**
 * Just the prize id is certain; the player's own prizes have no nickname.
 */
type Find = Pick<CmdTreasureHistoryVO, 'treasureRewardGroupRefId'> & Partial<CmdTreasureHistoryVO>;

class LayerQianKunPocketRecord extends GameLayer<QianKunPocketRecord> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  private records!: HuntRecords;

  override async initAsync(records: HuntRecords): Promise<void> {
    await super.initAsync(records);
    await DI.ModelMgr.ModelQianKun.loadTables();
  }

  override init(records: HuntRecords): void {
    // Must be set before showPage, which reads the lists from here, and showFind, which reads the
    // kind.
    this.records = records;
    this.com.tm('btn_player').setClick(() => this.showPage(1));
    this.com.tm('btn_server').setClick(() => this.showPage(2));
    this.com.tm('list', List).initVirtualList(this, this.showFind);
    this.showPage(1);
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const { type } = this.records;
    const info = await DI.ModelMgr.ModelQianKun.requestInfo(type);
    // If the request fails, the records from the caller stay on show. The screen may also have
    // closed in the meantime.
    if (!info || !this.isValid) return;
    this.records = { type, person: info.treasureRewardGroupRefId, server: info.serverHistory };
    this.showPage(1);
  }

  private showPage(page: 1 | 2): void {
    const { person, server } = this.records;
    const own = person.map((treasureRewardGroupRefId): Find => ({ treasureRewardGroupRefId }));
    const finds = page === 1 ? own : server;
    this.com.tm('btn_player').setSelectedPage('button', page === 1 ? 'down' : 'up');
    this.com.tm('btn_server').setSelectedPage('button', page === 2 ? 'down' : 'up');
    // An empty list switches to the design's page for no records.
    this.com.setSelectedPage('空', !finds.length);
    const list = this.com.tm('list', List);
    list.update(finds);
    // The latest prizes are at the end.
    if (finds.length) list.scrollToView(finds.length - 1);
  }

  /**
   * An empty nickname marks the player's own prize: the row then shows 【您】, and the word for a
   * player, which follows another person's nickname, stays empty.
   */
  private showFind(_index: number, row: Component, { nickname = '', treasureRewardGroupRefId }: Find): void {
    row
      .tm('text_recode', Label)
      .setVar('server', '')
      .setVar('play', nickname || FW.G_W('【您】'))
      .setVar('name', nickname && FW.G_W('玩家'))
      .setVar('type', FW.G_W(huntKinds[this.records.type].name))
      .setVar('item', prizeText(treasureRewardGroupRefId))
      .flushVars();
  }
}
