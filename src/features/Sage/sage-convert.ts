/*
 * Tab in which the player swaps a hero. A tap on an unlocked hero fills the left dais and shows
 * the price; the swap button requests a preview, whose answer arrives as an event, fills the right
 * dais and turns 状态 to `deciding`. Confirming and cancelling send the same request with a flag,
 * and its event leads back to `begin`. On entering, the tab also asks for an undecided swap, so
 * that a preview already paid for reappears. The selection is kept as a unique id, because
 * `heroDataAll` is read anew at every refresh.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { bondedHeroTip } from '#app/game/hero/materials/hero-materials';
import type { CmdMonsterSwapInfoRspMsg, CmdMonsterSwapPreviewRspMsg } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showHallResource, showHallResources } from './sage-resources';
import { SwapDais } from './swap-dais';
import { heroesToSwap, type SwapHero, swapCost } from './swap-heroes';

/** Swaps a hero for another one with the same level and stars. */
export class SageConvert extends GameTabProxy {
  override getUIClass = () => TabSageConvert;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_武将转换';

  /**
   * Does nothing until the tab is initialised, since `refresh` draws into its controls. Nothing is
   * lost by that: `init` ends with `begin`, which refreshes as well.
   */
  updateView(): void {
    if (this.ui?.isInit) this.ui.refresh();
  }
}

/** Pages of 状态: the player selects a hero, or decides whether to accept the new one. */
const [choosing, deciding] = ['1', '2'];

class TabSageConvert extends GameTab<SageConvert> {
  override readonly tables = ['poolInfoRef', 'monsterRef', 'ornamentRef', 'constantConfigRef'] as const;

  private heroDataAll: readonly SwapHero[] = [];
  private selectedHeroUniqueId: Int64 | undefined;
  private going!: SwapDais;
  private coming!: SwapDais;

  override init(): void {
    const { com } = this;
    const { ModelSage } = DI.ModelMgr;
    this.going = new SwapDais(com.tm('com_left', Component));
    this.coming = new SwapDais(com.tm('com_right', Component));
    com.tm('com_right.lb_empty').text = FW.G_W('未知武将');
    com.tm('list', List).initVirtualList(this, this.showHero, this.onClickHero);
    com.tmc('分类').onChanged(this.showHeroes, this);
    com.tm('btn_swap').setClick(this.preview, this);
    const decide = (isConfirm: boolean) => this.askOnce(() => ModelSage.CmdMonsterSwapReqMsg(isConfirm));
    com.tm('btn_sure').setClick(() => decide(true));
    com.tm('btn_cancel').setClick(() => decide(false));
    this.begin();
  }

  override enter(): void {
    const refresh = () => DelayUtil.addDelayCallFunc(this.refresh, 'refresh', this);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', refresh);
    this.listen(DI.CacheMgr.changed, 'CmdMonsterVO', refresh);
    this.listen(DI.DIEvent, DIEventType.SAGE_CONVERT_INFO, this.showPending);
    this.listen(DI.DIEvent, DIEventType.SAGE_CONVERT_PREVIEW, this.showPreview);
    this.listen(DI.DIEvent, DIEventType.SAGE_CONVERT, this.begin);
    // Sent after the listeners are in place, because the answer comes back only as
    // `SAGE_CONVERT_INFO`.
    void DI.ModelMgr.ModelSage.CmdMonsterSwapInfoReqMsg();
  }

  override release(): void {
    this.going.clear();
    this.coming.clear();
  }

  /** Goes back to the selection of a hero. */
  private begin(): void {
    // Has to be cleared before `refresh` at the end, which redraws the rows and marks the chosen
    // one by this id. Otherwise the hero of the finished swap could still appear as selected.
    this.selectedHeroUniqueId = undefined;
    this.going.clear();
    this.coming.clear();
    this.com.tm('btn_swap').visible = false;
    this.com.setSelectedPage('状态', choosing);
    this.refresh();
  }

  refresh(): void {
    showHallResources(this.com.tm('list_res', List));
    showHallResource(
      this.com.tm('com_essence', Component),
      DI.Ref.getItemRef('key', 'item_ju_yi_jing_hua')!.refId,
    );
    this.heroDataAll = heroesToSwap();
    this.showHeroes();
  }

  // ---- The player's heroes

  private showHeroes(): void {
    // Index 0 stands for all camps, and the others are camp numbers: index 2 keeps only the heroes
    // whose `camp` is 2.
    const camp = this.com.tmc('分类').selectedIndex;
    this.com.tm('list', List).update(this.heroDataAll.filter(hero => !camp || hero.camp === camp));
  }

  private showHero(_index: number, row: Component, { hero, isLocked }: SwapHero): void {
    row.tm('com_hero', ViewHeroItem).updateByVo(hero);
    const isChosen = hero.monsterUniqueId === this.selectedHeroUniqueId;
    // Being locked takes precedence, so a hero that becomes locked after being chosen shows as 锁定
    // and not as 选中.
    row.setSelectedPage('状态', isLocked ? '锁定' : isChosen ? '选中' : '正常');
  }

  private onClickHero(_index: number, _row: Component, chosen: SwapHero): void {
    // A preview that was paid for has to be confirmed or cancelled first.
    if (this.com.tmc('状态').selectedPage === deciding) return;
    if (!chosen.isLocked) {
      this.choose(chosen);
      return;
    }
    // A bond has a text of its own; the other causes of a lock share the general one.
    const isBound = DI.ModelMgr.ModelHero.isOnFetter(chosen.hero);
    const reason = isBound ? bondedHeroTip : '英雄出阵中或者被锁定了';
    DI.CtrlMgr.CtrlSage!.SageNotice.load(FW.G_W(reason));
  }

  private choose({ hero }: SwapHero): void {
    this.selectedHeroUniqueId = hero.monsterUniqueId;
    // Redraws the rows so that the mark moves to the new hero. The list's data stays the same, so
    // no `update` is needed.
    this.com.tm('list', List).refreshVirtualList();
    this.going.show(hero);
    const key = this.com.tm('btn_swap');
    const { refId, number } = swapCost(hero);
    DI.ModelMgr.ModelBag.setResIcon(key.tm('icon'), refId, false);
    key.tm('title', Label).setVar('num', number).flushVars();
    key.visible = true;
  }

  // ---- The new hero

  private async preview(): Promise<void> {
    const { ModelBag, ModelSage } = DI.ModelMgr;
    // Looks the hero up again by id, as the list may have been refreshed since the tap. If the
    // hero is no longer in it, or none was chosen, nothing is sent.
    const chosen = this.heroDataAll.find(({ hero }) => hero.monsterUniqueId === this.selectedHeroUniqueId);
    if (!chosen) return;
    const { refId, number } = swapCost(chosen.hero);
    // Checked before anything is sent: with 5 owned and a price of 8, the player gets a tip and is
    // shown where the item comes from. Owning exactly the price is enough.
    if (ModelBag.getBagItemNum(refId) < number) {
      DI.showTip(`${FW.G_W(DI.Ref.getItemNameById(refId))}${FW.G_W('不足！')}`);
      DI.CtrlMgr.CtrlBag.showItemFrom(refId);
      return;
    }
    await this.askOnce(() => ModelSage.CmdMonsterSwapPreviewReqMsg(chosen.hero.monsterUniqueId));
  }

  /** The new hero takes over the level, the stars and the rank. */
  private showPreview({
    uniqueId,
    monsterRefId,
  }: Pick<CmdMonsterSwapPreviewRspMsg, 'uniqueId' | 'monsterRefId'>): void {
    // The answer names the old hero only by id. Without that hero in the cache there is nothing to
    // build the preview from, and the page stays as it is.
    const hero = DI.ModelMgr.ModelHero.getCmdHeroByUid(uniqueId);
    if (!hero) return;
    // The player may have selected another hero since the request.
    const chosen = this.heroDataAll.find(({ hero }) => hero.monsterUniqueId === uniqueId);
    // Also restores the selection and the left dais when a pending swap is shown after entering,
    // where no hero has been tapped yet.
    if (chosen) this.choose(chosen);
    // Copies the old hero and replaces only `monsterRefId`, so the dais shows the new hero with
    // the old one's values while the cached record keeps its own id.
    this.coming.show({ ...hero, monsterRefId });
    this.com.setSelectedPage('状态', deciding);
  }

  /** Shows a preview again that the player has not decided on. */
  private showPending({ refId, uniqueId }: CmdMonsterSwapInfoRspMsg): void {
    // A `refId` of 0 means that no swap is pending. Otherwise it is the id of the new hero, which
    // the preview answer calls `monsterRefId`.
    if (!refId) {
      this.com.setSelectedPage('状态', choosing);
      return;
    }
    this.showPreview({ uniqueId, monsterRefId: refId });
  }
}
