/*
 * Shows the boat race and keeps it up to date. `refresh` loads the whole state from the server: on
 * entry, when the game is shown again, after a bet or a reconnect, at the start of a day and
 * shortly after betting ends. Between these, broadcasts reach `onNews`, which moves the boats and
 * extends the log, and `update` rows the boats on in each frame. The tables from `initAsync` must
 * be there before `init`, which builds the river from them.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/enum/task';
import { showFestivalTime } from '#app/game/festival/show-festival-time';
import { CmdActivityDragonBoatStage } from '#app/generated/enums';
import type {
  CmdActivityDragonBoatEventInfo,
  CmdActivityDragonBoatRaceInfoBC,
  CmdActivityDragonBoatRaceInfoRspMsg,
  CmdTaskVO,
} from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Timer } from '#framework/timer';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ShipGuessing } from './bet';
import { lineOf } from './race-log';
import { River } from './river';
import {
  type BoatRow,
  betToken,
  boatFestival,
  boatTables,
  type IncidentRow,
  type RaceTask,
} from './table-names';

/**
 * Milliseconds between two scrolls to the leading boat.
 */
const followPeriod = 5000;
/** Milliseconds from the end of betting until the race is reloaded. The server needs a moment to close the bets. */
const betsEndDelay = 2000;
/** Maximum number of tasks that fit into the design. */
const maxTasks = 3;

/** Race of three boats. Players can bet on them before the start. */
export class DuanWuShipRun extends GameTabProxy {
  override getUIClass = () => TabDuanWuShipRun;
  override getUrl = () => 'ui://端午粽意/组件_端午粽意_龙舟竞渡';
}

class TabDuanWuShipRun extends GameTab<DuanWuShipRun> {
  private boats: readonly BoatRow[] = [];
  private tasks: readonly RaceTask[] = [];
  private incidents: readonly IncidentRow[] = [];
  private river!: River;
  /**
   * Events behind the log. Broadcasts add to them, a refresh replaces them.
   */
  private news: readonly CmdActivityDragonBoatEventInfo[] = [];
  /**
   * Timer for the reload after betting, or `undefined` if betting was already over at the last
   * refresh.
   */
  private betsEnd: Timer | undefined;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { ModelAct } = DI.ModelMgr;
    this.boats = (await ModelAct.tableOf<BoatRow>(boatFestival, boatTables.boats)) ?? [];
    const tasks = (await ModelAct.tableOf<RaceTask>(boatFestival, boatTables.raceTasks)) ?? [];
    // `toSorted` copies, so the table itself keeps its order. Of the sort values 4, 1, 3, 2 the
    // rows with 1, 2 and 3 stay.
    this.tasks = tasks.toSorted((a, b) => a.sort - b.sort).slice(0, maxTasks);
    this.incidents = (await ModelAct.tableOf<IncidentRow>(boatFestival, boatTables.incidents)) ?? [];
  }

  override init(): void {
    const { com } = this;
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.longzhoujingdu));
    com.tm('list', List).initVirtualList(undefined, (_index, line: Component, words: string) => {
      line.tm('title').text = words;
    });
    const bet = (boatRefId: number) => this.proxy.addPanel(ShipGuessing, boatRefId);
    this.river = new River(com.tm('com_river', Component), this.boats, bet);
  }

  override enter(): void {
    showFestivalTime(this, this.com.tm('lb_time'), boatFestival);
    this.toolSet.addTimer(followPeriod, () => this.river.followLeader(), this);
    this.listen(DI.DIEvent, DIEventType.ON_GAME_SHOW, this.refresh);
    this.listen(DI.DIEvent, DIEventType.DUAN_WU_GUESSING_SUCCESS, this.refresh);
    this.listen(DI.Net, 'reconnectOK', this.refresh);
    this.listen(DI.Net, 'CmdActivityDragonBoatRaceInfoBC', this.onNews);
    this.whenDayBegins(this.refresh);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showTokens);
    // The listener reports only later changes, so the first number is shown here.
    this.showTokens();
    void this.refresh();
  }

  override update(elapsed: number): void {
    this.river.row(elapsed);
  }

  /**
   * Loads the race, then its tasks, and draws boats and log once both are there. After each wait
   * it stops if the answer is missing or the tab has been left.
   */
  private async refresh(): Promise<void> {
    const { ModelAct, ModelDuanWu } = DI.ModelMgr;
    const race = await ModelDuanWu.CmdActivityDragonBoatRaceInfoReqMsg();
    if (!race || !this.isEnter) return;
    // Comes before the second request, so that the timer is set even if the tasks can't be loaded.
    this.refreshAtBetsEnd(race);
    const { activityID } = ModelDuanWu;
    const answer = await ModelAct.cmdActivityTaskInfoReqMsg(activityID, boatTables.raceTasks);
    if (!answer || !this.isEnter) return;
    this.showTasks(answer.task);
    this.river.show(race.boatInfo, race.playerGuessInfo);
    this.showLog(race.eventInfo);
  }

  /**
   * Shows when betting ends and plans one refresh for after that moment. Every refresh passes
   * through here, so the old timer has to go first, or several would pile up. With 60 s left the
   * delay is 62,000 ms; with nothing left no timer is set, which ends the cycle.
   */
  private refreshAtBetsEnd({ guessEndTime }: CmdActivityDragonBoatRaceInfoRspMsg): void {
    this.com
      .tm('lb_bets', Label)
      .setVar('time', TimeUtil.timeStringHourMin(guessEndTime * 1000))
      .flushVars();
    this.toolSet.removeTimer(this.betsEnd);
    const left = guessEndTime * 1000 - TimeUtil.now();
    this.betsEnd = left > 0 ? this.toolSet.addDelay(left + betsEndDelay, this.refresh, this) : undefined;
  }

  /**
   * Applies a broadcast to the boats and appends its events to the log. For a new race it calls
   * `refresh` instead, because the old bets and log must be replaced, not continued.
   */
  private onNews(message?: CmdActivityDragonBoatRaceInfoBC): void {
    if (!message) return;
    const { boatInfo, eventInfo } = message;
    if (boatInfo.some(({ state }) => state === CmdActivityDragonBoatStage.NOT_START_CAN_GUESS)) {
      // Betting is open again, so a new race has begun.
      void this.refresh();
      return;
    }
    this.river.show(boatInfo);
    this.showLog([...this.news, ...eventInfo]);
  }

  /**
   * Goes by the table, not by the records: a task without a record counts as accepted and shows
   * page '0'. Any other status shows '1'.
   */
  private showTasks(records: readonly CmdTaskVO[]): void {
    for (const [at, { taskRefId, desc }] of this.tasks.entries()) {
      const status = records.find(task => task.taskRefId === taskRefId)?.status ?? TaskState.Accepted;
      const tablet = this.com.tm(`task_${at}`);
      tablet.tm('title').text = FW.G_W(desc);
      tablet.setSelectedPage('finsh', status === TaskState.Accepted ? '0' : '1');
    }
  }

  private showLog(news: readonly CmdActivityDragonBoatEventInfo[]): void {
    this.news = news;
    // Events without a line vanish here, so there can be fewer lines than events.
    const lines = news.flatMap(event => lineOf(event, this.boats, this.incidents) ?? []);
    const list = this.com.tm('list', List);
    list.update(lines);
    // Keeps the newest line in view. An empty list has no last line; its index would be -1.
    if (lines.length) list.scrollToView(lines.length - 1, true);
    this.com.setSelectedPage('赛况', lines.length > 0);
  }

  private showTokens(): void {
    const { ModelBag } = DI.ModelMgr;
    const tokens = this.com.tm('com_consume');
    tokens.tm('icon').icon = ModelBag.getResIconById(betToken);
    tokens.tm('lb_cost').text = String(ModelBag.getBagItemNum(betToken));
  }
}
