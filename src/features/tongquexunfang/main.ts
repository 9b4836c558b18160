/*
 * Main window of the event: a column of keys, each with a tab and its red dots. `initAsync` first
 * asks the server for the event, and `enter` unloads the window again if there is none. After that
 * everything goes through `showPage`, whether a key, a reload, a changed badge or the event
 * `TONG_QUE_SWITCH_TAB` asks for it: it stores the page, redraws the keys and switches the tab. A
 * timer closes the window when the event ends.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { shopTables } from '#app/widgets/trade/show-shop';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TongQueXunFangLuanFengGe } from './beauty';
import { TongQueXunFangTongQueTai } from './draws';
import { TongQueXunFangDailyTask, TongQueXunFangYuShuTai } from './lists';
import { eTongQueXunFangActivityType } from './pages';
import { TongQueXunFangGrilPuzzle } from './puzzle';

const { LuanFengGe, TongQueTai, YuShuTai, Gril_Puzzle, Daily_Tasks } = eTongQueXunFangActivityType;

/**
 * The order here is that of the keys. `name` isn't just a label: `showKey` selects the key's
 * `type` page by it, so it must match the component.
 */
const pages = [
  { page: LuanFengGe, name: '鸾凤阁', tab: TongQueXunFangLuanFengGe, badges: [] },
  { page: TongQueTai, name: '铜雀台', tab: TongQueXunFangTongQueTai, badges: [] },
  {
    page: YuShuTai,
    name: '玉梳台',
    tab: TongQueXunFangYuShuTai,
    badges: [RedDotType.RDTongQueXunFangYuShuTai],
  },
  {
    page: Gril_Puzzle,
    name: '美人拼图',
    tab: TongQueXunFangGrilPuzzle,
    badges: [RedDotType.RDTongQueXunFangGrilPuzzle],
  },
  {
    page: Daily_Tasks,
    name: '每日任务',
    tab: TongQueXunFangDailyTask,
    badges: [RedDotType.RDTongQueXunFangDailyTask],
  },
];

type Page = (typeof pages)[number];

/** The bronze sparrow event. Can be opened with one of its pages. */
export class TongQueXunFangMain extends GameLayerProxy<eTongQueXunFangActivityType | undefined> {
  override getUIClass = () => LayerTongQueXunFangMain;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_主页面';
}

class LayerTongQueXunFangMain extends GameLayer<TongQueXunFangMain> {
  override readonly tables = [
    'tongQueConfigRef',
    'tongQueDrawRef',
    'tongQuePictureRef',
    'tongQuePuzzleRef',
    'payChannelRef',
    'maidRef',
    ...shopTables(),
  ] as const;
  override readonly closesForOthers = true;

  private page = LuanFengGe;
  private isOpen = false;

  /** Loads the event's data, which all pages need. */
  override async initAsync(page?: eTongQueXunFangActivityType): Promise<void> {
    await super.initAsync(page);
    // No answer means that the event isn't running. The window can't be stopped here, so `enter`
    // reads this flag.
    this.isOpen = !!(await DI.ModelMgr.ModelTongQueXunFang.cmdTongQueInfoReq());
  }

  override init(): void {
    // Adds all tabs before the first `showPage`, which switches between them.
    for (const { tab } of pages) this.proxy.addTab(tab);
    this.com.tm('list', List).init(this, this.showKey, (_index, _key, { page }: Page) => {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
      this.showPage(page);
    });
  }

  override enter(page = LuanFengGe): void {
    if (!this.isOpen) {
      // Returns before the timer and the listeners are set up, so a closed event leaves nothing
      // running and shows no page.
      this.unload();
      return;
    }
    // Stored before `watchBadges`, whose callback shows this page.
    this.page = page;
    this.toolSet.addTimer(1000, this.leaveAtEnd, this);
    this.listen(DI.DIEvent, DIEventType.TONG_QUE_SWITCH_TAB, this.showPage);
    watchBadges(
      this,
      pages.flatMap(({ badges }) => badges),
      () => this.showPage(this.page),
    );
  }

  private leaveAtEnd(): void {
    const { ModelTime, ModelTongQueXunFang } = DI.ModelMgr;
    // Missing info gives an end time of 0, so the window also closes if the info is gone.
    const { endTime = 0 } = ModelTongQueXunFang.tongQueInfo ?? {};
    if (endTime > ModelTime.serverTime) return;
    DI.showTipFW('活动已结束');
    this.unload();
  }

  /**
   * Without a page, a reload stays on the one shown last.
   */
  override onReload(page = this.page): void {
    this.showPage(page);
  }

  private showPage(page: eTongQueXunFangActivityType): void {
    const chosen = pages.find(each => each.page === page);
    // An unknown page, such as a wrong parameter of the entry, changes nothing.
    if (!chosen) return;
    // Must be set before the list is updated, because `showKey` compares each key with it.
    this.page = page;
    this.com.tm('list', List).update(pages);
    this.proxy.switchTab(chosen.tab);
  }

  private showKey(_index: number, key: Component, { page, name, badges }: Page): void {
    key.setSelectedPage('type', name);
    key.setSelectedPage('selected', page === this.page);
    // A page with no badges passes an empty list.
    key.setSelectedPage('redDot', DI.ModelMgr.ModelRedDot.getIsActive(badges));
  }
}
