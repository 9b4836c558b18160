/*
 * Shows the side campaigns as a list of cells and opens the one that the player taps. The proxy
 * names the layer and its UI resource; the layer sorts the rows of `threeWarMainRef` in `init` and
 * starts listening in `enter`. What a row opens, and which badge it has, comes from
 * `sideCampaigns`, looked up by the row's key. Locks are redrawn when the player's record changes,
 * badges when one of the watched badges does.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { sideCampaigns } from './fields';

/** Hall of the side campaigns, with their descriptions, rewards and badges. */
export class ThreeWarMain extends GameLayerProxy {
  override getUIClass = () => LayerThreeWarMain;
  override getUrl = () => 'ui://三国战场/组件_三国战场';
}

type FieldRow = RefRow<'threeWarMainRef'>;

/** Maximum number of rewards that are visible without scrolling. */
const rewardsInView = 5;

class LayerThreeWarMain extends GameLayer<ThreeWarMain> {
  override readonly closesForOthers = true;
  /**
   * `init` and the cell functions read both tables synchronously, so they have to be loaded by
   * then.
   */
  override readonly tables = ['threeWarMainRef', 'functionOpenRef'] as const;

  private list!: List;
  private data: readonly FieldRow[] = [];

  override init(): void {
    // `toSorted` returns a copy, so the table keeps its own order. `showBadges` relies on `data`
    // having the same order as the list.
    this.data = DI.Ref.RefMgrthreeWarMainRef.getRefAll().toSorted((one, other) => one.order - other.order);
    this.list = this.com.tm('list_mid', List);
    this.list.initVirtualList(undefined, (_index, cell: Component, row: FieldRow) => {
      showField(cell, row);
      cell.tm('ld_bg').setClick(() => this.openField(row));
    });
    this.list.update(this.data);
  }

  override enter(): void {
    // Campaigns without a badge add nothing to the list. `??` keeps a badge whose value is 0.
    const badges = Object.values(sideCampaigns).flatMap(field => field?.badge ?? []);
    watchBadges(this, badges, this.showBadges);
    // A new level can unlock a campaign. The refresh runs `showField` again, which checks the
    // locks.
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', () => this.list.refreshVirtualList());
  }

  private showBadges(): void {
    for (const [index, row] of this.data.entries()) {
      // A virtual list has cells only for the rows in view. The others are skipped here and get
      // their badge from `showField` once they are rendered.
      const cell = this.list.getChildAt(this.list.itemIndexToChildIndex(index)) as Component | undefined;
      if (cell) showBadgeOf(cell, row);
    }
  }

  private openField({ key, functionId }: FieldRow): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // Passing `true` also tells the player why a campaign is locked, whereas `showField` passes
    // `false` to check silently.
    if (!isOpen(functionId, true)) return;
    const field = sideCampaigns[key];
    // A row can be unlocked and still have no entry in `sideCampaigns`. It then shows a notice,
    // and the hall stays.
    if (!field) {
      DI.showTipFW('敬请期待');
      return;
    }
    // Opening isn't awaited, so the hall unloads without waiting for the campaign to load.
    void field.open();
    if (!field.keepsHallOpen) this.unload();
  }
}

/** Unlike elsewhere, functions without a row in `functionOpenRef` are locked here. */
function isOpen(functionId: number, withTip: boolean): boolean {
  const row = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', functionId);
  return !!row && DI.ModelMgr.ModelTask.checkOpen(functionId, withTip);
}

function showField(cell: Component, row: FieldRow): void {
  // Without a row here the name and the unlock text stay blank, and `isOpen` reports the campaign
  // as locked.
  const opening = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', row.functionId);
  showBadgeOf(cell, row);
  cell.tm('ld_bg').icon = ResourceMgr.handlePath(row.bgImg);
  cell.tm('lb_name').text = FW.G_W(opening?.name ?? '');
  cell.tm('lb_desc').text = FW.G_W(row.desc);
  cell.tm('lb_unlock').text = FW.G_W(opening?.tips ?? '');
  cell.setSelectedPage('锁', !isOpen(row.functionId, false));
  const rewards = cell.tm('list_prop.list_prop', List);
  rewards.init(undefined, showReward);
  rewards.update(row.reward);
  rewards.fitContent(rewardsInView);
}

function showBadgeOf(cell: Component, { key }: FieldRow): void {
  const badge = sideCampaigns[key]?.badge;
  cell.setSelectedPage('红点', badge !== undefined && DI.ModelMgr.ModelRedDot.getIsActive([badge]));
}

function showReward(_index: number, cell: Component, { refId }: FieldRow['reward'][number]): void {
  if (!refId) return;
  const goods = cell.tm('com_icon', ViewGoods);
  goods.updateByRefId(refId);
  goods.showTips = true;
}
