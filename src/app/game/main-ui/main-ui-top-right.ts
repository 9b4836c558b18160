/*
 * Keeps the activity buttons of the home view in step with table rows, display records and
 * activities from the server. Most events lead to checkAllButtons, which works out the wanted
 * entries, removes buttons that no longer belong, creates missing ones and lays out the bar only
 * if the set has changed. It relies on two collections, the buttons by function and the functions
 * that have ended. Requests run in the background and repeat the check once they return, provided
 * the layer is still valid. Badges take a separate path that updates existing buttons without
 * touching the set.
 */
import { GameLayerUI, GameLayerUIProxy } from '#app/base/game-layer-ui';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdDisplayVO } from '#app/generated/messages';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import type { UIObject } from '#platform/ui/ui-object';
import { shownRecord } from './entries/display-records';
import { allEntries } from './entries/found-entries';
import { openOffers } from './entries/offers';
import { ServerEntries } from './entries/server-entries';
import { isEntryShown } from './entries/shown-entries';
import type { ActButton, EntryRow } from './entries/view-act-button';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has claimed a reward, after which the function's button may disappear. */
    [DIEventType.ACT_FIRST_GET_REWARD]: [functionId: eCARD_FUNCTION_TYPE];
  }
}

const buttonUrl = 'ui://公用0组件/公用_按钮_活动入口';

/** Number of buttons in a row, and their distances in pixels. */
const rowLength = 6;
const columnWidth = 90;
const rowHeight = 100;
/** Distance in pixels from the corner of the collapse button to its middle. */
const middle = 30;

/** Milliseconds before offers open by themselves. */
const offersInterval = 1300;
/** Milliseconds for which changes of activities are collected. */
const activitiesInterval = 1000;

/** Activity bar: buttons for offers and events in the upper right corner of the home view. */
export class MainUITopRight extends GameLayerUIProxy {
  override getUIClass = () => LayerMainUITopRight;
  override getUrl = () => 'ui://主界面/组件_右上UI_功能';

  refreshRedPoint(): void {
    this.ui?.refreshRedPoint();
  }
}

/**
 * An entry that gets a button. Table rows bring a record only if their `disappear` is set, and
 * they bring no activityType; that can come only from the server's entries.
 */
interface Shown {
  readonly row: EntryRow;
  readonly record?: CmdDisplayVO;
  readonly activityType?: CmdActivityTypeEnum;
}

class LayerMainUITopRight extends GameLayerUI<MainUITopRight> {
  override readonly tables = [
    'functionActOpenRef' as const,
    ...allEntries.flatMap(({ tables = [] }) => tables),
  ];

  /** Button that collapses the bar. */
  private fold!: UIObject;
  private isOut = true;
  /** Buttons by function. */
  private readonly buttons = new Map<eCARD_FUNCTION_TYPE, ActButton>();
  /** Functions whose time has run out. They stay hidden until the server's display record changes. */
  private readonly ended = new Set<eCARD_FUNCTION_TYPE>();
  private readonly serverEntries = new ServerEntries();
  private hasShownSuperGift = false;

  /**
   * The buttons come from another package than the layer, so that package is loaded here, ahead of
   * the first createCom in fillButton.
   */
  override async preloadRefs(): Promise<void> {
    await Promise.all([super.preloadRefs(), FW.UIPackageMgr.loadByPkgNameAsync('公用0组件')]);
  }

  override init(): void {
    // Has to be set before checkAllButtons, because layOut reads its position and unfold passes it
    // to the buttons.
    this.fold = this.com.tm('btn_scale');
    this.fold.setClick(() => this.unfold(!this.isOut));
    this.com.setSelectedIndex('马甲包', DI.ModelMgr.ModelPublicData.vestPage || 1);
    this.checkAllButtons();
    // The check above works with what is known by now. This one loads the server's activities and
    // checks again when they are there.
    this.checkBackServerLater();
    this.toolSet.addDelay(offersInterval, this.makeOffers, this);
  }

  override enter(): void {
    const { DIEvent, Net } = DI;
    watchBadges(this, entryBadges(), this.refreshRedPoint);
    this.listen(DI.CacheMgr.changed, 'CmdDisplayVO', this.onDisplay);
    this.listen(DI.CacheMgr.changed, 'CmdActivitySimpleVO', this.checkBackServerLater);
    this.listen(DIEvent, DIEventType.ACTBUTTON_TIMEOUT, this.checkAllButtons);
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.checkAllButtons);
    this.listen(Net, 'CmdCollectRewardRspMsg', this.checkAllButtons);
    this.listen(DIEvent, DIEventType.ACT_FIRST_GET_REWARD, this.checkAllButtons);
    this.listen(DIEvent, DIEventType.START_GUIDE, this.checkGuide);
    this.listen(DIEvent, DIEventType.GOTO_CITY, this.checkGuide);
    this.listen(DIEvent, DIEventType.WELFARECENTER_OPEN_SHOP_RD, this.refreshRedPoint);
    this.listen(Net, 'CmdPreferenceGiftUpdateBC', this.openSuperGift);
    this.listen(Net, 'CmdPayBC', this.askWhatWasPaid);
    // Neither request is awaited, so entering is not held up. Each one repeats the check when its
    // answer is in.
    void this.askModel();
    void this.askWhatWasPaid();
  }

  private async askModel(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    await ModelAct.afterEnterGame();
    await ModelAct.requestDouYinCollectInfo();
    // The layer may have been closed during the requests, and then there is no bar left to fill.
    if (this.isValid) this.checkAllButtons();
  }

  override onViewResize(): void {
    this.layOut();
  }

  override getGuideCom({ comType }: { comType?: string }): UIObject | undefined {
    // Hidden buttons are passed over, so the guide gets undefined rather than something the player
    // cannot see.
    return this.inOrder().find(({ ref, visible }) => visible && ref.key === comType);
  }

  // ---- Visible buttons

  private entries(): Map<eCARD_FUNCTION_TYPE, Shown> {
    const entries = new Map<eCARD_FUNCTION_TYPE, Shown>();
    for (const row of DI.Ref.RefMgrfunctionActOpenRef.getRefAll()) {
      const record = row.disappear ? shownRecord(row.refId) : undefined;
      if (isEntryShown(row)) entries.set(row.refId, { row, record });
    }
    // The order counts: ended functions are taken out of the table's entries before the server's
    // entries join, so this filter does not apply to the latter. Where both name the same
    // function, the table's entry wins.
    for (const functionId of this.ended) entries.delete(functionId);
    for (const entry of this.serverEntries.current()) {
      if (!entries.has(entry.row.refId)) entries.set(entry.row.refId, entry);
    }
    return entries;
  }

  /** Creates, updates and removes buttons. */
  private checkAllButtons(): void {
    // Comes before entries(), which leaves out ended functions. The other way round, a button
    // whose time is up would survive this pass.
    for (const [functionId, { timeOut }] of this.buttons) if (timeOut) this.ended.add(functionId);
    const entries = this.entries();
    const gone = [...this.buttons].filter(([functionId]) => !entries.has(functionId));
    for (const [functionId, button] of gone) {
      this.buttons.delete(functionId);
      FW.UIPackageMgr.deleteObject(button);
    }
    // Counted after the removals, so a larger size later means that a button was created. If the
    // set is unchanged, layOut is skipped; it would also expand a bar that the player has
    // collapsed.
    const before = this.buttons.size;
    for (const entry of entries.values()) this.fillButton(entry);
    if (gone.length || this.buttons.size > before) this.layOut();
  }

  private fillButton({ row, record, activityType }: Shown): void {
    let button = this.buttons.get(row.refId);
    if (!button) {
      button = FW.UIPackageMgr.createCom<ActButton>(buttonUrl);
      // Without a component the entry is left out of the map, so the next check tries again.
      if (!button) return;
      button.init(row);
      this.buttons.set(row.refId, button);
    }
    button.activityType = activityType;
    if (record) button.info = record;
    else button.showTime();
  }

  private onDisplay({ actFunctionOpenRefId }: CmdDisplayVO): void {
    // Must precede the check, or entries() would still drop the function whose record has just
    // changed.
    this.ended.delete(actFunctionOpenRefId);
    this.checkAllButtons();
    const isSuperGift = actFunctionOpenRefId === eCARD_FUNCTION_TYPE.SUPER_GIFT;
    if (isSuperGift && shownRecord(actFunctionOpenRefId)) this.showSuperGiftOnce();
  }

  private checkBackServerLater(): void {
    DelayUtil.addDelayCallFunc(this.checkBackServer, 'checkBackServer', this, activitiesInterval);
    this.refreshRedPoint();
  }

  private async checkBackServer(): Promise<void> {
    await this.serverEntries.load();
    if (this.isValid) this.checkAllButtons();
  }

  private async askWhatWasPaid(): Promise<void> {
    await DI.ModelMgr.ModelRecharge.requestTrueRechargeNum();
    if (this.isValid) this.checkAllButtons();
  }

  // ---- Badges

  refreshRedPoint(): void {
    DelayUtil.addDelayCallFunc(this.updateRD, 'updateRD', this);
  }

  private updateRD(): void {
    for (const button of this.buttons.values()) button.updateRD();
  }

  // ---- Layout

  private inOrder(): ActButton[] {
    // Sorts a copy, since sort works in place; the map itself stays in order of creation.
    return [...this.buttons.values()].sort((a, b) => a.ref.order - b.ref.order);
  }

  /** Arranges lasting buttons below the collapse button, and the others in rows to its left. */
  private layOut(): void {
    const { x, y } = this.fold;
    const buttons = this.inOrder();
    const rows = buttons.filter(({ ref }) => ref.tip === 0);
    const column = buttons.filter(({ ref }) => ref.tip !== 0);
    for (const [index, button] of rows.entries()) {
      // Rows grow to the left and then downwards. Index 7 is in column 7 % 6 = 1 of the second
      // row, so it lands at x - 90 * 2 = x - 180 and y + 100.
      const left = x - columnWidth * ((index % rowLength) + 1);
      this.place(button, left, y + rowHeight * Math.floor(index / rowLength));
    }
    // Starts at index + 1 because the collapse button itself takes the first place: the first
    // lasting button is 100 pixels below it.
    for (const [index, button] of column.entries()) this.place(button, x, y + rowHeight * (index + 1));
    // A new layout always ends expanded, which also brings `isOut`, the controller and the buttons
    // back into agreement.
    this.unfold(true);
  }

  private place(button: ActButton, x: number, y: number): void {
    // A button that already has a parent is only moved; a new one is added to the layer by `show`.
    // Both get the same offset from corner to middle.
    if (button.parent) button.pos = { x: x + middle, y: y + middle };
    else button.show(x + middle, y + middle, this.com);
  }

  private unfold(isOut: boolean): void {
    this.isOut = isOut;
    // Page 0 is the expanded bar, page 1 the collapsed one.
    this.com.setSelectedIndex('cScale', isOut ? 0 : 1);
    for (const button of this.buttons.values()) button.changePos(isOut, this.fold);
  }

  /** Expands the bar for the guide, which may point to a button. */
  private checkGuide(): void {
    if (!this.isOut && DI.CtrlMgr.CtrlGuide.isGuideRunning()) this.unfold(true);
  }

  private makeOffers(): void {
    // The super gift waits until all guides are finished, whereas the other offers are started in
    // either case.
    const isFree = DI.CtrlMgr.CtrlGuide.isFinishAll();
    if (isFree && shownRecord(eCARD_FUNCTION_TYPE.SUPER_GIFT)) this.showSuperGiftOnce();
    void openOffers(this);
  }

  // ---- Super gift

  /** Opens the super gift once. */
  private showSuperGiftOnce(): void {
    // Shared by the delayed offers and by changes of the display record, so whichever comes first
    // opens the gift. The broadcast CmdPreferenceGiftUpdateBC calls openSuperGift directly and is
    // not bound by this flag.
    if (this.hasShownSuperGift) return;
    this.hasShownSuperGift = true;
    this.openSuperGift();
  }

  private openSuperGift(): void {
    if (DI.ModelMgr.ModelPublicData.isTiShenServer) return;
    void DI.CtrlMgr.getCtrlActivity(activities => activities.openSuperGiftAct(true));
  }
}

/** Returns all badges that light a button. */
function entryBadges(): RedDotType[] {
  // Several entries may name the same badge; the set makes sure that it is watched only once.
  const names = new Set(allEntries.flatMap(({ badges = [] }) => badges));
  return [...names].map(name => RedDotType[name]);
}
