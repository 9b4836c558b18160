/*
 * Lists four game modes in a virtual list and opens a mode by its function id when its cell is
 * tapped. A fixed array holds the id, name, picture and badge of each mode, while the description,
 * unlock hint, lock and rewards come from the `functionOpenRef` row with the same id. The layer
 * fills the list in `init` and subscribes to changes in `enter`. Changes of the player data render
 * the cells again, whereas changes of badges only touch the red dots of cells that exist at that
 * moment.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { MainUIBottomKeyName } from '#app/game/main-ui/bottom-buttons';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Hall of copies, which leads to all modes. Lies between the top and bottom bars of the home view. */
export class GameCopyMain extends GameLayerProxy {
  override getUIClass = () => LayerGameCopyMain;
  override getUrl = () => 'ui://战役/组件_战役_战役大厅';
  override getSortOrder = () => LayerOrder.Main;
}

interface Copy {
  readonly id: eCARD_FUNCTION_TYPE;
  readonly name: string;
  readonly picture: string;
  readonly badge: RedDotType;
}

/**
 * The position in this array is also the item index in the list, which `showBadges` relies on to
 * find the cell of a copy.
 */
const copies: readonly Copy[] = [
  {
    id: eCARD_FUNCTION_TYPE.DailyCopy,
    name: '日常副本',
    picture: 'ground/copy-daily',
    badge: RedDotType.RDGameCopyDailyInstanceAll,
  },
  {
    id: eCARD_FUNCTION_TYPE.QIANLIDANJI,
    name: '千里单骑',
    picture: 'ground/copy-ride',
    badge: RedDotType.RDGameCopyExpeditionAll,
  },
  {
    id: eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN,
    name: '神将试炼',
    picture: 'ground/copy-endless',
    badge: RedDotType.RDGameCopyEndlessTrialAll,
  },
  {
    id: eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN,
    name: '战神殿',
    picture: 'ground/copy-godwar',
    badge: RedDotType.RDGameCopyGodWarAll,
  },
];

/** Maximum number of rewards that are visible without scrolling. */
const rewardsInView = 5;

class LayerGameCopyMain extends GameLayer<GameCopyMain> {
  override readonly tables = ['functionOpenRef', 'playerResRef'] as const;

  private list!: List;

  override init(): void {
    this.list = this.com.tm('list_mid', List);
    this.list.initVirtualList(undefined, showCopy, (_index, _cell, { id }: Copy) => {
      void DI.ModelMgr.ModelTask.openFuncById(id);
    });
    this.list.update(copies);
  }

  override enter(): void {
    const { CtrlMainUI } = DI.CtrlMgr;
    CtrlMainUI.surround(this);
    CtrlMainUI.setTopUIVisible(true);
    const badges = copies.map(({ badge }) => badge);
    // The badge for support by friends is watched as well, though no copy carries it. It only
    // triggers another redraw: each dot still depends on the copy's own `badge`.
    watchBadges(this, [...badges, RedDotType.RDGameCopyEndlessTrialSupprotFriend], this.showBadges);
    // The lock is computed in `showCopy` alone, so the cells must be rendered again when the
    // player data changes. Otherwise a mode could keep its lock after the player has met its
    // condition.
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', () => this.list.refreshVirtualList());
    DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_STR, [MainUIBottomKeyName.Copy]);
    DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, MainUIBottomKeyName.Copy);
  }

  private showBadges(): void {
    for (const [index, copy] of copies.entries()) {
      // A virtual list has cells only for items in or near the view, so an item index must be
      // converted to a child index first. An item without a cell is skipped here and gets its dot
      // from `showCopy` once it is rendered.
      const cell = this.list.getChildAt(this.list.itemIndexToChildIndex(index)) as Component | undefined;
      if (cell) showBadgeOf(cell, copy);
    }
  }
}

function showBadgeOf(cell: Component, { badge }: Copy): void {
  cell.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive([badge]));
}

function showCopy(_index: number, cell: Component, copy: Copy): void {
  const row = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', copy.id);
  cell.tm('loader_bg').icon = copy.picture;
  cell.tm('lb_name').text = FW.G_W(copy.name);
  cell.tm('lb_desc').text = FW.G_W(row?.desc ?? '');
  cell.tm('lb_unlock').text = FW.G_W(row?.tips ?? '');
  // Locked if the row is missing or the function is not open yet. The test for the row comes first
  // because `checkOpen` needs its `refId`.
  cell.setSelectedPage('锁', !row || !DI.ModelMgr.ModelTask.checkOpen(row.refId, false));
  const rewards = cell.tm('list_prop.list_prop', List);
  rewards.init(undefined, showReward);
  rewards.update(row?.rewardIds);
  rewards.fitContent(rewardsInView);
  showBadgeOf(cell, copy);
}

function showReward(_index: number, cell: Component, refId: number): void {
  const goods = cell.tm('com_icon', ViewGoods);
  goods.updateByRefId(refId);
  goods.showTips = true;
}
