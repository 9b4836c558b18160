import { DI } from '#app/controller/di';
import type { CmdCityRecord } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** `type` of each page's request: the player's own log, and the log of all battles. */
const types = [2, 3];

/** Log of the war, in a panel above the map. */
export class WarLog {
  constructor(private readonly com: Component) {
    com.tm('list_log', List).initVirtualList(this, this.showLine);
    com.tm('btn_log').setClick(() => this.open());
    com.tm('btn_closeLog').setClick(() => com.setSelectedPage('日志', 0));
    com.tm('btn_myLog').setClick(() => this.turnTo(0));
    com.tm('btn_battleLog').setClick(() => this.turnTo(1));
  }

  private open(): void {
    const page = this.com.tmc('日志');
    page.setSelectedPage(page.selectedIndex ? 0 : 1);
    if (page.selectedIndex) void this.load();
  }

  private turnTo(page: number): void {
    this.com.setSelectedPage('日志类型', page);
    void this.load();
  }

  private async load(): Promise<void> {
    const page = this.com.tmc('日志类型').selectedIndex;
    const lines = await DI.ModelMgr.ModelCaptureCity.requestCaptureCityRecord(types[page]);
    const isStillWanted = !this.com.destroyed && this.com.tmc('日志类型').selectedIndex === page;
    if (!lines || !isStillWanted) return;
    this.com.setSelectedPage('有无', lines.length > 0);
    this.com.tm('list_log', List).update(lines);
  }

  private showLine(_index: number, row: Component, { msg, time }: CmdCityRecord): void {
    row.tm('text_desc').text = msg;
    row.tm('text_time').text = TimeUtil.time2String2_(time * 1000);
  }
}
