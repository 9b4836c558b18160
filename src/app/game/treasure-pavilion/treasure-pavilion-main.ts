/*
 * Lists the rows of `treasurePavilionRef` as entries and opens the place behind the one that is
 * tapped. A row's `refId` leads to its badge and its action in `doors`, and the same id decides
 * whether the function is unlocked. Badge changes and a new view size both update the whole list,
 * which draws each entry again through `showEntry`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** The treasure pavilion, which leads to three places with draws. */
export class TreasurePavilionMain extends GameLayerProxy {
  override getUIClass = () => LayerTreasurePavilionMain;
  override getUrl = () => 'ui://珍宝阁/组件_珍宝阁';
}

type EntryRow = RefRow<'treasurePavilionRef'>;

const { RDDragonSoul, RDJewelExplore, RDBattleHorseDrawCard } = RedDotType;
/** Total margin above the first entry and below the last one, in UI units. */
const margin = 30;
const notOpenText = '功能研发中,敬请期待..';

/** Entries by the function that unlocks them. */
const doors: Readonly<Record<number, { badge: RedDotType; open: () => unknown } | undefined>> = {
  [eCARD_FUNCTION_TYPE.longhun]: {
    badge: RDDragonSoul,
    open: () => DI.CtrlMgr.CtrltreasurePavilion.openDL(),
  },
  [eCARD_FUNCTION_TYPE.sixiangbaozhu]: {
    badge: RDJewelExplore,
    open: () => DI.CtrlMgr.getCtrlJewel(jewel => jewel.openLayerJewelExplore()),
  },
  [eCARD_FUNCTION_TYPE.battleHorseCardPool]: {
    badge: RDBattleHorseDrawCard,
    open: () => DI.CtrlMgr.CtrlBattleHorse.BattleHorseCardPool.load(),
  },
};

class LayerTreasurePavilionMain extends GameLayer<TreasurePavilionMain> {
  override readonly tables = ['functionOpenRef', 'playerResRef', 'treasurePavilionRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).init(this, this.showEntry, this.openEntry);
  }

  override enter(): void {
    watchBadges(this, [RDDragonSoul, RDJewelExplore, RDBattleHorseDrawCard], this.showEntries);
  }

  override onViewResize(): void {
    // The height of an entry is derived from the list's height, so the entries must be drawn again
    // when that changes.
    this.showEntries();
  }

  private showEntries(): void {
    this.com.tm('list', List).update(DI.Ref.RefMgrtreasurePavilionRef.getRefAll());
  }

  private showEntry(_index: number, door: Component, { refId, tips, icon }: EntryRow): void {
    const badge = doors[refId]?.badge;
    door.height = this.entryHeight;
    door.tm('lb_name').text = FW.G_W(tips);
    door.tm('com_art.img_icon').icon = icon;
    // The comparison with `undefined` tells a missing door from a badge whose enum value is 0. An
    // entry without a door shows no badge.
    door.setSelectedPage('红点', badge !== undefined && DI.ModelMgr.ModelRedDot.getIsActive([badge]));
    if (!doors[refId]) DI.showTipFW(notOpenText);
  }

  /** The entries share the height of the list, which depends on the display. */
  private get entryHeight(): number {
    const { height, lineGap, numItems } = this.com.tm('list', List);
    // n entries have n - 1 gaps between them, so one gap is added before dividing and taken off
    // each share. With a height of 930, a gap of 10 and 3 entries: floor(910 / 3) - 10 = 293, and
    // 3 * 293 + 2 * 10 = 899 fits into the 900 left by the margin. `numItems` must be up to date
    // when the rows are drawn.
    return Math.floor((height - margin + lineGap) / numItems) - lineGap;
  }

  private openEntry(_index: number, _door: Component, { refId }: EntryRow): void {
    const door = doors[refId];
    if (!door) {
      DI.showTipFW(notOpenText);
    } else if (DI.ModelMgr.ModelTask.checkOpen(refId)) {
      door.open();
      // The pavilion closes only after a place was opened. For a locked entry or one without a
      // door it stays.
      this.unload();
    }
  }
}
