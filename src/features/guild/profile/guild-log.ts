/*
 * Shows the guild's log in a layer. The entries are requested once on opening and kept in `logs`,
 * so choosing another page only filters and groups them again. `refreshViewList` turns them into
 * pairs of a day and its entries, and `showDay` draws each pair as a heading with a nested list.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdGuildLogVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Log of the guild, grouped by day. */
export class GuildLog extends GameLayerProxy {
  override getUIClass = () => LayerGuildLog;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟日志';
  override GetIsGameLayer = () => true;
}

/** `tgType` of `guildLogRef`, by the pages of 勾选. The first page shows all entries. */
const kinds: Readonly<Record<string, number | undefined>> = { 联盟争霸: 1, 联盟捐献: 2, 联盟敌将: 3 };

type Day = [start: number, entries: CmdGuildLogVO[]];

class LayerGuildLog extends GameLayer<GuildLog> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildLogRef'] as const;

  private logs: readonly CmdGuildLogVO[] = [];

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(undefined, showDay);
    com.tmc('勾选').onChanged(this.refreshViewList, this);
    com.tm('btn_list').setClick(() => DI.CtrlMgr.CtrlGuild!.GuildMemberList.load());
    void this.updateView();
  }

  private async updateView(): Promise<void> {
    const guildId = DI.CacheMgr.getCmdPlayer()?.guildId ?? 0;
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildLogReqMsg(guildId);
    // The layer may have been closed while the request was running, and its components must not be
    // updated then.
    if (!answer || !this.isValid) return;
    this.logs = answer.logs;
    this.refreshViewList();
  }

  private refreshViewList(): void {
    const kind = kinds[this.com.tmc('勾选').selectedPage];
    const days = new Map<number, CmdGuildLogVO[]>();
    // Sorts a copy, as `sort` would reorder `logs` itself. A `Map` keeps insertion order, so days
    // come out newest first, and so do the entries within each day.
    for (const entry of [...this.logs].sort((one, other) => other.createTime - one.createTime)) {
      const row = DI.Ref.RefMgrguildLogRef.getRef('refId', entry.logRefId);
      // Entries without a table row are dropped on every page. On the first page `kind` is
      // `undefined`, so no type is filtered out.
      if (!row || (kind && row.tgType !== kind)) continue;
      // `createTime` is in seconds, but the time helpers get milliseconds.
      const day = TimeUtil.getNowDayZero(entry.createTime * 1000);
      days.set(day, [...(days.get(day) ?? []), entry]);
    }
    this.com.tm('list', List).update([...days]);
    this.com.tm('lb_empty').visible = !days.size;
  }
}

function showDay(_index: number, day: Component, [start, entries]: Day): void {
  day.tm('lb_time').text = TimeUtil.time3String(start);
  const list = day.tm('list_log', List);
  list.init(undefined, (_at, row: Component, { createTime, content, logRefId }: CmdGuildLogVO) => {
    const kind = DI.Ref.RefMgrguildLogRef.getRef('refId', logRefId)?.tgType;
    // Looks up the page name by its number: 2 gives 联盟捐献. A type that isn't in `kinds` gets 人事.
    row.setSelectedPage('类型', Object.keys(kinds).find(name => kinds[name] === kind) ?? '人事');
    row.tm('lb_desc').text = `${TimeUtil.timeStringHourMin(createTime * 1000)}  ${content}`;
  });
  list.update(entries);
}
