/*
 * Shows the player's mine log, grouped by day. `load` fetches the records when the screen opens
 * and puts the newest day first. `showDay` places the entries of one day by hand, because their
 * heights depend on the text. `textOf` writes revenge links that `clickLink` reads back, so a
 * change to the link format has to be made in both.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { COLOR_GAME } from '#app/enum/colours';
import type { CmdMineRecord } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { parseInt64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { RichText } from '#platform/ui/rich-text';
import { Shape } from '#platform/ui/shape';
import type { UIEvent } from '#platform/ui/ui-event';
import { lineUp } from './line-up';

/** Log of the player's mine, with links for revenge attacks. */
export class MineLog extends GameLayerProxy {
  override getUIClass = () => LayerMineLog;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_日志';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

interface Day {
  timeStr: string;
  /** Sorted from old to new. */
  tlRecord: CmdMineRecord[];
  /** Time of the first entry, in seconds. */
  time: number;
}

const maxPerDay = 50;
const entryLook = { size: 22, color: '#704731', fit: 'wrap' } as const;
const entryWidth = 564;
const ground = { width: 588, padding: 10 };
/**
 * Vertical layout of a row: top of the first entry, space between entries, and space below the
 * last one.
 */
const [firstEntry, gap, foot] = [50, 6, 2];

class LayerMineLog extends GameLayer<MineLog> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).init(this, this.showDay);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.MINE_CLOSE_AUTO, this.unload);
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelMine.CmdMineRecordListReqMsg();
    if (!answer || !this.isValid) return;
    this.com.setSelectedPage('日志', answer.record.length > 0);
    const days = new Map<string, Day>();
    for (const record of answer.record) {
      const timeStr = TimeUtil.getDayString(record.time * 1000);
      // The first record of a day creates its group and sets the time by which the group is
      // sorted.
      const day = days.get(timeStr) ?? { timeStr, tlRecord: [], time: record.time };
      day.tlRecord.push(record);
      days.set(timeStr, day);
    }
    this.com.tm('list', List).update([...days.values()].sort((one, other) => other.time - one.time));
  }

  /** Lists the newest entry first and fits the row's height to its entries. */
  private showDay(_index: number, row: Component, { timeStr, tlRecord }: Day): void {
    row.tm('lb_date').text = timeStr;
    const [node, grounds] = ['node', 'grounds'].map(name => row.tm(name, Component));
    // A row may still hold entries from an earlier call, so they are removed first. The spread
    // copies the lists, so removing children cannot disturb the loop.
    for (const old of [...node.children, ...grounds.children]) old.destroy();
    let y = firstEntry;
    // With 60 records, this keeps the last 50 and starts with the newest.
    for (const record of tlRecord.slice(-maxPerDay).reverse()) {
      const words = new RichText();
      words.setSize(entryWidth, 0);
      words.setPosition(0, y + ground.padding);
      words.change({ ...entryLook, text: textOf(record) });
      words.setOn('clickLink', this.clickLink, this);
      node.addChild(words);
      // Known only after the text is set. If the first text is 24.3 high, this gives 25 + 20 = 45,
      // and the next entry starts at 50 + 45 + 6 = 101.
      const height = Math.ceil(words.textHeight) + 2 * ground.padding;
      const sheet = new Shape('row');
      sheet.setSize(ground.width, height);
      sheet.setPosition(0, y);
      grounds.addChild(sheet);
      y += height + gap;
    }
    // Takes back the gap after the last entry: with only that one entry, the row is 101 - 6 + 2 =
    // 97 high.
    row.setSize(row.width, y - gap + foot);
  }

  private clickLink({ data }: UIEvent): void {
    const link = String(data);
    // `event:revenge+12*34*` gives player 12. A `goto` link has its battle id between the first
    // two asterisks and requests the battle report.
    const [, player] = /event:revenge\+(\d+)\*/.exec(link) ?? [];
    const [, battleId] = /event:goto[^*]*\*([^*]*)\*/.exec(link) ?? [];
    if (battleId) void DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.mine_Atk);
    const playerId = parseInt64(player);
    if (!playerId) return;
    // The log stays open during the team selection and closes when the fight starts.
    lineUp(this, () => {
      void DI.ModelMgr.ModelMine.CmdMineChallengeCSReqMsg(playerId);
      this.unload();
    });
  }
}

/** Returns the text of an entry: time, event and, if possible, a revenge link. */
function textOf({ time, msg, extra }: CmdMineRecord): string {
  const text = `${TimeUtil.timeStringHourMin(time * 1000)}${msg} `;
  // Entries without battle data get no link.
  const goal = extra && DI.Net.protoMgr.decodeDataByName('CmdMineRecordExtraBattle', extra.message);
  if (!goal) return text;
  const link = `event:revenge+${goal.targetPlayerId}*${goal.battleId}*`;
  return `${text}[u][color=${COLOR_GAME.GREEN}][url=${link}]${FW.G_W('复仇')}[/url][/color][/u]`;
}
